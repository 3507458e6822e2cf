// Something that glows as it gets hot, most of all at its foot.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _CustomBlend;
uniform vec4 _GlowColour = vec4(0.75, 0.16, 0.04, 1.0);
uniform float _GlowReach = 0.05; // metres up from the origin

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    surface.emission += _GlowColour.rgb * _CustomBlend * clamp(1.0 - localPosition.y / _GlowReach, 0.0, 1.0);
}
#endif
