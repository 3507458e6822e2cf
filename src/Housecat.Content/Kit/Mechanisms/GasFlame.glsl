// Tongues of flame that lick upwards, each at its own pace: blue and thin at their rims, with a pale core.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"

VARYING float height; // 0 at the burner, 1 at the tips

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    float phase = atan(position.z, position.x) * 5.0;
    height = clamp(position.y / 1.5, 0.0, 1.0);
    float lick = sin(time * 13.0 + phase) + 0.6 * sin(time * 29.0 - phase * 2.0 - height * 4.0);
    position.y *= 1.0 + 0.12 * sin(time * 17.0 + phase * 3.0) + 0.07 * sin(time * 31.0 - phase);
    position.xz += (vec2(-position.z, position.x) * 0.09 + position.xz * 0.05) * lick * height * height;
}
#endif

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    float facing = abs(dot(surface.normal, normalize(toEye)));
    float core = smoothstep(0.45, 0.95, facing) * smoothstep(1.0, 0.35, height);
    surface.colour.rgb = mix(surface.colour.rgb, vec3(0.78, 0.95, 1.0), core);
    surface.colour.a = smoothstep(0.05, 0.6, facing) * mix(0.85, 0.35, height);
}
#endif
