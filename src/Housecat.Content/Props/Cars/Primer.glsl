// A door in grey primer: paler where it has been filled and sanded, and rusting through from below.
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

float grain(vec2 at) {
    return sin(at.x + 1.7 * sin(at.y * 1.3)) * sin(at.y * 1.1 + 1.9 * sin(at.x * 0.8));
}

void customSurface(inout Surface surface) {
    const vec3 Grey = vec3(0.64, 0.65, 0.68);
    const vec3 Rust = vec3(0.66, 0.33, 0.17);
    const vec3 Scale = vec3(0.33, 0.17, 0.13);
    const vec3 Filler = vec3(0.76, 0.75, 0.7);
    if (colour.a < 0.75) {
        vec2 at = localPosition.xy;
        float coarse = grain(at * 70.0);
        float fine = grain(at * 190.0 + coarse);
        float wiped = 0.005 * sin(at.y * 360.0 + 3.0 * sin(at.x * 24.0)) * (0.5 + sin(at.y * 54.0 + at.x * 12.0));
        vec3 primer = Grey * (0.94 + 0.1 * colour.b + wiped);

        // Filler is sanded until nobody can feel its edge.
        primer = mix(primer, Filler * (1.0 + 2.0 * wiped), smoothstep(0.3, 0.75, colour.g) * 0.8);

        // Rust stains the primer first, then lifts it, and is dark and scaly where it is oldest.
        float rust = colour.r + 0.035 * coarse + 0.03 * fine;
        primer = mix(primer, mix(Grey, Rust, 0.45), smoothstep(0.22, 0.5, rust) * 0.7);
        primer = mix(primer, Rust * (1.0 + 0.14 * fine), patchOf(rust, 0.0));
        primer = mix(primer, Scale * (1.0 + 0.2 * coarse), smoothstep(0.6, 0.72, rust + 0.06 * fine) * 0.85);
        surface.colour = vec4(primer, 1.0);
    }
    vec4 coat = texture(_Mask1, uv);
    surface.colour.rgb = mix(surface.colour.rgb, coat.rgb / max(coat.a, 0.01), smoothstep(0.15, 0.6, coat.a));
}
#endif
