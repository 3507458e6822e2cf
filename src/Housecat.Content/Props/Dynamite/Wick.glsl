// A wick that stands along Y and burns away from the top.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _Progress;
uniform float _WickLength = 0.07;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    if (localPosition.y > (1.0 - _Progress) * _WickLength) discard;
}
#endif
