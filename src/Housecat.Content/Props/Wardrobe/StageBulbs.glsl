// A row of bulbs that shine in their own colour, and in pink as the weight grows.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _LightEnabling;
uniform float _LightWeight;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 tint = mix(surface.colour.rgb, vec3(1.0, 0.3, 0.55), _LightWeight);
    surface.colour.rgb = mix(tint * 0.3 + 0.22, tint * 0.3, _LightEnabling);
    surface.emission = (tint * 0.7 + 0.2) * _LightEnabling;
}
#endif
