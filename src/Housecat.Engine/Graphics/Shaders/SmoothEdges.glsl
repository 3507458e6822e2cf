// Anti-aliasing after the fact: finds the direction of an edge from the brightness round a pixel, and blurs along it.
#include "Blit.glsl"

#ifdef FRAGMENT
vec3 colourAt(vec2 at) { return textureLod(_BaseMap, at, 0.0).rgb; }

float brightness(vec3 colour) { return dot(colour, vec3(0.299, 0.587, 0.114)); }

void main() {
    vec2 texel = 1.0 / vec2(textureSize(_BaseMap, 0));
    float a = brightness(colourAt(uv + vec2(-0.5, -0.5) * texel));
    float b = brightness(colourAt(uv + vec2(0.5, -0.5) * texel));
    float c = brightness(colourAt(uv + vec2(-0.5, 0.5) * texel));
    float d = brightness(colourAt(uv + vec2(0.5, 0.5) * texel));

    vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.02), -3.0, 3.0) * texel;
    outColour = vec4((colourAt(uv - along * 0.35) + colourAt(uv + along * 0.35)) * 0.5, 1.0);
}
#endif
