// Reeds that sway, and bend away from the paws. They stand on the object's origin, which is not scaled.
#define CUSTOM_VERTEX
#include "Toon.glsl"

uniform vec4 _SpherePositionA;
uniform vec4 _SpherePositionB;
uniform float _SphereRadius;

#ifdef VERTEX
vec3 awayFrom(vec3 paw, vec3 world) {
    vec3 away = world - paw;
    return normalize(vec3(away.x, 0.0, away.z) + 1e-5) * max(_SphereRadius - length(away), 0.0);
}

void customVertex(inout vec3 position, inout vec3 normal) {
    vec3 world = toWorld(position);
    vec3 push = awayFrom(_SpherePositionA.xyz, world) + awayFrom(_SpherePositionB.xyz, world);
    push.x += sin(time * 1.7 + world.x * 3.0 + world.z * 2.0) * 0.04 * position.y;
    position += push * mat3(modelMatrix()) * clamp(position.y * 8.0, 0.0, 1.0);
}
#endif
