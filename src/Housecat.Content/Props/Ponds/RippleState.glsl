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
