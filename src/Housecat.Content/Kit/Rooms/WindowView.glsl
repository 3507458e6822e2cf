// Shows a panorama as if it were far beyond the pane, so the view shifts as the cat moves.
#include "Common.glsl"

uniform sampler2D _BaseMap;

VARYING vec3 ray;

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    ray = world - cameraPosition;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    // A cat looks up at every window, so the horizon is lifted to keep the garden in view.
    float elevation = atan(ray.y, length(ray.xz));
    vec2 uv = vec2(atan(ray.x, ray.z) / 6.28318, clamp(0.07 + elevation / 1.5708, 0.01, 0.99));
    outColour = vec4(textureLod(_BaseMap, uv, 0.0).rgb, 1.0);
}
#endif
