// Puffs of leaves or blossom that turn to the viewer, since one that is seen edge-on looks like scratches. Each is a square
// that was laid out flat about its normal; whole steps of its texture coordinate tell its radius in centimetres.
#define CUSTOM_VERTEX
#include "Toon.glsl"

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    float radius = floor(inUv0.x) * 0.01;
    // The picture has two columns and four rows.
    vec2 corner = step(0.5, fract(inUv0.xy * vec2(2.0, 4.0))) * 2.0 - 1.0;
    vec3 across = normalize(vec3(normal.z, 0.0, -normal.x));
    vec3 up = cross(normal, across);
    vec3 centre = position - (across * corner.x + up * corner.y) * radius;

    vec3 world = toWorld(centre);
    vec3 toViewer = normalize(cameraPosition - world) * mat3(modelMatrix());
    vec3 halfway = (normal + toViewer) / max(1.0 + dot(normal, toViewer), 0.02);
    across -= halfway * dot(across, toViewer);
    up -= halfway * dot(up, toViewer);

    vec3 outwards = across * corner.x + up * corner.y;
    vec2 breeze = sin(time * vec2(1.1, 0.8) + world.xz * 1.7 + world.y) * 0.04 * radius;
    position = centre + outwards * radius + vec3(breeze.x, 0.0, breeze.y);
    // Each is lit as a ball.
    normal = normalize(normal + outwards * 0.45);
}
#endif
