// A pond's ripple texture holds the water's height now (rg) and a frame ago (ba), each in two bytes.

float unpackHeight(vec2 bytes) { return (dot(round(bytes * 255.0), vec2(256.0, 1.0)) - 32768.0) / 32767.0; }

vec2 packHeight(float height) {
    float steps = round(clamp(height, -0.99, 0.99) * 32767.0) + 32768.0;
    return vec2(floor(steps / 256.0), mod(steps, 256.0)) / 255.0;
}

// No packed height reaches the yellow to which the texture is cleared, so that stands for calm water.
vec2 heightsAt(sampler2D state, ivec2 texel) {
    vec4 bytes = texelFetch(state, clamp(texel, ivec2(0), textureSize(state, 0) - 1), 0);
    return bytes.r == 1.0 && bytes.g == 1.0 ? vec2(0.0) : vec2(unpackHeight(bytes.rg), unpackHeight(bytes.ba));
}

// The fall along x and y from one texel to the next, and the height, at a place from 0 to 1.
vec3 ripplesAt(sampler2D state, vec2 place) {
    place = place * vec2(textureSize(state, 0)) - 0.5;
    ivec2 texel = ivec2(floor(place));
    vec2 part = fract(place);
    vec2 near = vec2(heightsAt(state, texel).x, heightsAt(state, texel + ivec2(1, 0)).x);
    vec2 far = vec2(heightsAt(state, texel + ivec2(0, 1)).x, heightsAt(state, texel + ivec2(1, 1)).x);
    vec2 edges = mix(near, far, part.y);
    return vec3(edges.x - edges.y, mix(near.x - far.x, near.y - far.y, part.x), mix(edges.x, edges.y, part.x));
}
