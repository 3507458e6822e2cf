// Anti-aliasing after the fact: finds the direction of an edge from the brightness round a pixel, and blurs along it.
// EvenAreas.glsl has done all the rest.
#include "Blit.glsl"

#pragma default _ZTest Less

#ifdef FRAGMENT
#include "Smoothing.glsl"

void main() {
    vec2 centre = place();
#ifdef STRETCHED
    // Read between the texels: two pixels of one texel would else be blurred alike, and edges look stitched.
    float here = colourAt(centre).g;
    float leftBelow = colourAt(centre + vec2(-0.5, -0.5)).g;
    float rightBelow = colourAt(centre + vec2(0.5, -0.5)).g;
    float leftAbove = colourAt(centre + vec2(-0.5, 0.5)).g;
    float rightAbove = colourAt(centre + vec2(0.5, 0.5)).g;
    float darkest = min(here, min(min(leftBelow, rightBelow), min(leftAbove, rightAbove)));
    float brightest = max(here, max(max(leftBelow, rightBelow), max(leftAbove, rightAbove)));
    vec2 along = vec2(leftAbove + rightAbove - leftBelow - rightBelow, leftBelow + leftAbove - rightBelow - rightAbove);
#else
    ivec2 at = ivec2(centre);
    ivec2 low = max(at - 1, ivec2(0));
    ivec2 high = min(at + 1, ivec2(pictureSize) - 1);
    float here = brightness(at.x, at.y);
    float left = brightness(low.x, at.y);
    float right = brightness(high.x, at.y);
    float below = brightness(at.x, low.y);
    float above = brightness(at.x, high.y);
    float darkest = min(here, min(min(left, right), min(below, above)));
    float brightest = max(here, max(max(left, right), max(below, above)));

    float rising = brightness(high.x, high.y) - brightness(low.x, low.y);
    float falling = brightness(low.x, high.y) - brightness(high.x, low.y);
    vec2 along = vec2(rising + falling + 2.0 * (above - below), falling - rising + 2.0 * (left - right)) * 0.25;
#endif
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.008), -8.0, 8.0);
    vec3 near = (colourAt(centre - along * 0.17) + colourAt(centre + along * 0.17)) * 0.5;
    vec3 wide = near * 0.5 + (colourAt(centre - along * 0.5) + colourAt(centre + along * 0.5)) * 0.25;

    // The wide blur irons out long steps, unless it has run off the edge into something else.
    outColour = vec4(wide.g < darkest || wide.g > brightest ? near : wide, 1.0);
}
#endif
