// Paint of any colour over iron. Where the pattern is brown, rust shows as it is, and isn't dyed by the paint.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Sheen.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 page = texture(_BaseMap, mapUv).rgb;
    float rust = smoothstep(0.06, 0.2, page.r - page.b);
    surface.colour.rgb = mix(surface.colour.rgb + sheen(surface.normal) * (1.0 - rust), page, rust);
}
#endif
