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

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) {
    position += normal * _Amount * inUv0.y * (0.6 + 0.4 * sin(inUv0.y * 40.0 - time * 45.0));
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
