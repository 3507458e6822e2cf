// Wood that scorches brown, then chars in patches behind a glowing edge, or with CRUMBLING falls away in the same patches.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _Progress;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 waves = sin(worldPosition * 23.0 + 2.0 * sin(worldPosition.yzx * 17.0));
    float ahead = 0.5 + (waves.x + waves.y + waves.z) / 7.0 - _Progress;
    vec3 charred = surface.colour.rgb * 0.1 + vec3(0.13, 0.115, 0.12);
#ifdef CRUMBLING
    if (ahead < 0.0) discard;
    surface.colour.rgb = charred;
#else
    vec3 scorched = surface.colour.rgb * vec3(0.5, 0.36, 0.28);
    surface.colour.rgb = mix(scorched, surface.colour.rgb, clamp(ahead * 4.0, 0.0, 1.0));
    surface.colour.rgb = mix(charred, surface.colour.rgb, clamp(ahead * 25.0 + 0.5, 0.0, 1.0));
#endif
    float glow = clamp(1.0 - abs(ahead + 0.01) * 16.0, 0.0, 1.0);
    surface.emission = vec3(1.0, 0.42 * glow, 0.06) * glow;
}
#endif
