// A puddle that dries up in patches.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec2 waves = sin(worldPosition.xz * 15.0 + 2.0 * sin(worldPosition.zx * 11.0));
    if (0.5 + (waves.x + waves.y) / 4.2 < _DissolveAmount) discard;

    // Light slides over it.
    vec2 drift = worldPosition.xz * 21.0 + 0.8 * sin(worldPosition.zx * 17.0 + vec2(time * 0.6, -time * 0.5));
    float sheen = sin(drift.x + 1.4 * sin(drift.y * 0.7));
    surface.colour.rgb = mix(surface.colour.rgb, vec3(1.0), 0.7 * smoothstep(0.9, 0.96, sheen));
    surface.colour.rgb *= 1.0 - 0.1 * smoothstep(-0.2, -0.7, sheen);
}
#endif
