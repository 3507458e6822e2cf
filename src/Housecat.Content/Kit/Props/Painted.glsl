// A surface under a coat of paint. The coat's colour is premultiplied, so that its soft edge has no fringe.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Rounded.glsl"

#pragma default _Mask1 transparent
uniform sampler2D _Mask1;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec4 coat = rounded(_Mask1, uv);
    float soft = clamp(fwidth(coat.a), 0.05, 0.2);
    float cover = smoothstep(0.36 - soft, 0.36 + soft, coat.a);
    vec3 paint = coat.rgb / max(coat.a, 0.01);
#ifdef GRIMY
    // Dirt in blotches, through which somebody has drawn a paw once.
    vec2 at = uv + 0.06 * sin(uv.yx * 23.0 + 1.3);
    float blotch = 0.5 + 0.25 * (sin(at.x * 31.0 + 2.0 * sin(at.y * 17.0)) + sin(at.y * 27.0 + at.x * 9.0));
    float wipe = smoothstep(0.1, 0.02, abs(fract(uv.y * 1.6 - uv.x * 0.9 + 0.03 * sin(uv.x * 40.0)) - 0.5));
    cover *= 0.97 - 0.04 * blotch - 0.1 * wipe;
    paint *= 0.86 + 0.26 * blotch;
#else
    // The marks of the brush, or the grain, still show through.
    paint *= clamp(surface.colour.rgb / max(colour.rgb, 0.01), 0.9, 1.05);
#endif
    surface.colour.rgb = mix(surface.colour.rgb, paint, cover);
}
#endif
