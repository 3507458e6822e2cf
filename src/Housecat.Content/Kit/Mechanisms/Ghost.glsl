// Where a carried thing belongs: a pale shape that breathes, brightest at its edges.
#include "Common.glsl"
#include "Transparent.glsl"
#pragma default _Cull Back

const vec3 TINT = vec3(0.35, 0.85, 1.0);
const float BREATHS = 4.0; // radians a second

VARYING vec3 normal;
VARYING vec3 toEye;

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    normal = normalToWorld(inNormal);
    toEye = cameraPosition - world;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    float edge = 1.0 - abs(dot(normalize(normal), normalize(toEye)));
    outColour = vec4(mix(TINT, vec3(1.0), edge * edge), 0.6 + 0.15 * sin(time * BREATHS) + 0.25 * edge);
}
#endif
