// Hairs of hardly a millimetre. Where they would be thinner than a pixel, and so break up into dots, they are drawn as wide as
// one, but fainter.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"

const float RADIUS = 0.0007; // metres
const float LEAST_PIXELS = 0.8; // to a radius

VARYING float strength;

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    vec4 place = toClip(toWorld(position));
    float magnified = length(vec3(worldToClip[0].y, worldToClip[1].y, worldToClip[2].y));
    float pixel = 2.0 * place.w * targetSize.w / magnified;
    float radius = max(RADIUS, LEAST_PIXELS * pixel);
    position += normal * (radius - RADIUS);

    // As bright as they are would be lost two steps away.
    strength = sqrt(RADIUS / radius);
}
#endif

#ifdef FRAGMENT
void customSurface(inout Surface surface) { surface.colour.a *= strength; }
#endif
