// A puddle that dries up in patches.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec2 waves = sin(worldPosition.xz * 15.0 + 2.0 * sin(worldPosition.zx * 11.0));
    if (0.5 + (waves.x + waves.y) / 4.2 < _DissolveAmount) discard;
}
#endif
