// Wood that scorches brown, then chars in patches behind a glowing edge, or with CRUMBLING falls away in the same patches.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _Progress;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 waves = sin(worldPosition * 23.0 + 2.0 * sin(worldPosition.yzx * 17.0));
    float ahead = 0.5 + (waves.x + waves.y + waves.z) / 7.0 - _Progress;

    // Charcoal splits into blocks with ashen backs. In the clefts it still glows.
    vec3 clefts = abs(sin(worldPosition * 62.0 + 1.9 * sin(worldPosition.yzx * 27.0)));
    float cleft = 1.0 - clamp(min(clefts.x, min(clefts.y, clefts.z)) * 4.6, 0.0, 1.0);
    float ash = clamp(surface.normal.y * 0.6 + waves.y * 0.35, 0.0, 1.0) * (1.0 - cleft);
    vec3 charred = surface.colour.rgb * 0.1 + mix(vec3(0.15, 0.13, 0.145), vec3(0.5, 0.47, 0.47), ash * 0.7);
    charred *= 1.0 - 0.55 * cleft;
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
#ifndef CRUMBLING
    float draught = 0.6 + 0.4 * sin(time * 2.3 + waves.x * 3.0 + waves.z * 2.0);
    float live = clamp((waves.x + waves.y * waves.z) * 1.4, 0.0, 1.0) * draught;
    surface.emission += vec3(1.0, 0.33, 0.05) * cleft * cleft * live * clamp(-ahead * 4.0, 0.0, 1.0);
#endif
}
#endif
