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

// Single hairs, 0 to 1.
float strokes(float across, float along) {
    return locks(across, floor(along + scatter(floor(across))) * 13.0);
}
#endif
