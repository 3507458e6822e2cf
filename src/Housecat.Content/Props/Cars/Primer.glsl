// A door in primer: grey where it was sound, red where rust has been ground out, pale where that has been filled and sanded.
// Over it lies what the cat has painted.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#pragma default _Mask1 transparent
uniform sampler2D _Mask1;

#ifdef FRAGMENT
float patchOf(float amount, float ragged) {
    float edge = amount + ragged - 0.5;
    return smoothstep(0.0, max(fwidth(edge), 0.012), edge);
}

void customSurface(inout Surface surface) {
    const vec3 Grey = vec3(0.7, 0.69, 0.7);
    const vec3 Red = vec3(0.72, 0.36, 0.28);
    const vec3 Filler = vec3(0.9, 0.82, 0.68);
    if (colour.a < 0.75) {
        vec2 at = localPosition.xy * 60.0;
        float ragged = 0.018 * (sin(at.x + 1.6 * sin(at.y * 0.7)) + sin(at.y * 1.3 + 1.9 * sin(at.x * 0.6)));
        float wiped = 0.014 * sin(at.y * 6.0 + 3.0 * sin(at.x * 0.4)) * (0.5 + sin(at.y * 0.9 + at.x * 0.2));
        vec3 primer = Grey * (0.94 + 0.12 * colour.b + wiped);
        primer = mix(primer, Red * (1.0 + 2.0 * wiped), patchOf(colour.r, ragged));
        primer = mix(primer, Filler * (1.0 + wiped), patchOf(colour.g, ragged * 0.7));
        surface.colour = vec4(primer, 1.0);
    }
    vec4 coat = texture(_Mask1, uv);
    surface.colour.rgb = mix(surface.colour.rgb, coat.rgb / max(coat.a, 0.01), smoothstep(0.15, 0.6, coat.a));
}
#endif
