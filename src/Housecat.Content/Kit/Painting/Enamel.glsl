// Paint of any colour over iron. Where the pattern is brown, rust shows as it is, and isn't dyed by the paint.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 page = texture(_BaseMap, mapUv).rgb;
    surface.colour.rgb = mix(surface.colour.rgb, page, smoothstep(0.06, 0.2, page.r - page.b));
}
#endif
