// A jet: streaks of three colours race along uv.y, and it ends where it hits something.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"
#pragma default _Cull Off

uniform vec4 _Color = vec4(0.8);
uniform vec4 _Color2 = vec4(0.9);
uniform vec4 _Color3 = vec4(1.0);
uniform float _HitDistance = 1.0;
uniform float _Amount; // metres by which its far end bulges

const float LEAST_WIDTH = 0.0016; // metres for each metre from the eye: a trickle thinner than a pixel is a dotted line

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    float swell = _Amount * inUv0.y * (0.6 + 0.4 * sin(inUv0.y * 40.0 - time * 45.0));
    float least = LEAST_WIDTH * distance(toWorld(position), cameraPosition) * smoothstep(0.0, 0.0005, _Amount);
    position += normal * (swell + least);
}
#endif

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    float streak = sin(uv.y * 55.0 - time * 38.0 + 2.0 * sin(uv.x * 12.566 + time * 5.0));
    // Towards its end it breaks into drops.
    if (uv.y > _HitDistance || streak < (uv.y - 0.85) * 6.0) discard;

    surface.colour = vec4((streak > 0.6 ? _Color3 : streak < -0.6 ? _Color : _Color2).rgb, 1.0);
    surface.emission = surface.colour.rgb * 0.15;
}
#endif
