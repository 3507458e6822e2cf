// Anti-aliasing after the fact: finds the direction of an edge from the brightness round a pixel, and blurs along it.
// EvenAreas.glsl has done all the rest.
#include "Blit.glsl"

#pragma default _ZTest Less

#ifdef FRAGMENT
vec3 colourAt(vec2 at) { return textureLod(_BaseMap, at, 0.0).rgb; }

float brightness(vec3 colour) { return dot(colour, vec3(0.299, 0.587, 0.114)); }

void main() {
    vec2 texel = 1.0 / vec2(textureSize(_BaseMap, 0));
    float a = brightness(colourAt(uv + vec2(-0.5, -0.5) * texel));
    float b = brightness(colourAt(uv + vec2(0.5, -0.5) * texel));
    float c = brightness(colourAt(uv + vec2(-0.5, 0.5) * texel));
    float d = brightness(colourAt(uv + vec2(0.5, 0.5) * texel));
    float darkest = min(min(a, b), min(c, d));
    float brightest = max(max(a, b), max(c, d));

    vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.008), -8.0, 8.0) * texel;
    vec3 near = (colourAt(uv - along * 0.17) + colourAt(uv + along * 0.17)) * 0.5;
    vec3 wide = near * 0.5 + (colourAt(uv - along * 0.5) + colourAt(uv + along * 0.5)) * 0.25;

    // The wide blur irons out long steps, unless it has run off the edge into something else.
    outColour = vec4(brightness(wide) < darkest || brightness(wide) > brightest ? near : wide, 1.0);
}
#endif
