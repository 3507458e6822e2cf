// A surface under a coat of paint. The coat's colour is premultiplied, so that its soft edge has no fringe.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#pragma default _Mask1 transparent
uniform sampler2D _Mask1;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec4 coat = texture(_Mask1, uv);
    surface.colour.rgb = mix(surface.colour.rgb, coat.rgb / max(coat.a, 0.01), smoothstep(0.15, 0.6, coat.a));
}
#endif
