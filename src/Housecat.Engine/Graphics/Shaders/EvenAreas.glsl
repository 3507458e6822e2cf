// The first half of smoothing: copies everything but the edges, and leaves a mark in the depth where it has, so that
// the dear half, SmoothEdges.glsl, skips all that.
#include "Blit.glsl"

#pragma default _ZWrite 1

#ifdef FRAGMENT
#include "Smoothing.glsl"

const float LEAST_CONTRAST = 0.05;

// Each layer of letters, such as their outline, takes a 255th from the opacity that is there.
const float LAYERS_OF_PRINT = 3.5 / 255.0;

void main() {
    ivec2 last = ivec2(pictureSize) - 1;
    ivec2 at = ivec2(place());
    vec4 texel = texelFetch(_BaseMap, at, 0);
    vec3 colour = texel.rgb;
    bool isPrint = texel.a > OPACITY_OF_PRINT - LAYERS_OF_PRINT && texel.a < OPACITY_OF_PRINT + 0.001;

    // Green makes most of the brightness, and one channel is the quickest to read.
    float here = colour.g;
#ifdef STRETCHED
    ivec2 low = max(at - 1, ivec2(0));
    ivec2 high = min(at + 1, last);
    vec4 around = vec4(brightness(low.x, at.y), brightness(high.x, at.y), brightness(at.x, low.y), brightness(at.x, high.y));
    vec4 contrast = abs(around - here);
    if (max(max(contrast.x, contrast.y), max(contrast.z, contrast.w)) > LEAST_CONTRAST && !isPrint) discard;
    colour = colourAt(place());
#else
    // Pixels are shaded in twos by twos, which know each other's values, so only the neighbours on the far sides are read.
    ivec2 beyond = clamp(at + 2 * (at & 1) - 1, ivec2(0), last);
    float across = abs(brightness(beyond.x, at.y) - here);
    float along = abs(brightness(at.x, beyond.y) - here);
    if (max(max(across, along), max(abs(dFdx(here)), abs(dFdy(here)))) > LEAST_CONTRAST && !isPrint) discard;
#endif
    outColour = vec4(colour, 1.0);
}
#endif
