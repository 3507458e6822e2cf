// The first half of smoothing: copies everything but the edges, and leaves a mark in the depth where it has, so that
// the dear half, SmoothEdges.glsl, skips all that.
#include "Blit.glsl"

#pragma default _ZWrite 1

#ifdef FRAGMENT
const float LEAST_CONTRAST = 0.05;
const float OPACITY_OF_PRINT = 254.0 / 255.0; // see Material

void main() {
    ivec2 last = ivec2(targetSize.xy) - 1;
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 colour = texelFetch(_BaseMap, at, 0);

    // Green makes most of the brightness, and one channel is the quickest to read. Pixels are shaded in twos by twos, which
    // know each other's values, so only the neighbours on the far sides are read.
    float here = colour.g;
    ivec2 beyond = clamp(at + 2 * (ivec2(gl_FragCoord.xy) & 1) - 1, ivec2(0), last);
    float across = abs(texelFetch(_BaseMap, ivec2(beyond.x, at.y), 0).g - here);
    float along = abs(texelFetch(_BaseMap, ivec2(at.x, beyond.y), 0).g - here);
    float contrast = max(max(across, along), max(abs(dFdx(here)), abs(dFdy(here))));
    if (contrast > LEAST_CONTRAST && abs(colour.a - OPACITY_OF_PRINT) > 0.001) discard;
    outColour = vec4(colour.rgb, 1.0);
}
#endif
