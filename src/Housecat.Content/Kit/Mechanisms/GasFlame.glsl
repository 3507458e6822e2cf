// Tongues of flame that lick upwards, each at its own pace.
#define CUSTOM_VERTEX
#include "Toon.glsl"

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    float phase = atan(position.z, position.x) * 5.0;
    position.y *= 1.0 + 0.14 * sin(time * 23.0 + phase) + 0.08 * sin(time * 37.0 - phase * 2.0);
}
#endif
