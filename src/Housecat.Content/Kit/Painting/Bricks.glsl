// Bricks of any colour. The pattern says only how light the clay is and where its edges run, so that those stay sharp
// however near the eye is.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform sampler2D _Grit;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    const vec3 Lime = vec3(1.05, 0.97, 0.83);
    vec3 page = texture(_BaseMap, mapUv).rgb;
    vec3 grit = texture(_Grit, mapUv * 8.0).rgb - 0.5;

    // As soft as a pixel, which far off is as soft as the pattern itself.
    float texels = length(fwidth(mapUv)) * float(textureSize(_BaseMap, 0).x);
    float soft = clamp(0.7 * texels, 0.12, 1.0);
    vec2 edges = clamp((page.gb + 0.35 * grit.r - 0.5) / soft + 0.5, 0.0, 1.0);

    // The darker the clay, the darker its joints: pale lines on it would shimmer as one walks.
    vec3 clay = colour.rgb;
    vec3 mortar = mix(clay, Lime * max(clay.r, max(clay.g, clay.b)), 0.5) * (1.0 + 0.28 * grit.g) * (1.0 - 0.3 * edges.y);
    vec3 brick = clay * (page.r / 0.77) * (1.0 + 0.3 * grit.b) + 0.1 * (1.0 - edges.y);
    surface.colour = vec4(mix(mortar, brick, edges.x), 1.0);
}
#endif
