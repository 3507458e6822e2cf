// Wood that chars in patches behind a glowing edge, or with CRUMBLING falls away in the same patches.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _Progress;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 waves = sin(worldPosition * 23.0 + 2.0 * sin(worldPosition.yzx * 17.0));
    float ahead = 0.5 + (waves.x + waves.y + waves.z) / 7.0 - _Progress;
    vec3 charred = surface.colour.rgb * 0.12 + vec3(0.19, 0.17, 0.2);
#ifdef CRUMBLING
    if (ahead < 0.0) discard;
    surface.colour.rgb = charred;
#else
    if (ahead < 0.0) surface.colour.rgb = charred;
#endif
    if (abs(ahead) < 0.04) surface.emission = vec3(0.9, 0.35, 0.05);
}
#endif
