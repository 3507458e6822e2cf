// A bulb that shines in its own colour, or with HALO the glow round it.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _OnParameter;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 tint = surface.colour.rgb;
#ifdef HALO
    float facing = abs(dot(surface.normal, normalize(cameraPosition - worldPosition)));
    surface.colour = vec4(0.0, 0.0, 0.0, _OnParameter * 0.6 * facing * facing * facing);
    surface.emission = tint;
#else
    surface.colour.rgb = mix(tint * 0.3 + 0.22, tint * 0.3, _OnParameter);
    surface.emission = (tint * 0.7 + 0.2) * _OnParameter;
#endif
}
#endif
