// A picture that comes in as if sprayed: from left to right, behind a speckled edge.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform float _progress;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    float speck = fract(sin(dot(floor(uv * 220.0), vec2(12.9898, 78.233))) * 43758.5453);
    surface.colour.a *= step(0.001 + uv.x * 0.65 + speck * 0.34, _progress);
}
#endif
