// A small picture enlarged without showing its texels: what is between them is rounded off.
vec4 rounded(sampler2D picture, vec2 place) {
    vec2 size = vec2(textureSize(picture, 0));
    vec2 at = place * size - 0.5;
    vec2 f = fract(at);
    vec2 first = (1.0 - f) * (1.0 - f) * (1.0 - f) / 6.0;
    vec2 last = f * f * f / 6.0;
    vec2 low = first + (4.0 - 6.0 * f * f + 3.0 * f * f * f) / 6.0;
    vec2 from = (floor(at) + 0.5 - first / low) / size;
    vec2 to = (floor(at) + 1.5 + last / (1.0 - low)) / size;
    return mix(
        mix(texture(picture, to), texture(picture, vec2(from.x, to.y)), low.x),
        mix(texture(picture, vec2(to.x, from.y)), texture(picture, from), low.x),
        low.y);
}
