// Tongues of flame that stand on y = 0, lick upwards, and are as tall as the fire is strong.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _Progress = 1.0;

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    float phase = time * 9.0 + position.x * 11.0 + position.z * 7.0;
    position.xz += 0.07 * position.y * vec2(sin(phase - position.y * 9.0), cos(phase * 0.8 - position.y * 7.0));
    position.y *= max(_Progress, 0.001) * (1.0 + 0.12 * sin(phase * 1.3));
}
#endif

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    float facing = abs(dot(surface.normal, normalize(cameraPosition - worldPosition)));
    float heat = facing - localPosition.y * 0.45;
    vec3 flame = mix(vec3(0.95, 0.3, 0.15), vec3(1.0, 0.6, 0.15), smoothstep(0.3, 0.36, heat));
    surface.emission = mix(flame, vec3(1.0, 0.9, 0.4), smoothstep(0.62, 0.68, heat));
    surface.colour.rgb = vec3(0.0);
}
#endif
