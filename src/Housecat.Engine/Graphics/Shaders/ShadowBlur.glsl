// A bell-shaped blur, which also keeps the greatest nearness in blue.
// Samples fall between texels, so three of them weigh five each way.
#include "Blit.glsl"

#ifdef FRAGMENT
vec3 greatest = vec3(0.0);

vec2 texel(float x, float y) {
    vec3 there = textureLod(_BaseMap, uv + vec2(x, y) * 1.33 / vec2(textureSize(_BaseMap, 0)), 0.0).rgb;
    greatest = max(greatest, there);
    return there.rg;
}

vec2 row(float y) { return texel(0.0, y) * 0.3 + (texel(-1.0, y) + texel(1.0, y)) * 0.35; }

void main() {
    vec2 blurred = row(0.0) * 0.3 + (row(-1.0) + row(1.0)) * 0.35;
    outColour = vec4(blurred, greatest.g, 1.0);
}
#endif
