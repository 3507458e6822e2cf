// Shows a backdrop as if it stood some way beyond the pane, so the view shifts as the cat moves.
#include "Common.glsl"

uniform sampler2D _BaseMap;

const float metresAcross = 8.0;

VARYING vec3 ray; // right, up and out through the pane
VARYING vec2 onPane; // metres along the wall, and a share of the pane's height

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    vec3 outwards = -normalToWorld(inNormal);
    vec3 right = vec3(outwards.z, 0.0, -outwards.x);
    vec3 sight = world - cameraPosition;
    ray = vec3(dot(sight, right), sight.y, dot(sight, outwards));
    onPane = vec2(dot(world, right), inUv0.y);
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    // A cat looks up at every window and would truly see only sky, so the view hardly shifts upwards.
    vec3 heading = normalize(ray);
    vec2 uv = vec2((onPane.x + heading.x * 1.2) / metresAcross, 0.04 + onPane.y * 0.72 + heading.y * 0.16);
    outColour = vec4(texture(_BaseMap, vec2(uv.x, clamp(uv.y, 0.01, 0.99))).rgb, 1.0);
}
#endif
