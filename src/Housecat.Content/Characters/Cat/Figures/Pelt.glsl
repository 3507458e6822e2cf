// The coat of a whole cat. Texture coordinates are metres, as in Hairs.glsl. The vertices' colour says what grows where,
// and the hairs fray the edges: red is how far inside the white, at 5 cm to the whole; green is stripes, round the part
// above the middle and along the hair below it; blue is one kind of patch above the middle and another below; alpha is light.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Hairs.glsl"

uniform vec4 _Fur = vec4(0.96, 0.62, 0.28, 1.0);
uniform vec4 _Stripes = vec4(0.82, 0.42, 0.16, 1.0);
uniform vec4 _White = vec4(1.0, 0.94, 0.85, 1.0);
uniform vec4 _FirstPatch = vec4(1.0);
uniform vec4 _SecondPatch = vec4(1.0);

#ifdef FRAGMENT
float stripe(float band, float width, float fringe) {
    return inside(width * 0.3 - abs(fract(band) - 0.5) - fringe * 0.14) * step(0.1, width);
}

// How far it is on the cat from one texture coordinate to the next.
float metresAcross() {
    vec2 right = dFdx(uv);
    vec2 up = dFdy(uv);
    vec3 across = dFdx(worldPosition) * up.y - dFdy(worldPosition) * right.y;
    return length(across) / max(abs(right.x * up.y - up.x * right.y), 1e-12);
}

void customSurface(inout Surface surface) {
    vec4 grown = surface.colour;
    float size = metresAcross();
    // The hair of the face is short.
    float ragged = mix(0.16, 0.34, softStep(0.35, 0.8, size));
    float fray = locks(uv.x / 0.007, 3.0) * ragged + locks(uv.x / 0.0025, 5.0) * ragged * 0.35 - ragged * 0.62;
    float fringe = locks(uv.x / 0.005, floor(uv.y / 0.03) * 7.0);
    float across = stripe(uv.y / 0.03, grown.g * 2.0 - 1.0, fringe);
    float along = stripe(uv.x / 0.025 + 0.5, 1.0 - grown.g * 2.0, locks(uv.y / 0.009, 2.0) * 0.4);

    vec3 fur = mix(_Fur.rgb, _FirstPatch.rgb, inside(grown.b - 0.75 + fray));
    fur = mix(fur, _SecondPatch.rgb, inside(0.25 - grown.b + fray));
    fur = mix(fur, _Stripes.rgb, max(across, along));
    fur = mix(fur, _White.rgb, inside(grown.r - 0.5 + fray));

    // On the muzzle the same hairs would be squeezed together, and they are short.
    float squeezed = exp2(floor(clamp(log2(size) + 0.5, -3.0, 0.0)));
    fur = mix(fur, combed(fur, uv * vec2(squeezed, 1.0) / vec2(0.002, 0.012)), 0.35 + 0.65 * squeezed);
    surface.colour = vec4(fur * mix(vec3(0.72, 0.54, 0.46), vec3(1.0), grown.a), 1.0);
}
#endif
