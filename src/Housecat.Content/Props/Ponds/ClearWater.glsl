// Clear water in a tank or a basin: its surface, and the light that this gathers on the bed, where the vertices are white.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "RippleState.glsl"

uniform float _Side = 1.0; // metres that the map covers
uniform float _IsRound;

#ifdef FRAGMENT
// A net of bright threads that never lies still.
float netOfLight(vec2 at) {
    at += 0.7 * sin(at.yx * 0.8 + vec2(time * 0.7, -time * 0.55));
    at += 0.4 * sin(at.yx * 1.7 + vec2(-time * 0.9, time * 1.1));
    vec2 threads = 1.0 - abs(sin(at));
    return pow(max(threads.x, threads.y), 7.0);
}

void customSurface(inout Surface surface) {
    bool isBed = colour.r > 0.99;
    vec2 place = (worldPosition.xz - objectToWorld[3].xz) / _Side;
    vec3 ripple = vec3(0.0);
#ifdef HAS_BumpMap
    ripple = ripplesAt(_BumpMap, place + 0.5);
#endif
    float net = netOfLight(worldPosition.xz * 17.0 + ripple.xy * 9.0);
    if (isBed) {
        surface.colour = vec4(1.0, 1.0, 0.9, 0.3 * net);
        return;
    }

    float edge = 1.0 - abs(normalize(toEye).y);
    float crest = smoothstep(0.5, 0.95, sin(ripple.z * 22.0)) * smoothstep(0.004, 0.03, abs(ripple.z));
    float trough = smoothstep(0.3, 0.9, -sin(ripple.z * 22.0));
    vec2 walls = 0.5 - abs(place);
    float wall = _IsRound > 0.0 ? 0.5 - length(place) : min(walls.x, walls.y);
    float rim = smoothstep(0.026, 0.016, wall + 0.006 * sin((place.x + place.y) * 60.0 + time));
    float light = max(max(crest * 0.75, rim * 0.7), net * 0.32);
    surface.normal = normalize(vec3(ripple.x, 0.4, ripple.y));
    surface.colour.rgb = mix(surface.colour.rgb * (1.0 - 0.25 * trough), vec3(1.0), light);
    surface.colour.a = mix(0.2 + 0.4 * edge * edge + 0.12 * trough, 0.85, light);
}
#endif
