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
    // Unlit it is glass: clear in the middle, where the wire shows, and bright at its edge.
    float edge = 1.0 - abs(dot(surface.normal, normalize(cameraPosition - worldPosition)));
    vec3 glass = mix(vec3(0.46, 0.52, 0.56), tint, 0.22) + 0.5 * edge * edge;
    surface.colour.rgb = mix(glass, tint * 0.3, _OnParameter);
    surface.emission = (tint * 0.7 + 0.2) * _OnParameter;
#endif
}
#endif
