// Depth alone, nearer than all else, where something will be drawn over the scene: nothing is shaded there in vain.
#include "Common.glsl"

#pragma default _ColorMask None
#pragma default _Cull Off

#ifdef VERTEX
void main() {
    vec4 clip = toClip(toWorld(inPosition));
    gl_Position = vec4(clip.xy, -clip.w, clip.w);
}
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(0.0); }
#endif
