// Writes coverage and nearness to the light. Keeping the greatest does the work of a depth buffer.
#include "Common.glsl"

#pragma default _BlendOp Max
#pragma default _ZTest Always
#pragma default _ZWrite 0

VARYING float nearness;

#ifdef VERTEX
void main() {
    vec4 clip = toClip(toWorld(inPosition));
    nearness = 0.5 - clip.z * 0.5;
    gl_Position = vec4(clip.xy, 0.0, 1.0);
}
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(1.0, nearness, 0.0, 1.0); }
#endif
