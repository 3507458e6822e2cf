// Leaves and petals. Those whose texture coordinate is a whole step farther stand on soft stalks, and give way to the cat:
// they lean away from the eye, the more the higher they are over its feet.
#define CUSTOM_VERTEX
#include "Toon.glsl"

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    const float EyeHeight = 0.36;
    const float Reach = 0.34;
    if (inUv0.x < 1.0) return;

    vec3 world = toWorld(position);
    vec2 away = world.xz - cameraPosition.xz;
    float distance = max(length(away), 0.01);
    float over = clamp(world.y - cameraPosition.y + EyeHeight, 0.0, 0.5);
    // No farther: what leans is not turned but sheared, and a cup would be squashed.
    float lean = 0.8 * smoothstep(Reach, 0.08, distance);
    vec3 shift = vec3(away.x / distance, 0.0, away.y / distance) * sin(lean) * over;
    shift.y = (cos(lean) - 1.0) * over;
    position += shift * mat3(modelMatrix());
}
#endif
