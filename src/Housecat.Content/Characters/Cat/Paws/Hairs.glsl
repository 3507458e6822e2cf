// What the cat's coats are drawn with. Texture coordinates run across the hair, then along it.
#ifdef FRAGMENT
// Of whole numbers. A sine would be dear.
float scatter(float seed) {
    float part = fract(seed * 0.618034);
    return fract(part * (part + 31.7) * 17.3);
}

// A row of pointed locks of uneven length, from 0 between two locks to 1 at the longest tip.
float locks(float across, float seed) {
    return (1.0 - abs(fract(across) * 2.0 - 1.0)) * (0.45 + 0.55 * scatter(floor(across) + seed));
}

float inside(float depth) { return softStep(-1.0, 1.0, depth / max(fwidth(depth), 1e-6)); }

// Short pointed tufts, 0 to 1, which overlap like shingles: no groove runs on from one to the next.
float strokes(float across, float along) {
    along += abs(fract(across * 0.17) * 2.0 - 1.0) * 1.6;
    float row = floor(along);
    return softStep(0.0, 0.45, locks(across + scatter(row), row * 13.0) - fract(along) * 0.6 + 0.1);
}

// Long soft patches, 0 to 1, by which hair lies thicker here and thinner there.
float clumps(vec2 at) {
    float column = floor(at.x);
    vec2 along = at.y + vec2(scatter(column), scatter(column + 1.0));
    vec2 row = floor(along) * 13.0 + vec2(column, column + 1.0) * 1.7;
    vec2 part = fract(along);
    part *= part * (3.0 - 2.0 * part);
    float across = softStep(0.0, 1.0, fract(at.x));
    return mix(
        mix(scatter(row.x), scatter(row.x + 13.0), part.x),
        mix(scatter(row.y), scatter(row.y + 13.0), part.y),
        across
    );
}

// Fur with its hairs drawn, so many across and so many along. They wave, and lie in clumps. White fur is shaded like cream.
vec3 combed(vec3 fur, vec2 hairs) {
    float clump = clumps(hairs * vec2(0.32, 0.75));
    float across = hairs.x + clump * 2.0;

    // From afar they run together.
    float stroke = mix(strokes(across, hairs.y), 0.4, smoothstep(0.35, 0.8, fwidth(across)));
    float light = softStep(0.15, 0.8, clump * 0.55 + stroke * 0.45);
    float pale = softStep(0.4, 0.9, min(fur.r, min(fur.g, fur.b)));
    return fur * mix(mix(vec3(0.9, 0.88, 0.9), vec3(0.93, 0.88, 0.84), pale), vec3(1.02, 1.01, 0.99), light);
}
#endif
