// The first half of smoothing: copies everything but the edges, and leaves a mark in the depth where it has, so that
// the dear half, SmoothEdges.glsl, skips all that.
#include "Blit.glsl"

#pragma default _ZWrite 1

#ifdef FRAGMENT
const float LEAST_CONTRAST = 0.05;

void main() {
    ivec2 last = ivec2(targetSize.xy) - 1;
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec3 colour = texelFetch(_BaseMap, at, 0).rgb;

    // Green makes most of the brightness, and one channel is the quickest to read. Pixels are shaded in twos by twos, which
    // know each other's values, so only the neighbours on the far sides are read.
    float here = colour.g;
    ivec2 beyond = clamp(at + 2 * (ivec2(gl_FragCoord.xy) & 1) - 1, ivec2(0), last);
    float across = abs(texelFetch(_BaseMap, ivec2(beyond.x, at.y), 0).g - here);
    float along = abs(texelFetch(_BaseMap, ivec2(at.x, beyond.y), 0).g - here);
    if (max(max(across, along), max(abs(dFdx(here)), abs(dFdy(here)))) > LEAST_CONTRAST) discard;
    outColour = vec4(colour, 1.0);
}
#endif
