// The first half of smoothing: copies everything but the edges, and leaves a mark in the depth where it has, so that
// the dear half, SmoothEdges.glsl, skips all that.
#include "Blit.glsl"

#pragma default _ZWrite 1

#ifdef FRAGMENT
const float LEAST_CONTRAST = 0.05;

// Green makes most of it, and one channel is the quickest to read.
float brightness(ivec2 at) { return texelFetch(_BaseMap, at, 0).g; }

void main() {
    ivec2 size = textureSize(_BaseMap, 0);
    ivec2 at = ivec2(uv * vec2(size));
    vec3 colour = textureLod(_BaseMap, uv, 0.0).rgb;
    float here = colour.g;
    float left = brightness(ivec2(max(at.x - 1, 0), at.y));
    float right = brightness(ivec2(min(at.x + 1, size.x - 1), at.y));
    float below = brightness(ivec2(at.x, max(at.y - 1, 0)));
    float above = brightness(ivec2(at.x, min(at.y + 1, size.y - 1)));
    float darkest = min(here, min(min(left, right), min(below, above)));
    float brightest = max(here, max(max(left, right), max(below, above)));
    if (brightest - darkest > LEAST_CONTRAST) discard;
    outColour = vec4(colour, 1.0);
}
#endif
