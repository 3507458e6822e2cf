// Flickering bones. They are drawn nearer than they are, so that they show through their body but not through walls.
#include "Common.glsl"

VARYING vec3 colour;

#ifdef VERTEX
void main() {
    const float Nearer = 0.35;
    vec3 toCamera = cameraPosition - toWorld(inPosition);
    float away = length(toCamera);
    float facing = abs(dot(normalToWorld(inNormal), toCamera / away));
    vec3 glow = mix(vec3(0.45, 0.8, 1.0), vec3(1.0), facing);
    colour = vertexColour().rgb * glow * (0.9 + 0.1 * sin(time * 18.0));
    gl_Position = toClip(cameraPosition - toCamera * max(1.0 - Nearer / away, 0.4));
}
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(colour, 1.0); }
#endif
