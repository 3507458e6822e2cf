// A pond's surface, with crests and slopes from the ripple state in its normal map.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "RippleState.glsl"

uniform float _Side = 1.0; // metres that the map covers
uniform vec4 _Data[5]; // what stands in the water: its place and its radius there

#ifdef FRAGMENT
// Wavelets that drift, fold and break off, as with a broad brush.
vec3 painted(vec3 water) {
    float detail = clamp(1.6 - 0.16 * length(toEye), 0.0, 1.0);
    vec2 fold = worldPosition.xz * vec2(6.0, 10.0) + vec2(0.3, -0.2) * time;
    fold += 0.9 * sin(fold.yx * 1.1 + vec2(0.31, -0.23) * time);
    fold += 0.5 * sin(fold.yx * 2.3 + vec2(-0.4, 0.3) * time);
    float thick = 0.5 + 0.25 * (sin(fold.x) + sin(fold.y * 1.4));
    float seam = abs(fract(thick * 2.0 + 0.1) - 0.5);
    water *= 0.9 + 0.16 * smoothstep(0.25, 0.7, thick);
    return mix(water, vec3(0.88, 0.97, 1.0), 0.42 * detail * smoothstep(0.07, 0.025, seam) * smoothstep(0.35, 0.6, thick));
}

// A pale line where each of them breaks the surface, and one that spreads from it.
float rings(vec2 place) {
    float light = 0.0;
    for (int i = 0; i < 5; i++) {
        float radius = _Data[i].z * _Side;
        vec2 away = (place - _Data[i].xy) * _Side;
        float reach = length(away) + 0.006 * sin(atan(away.x, away.y) * 5.0 + time * 2.0);
        float spread = fract(time * 0.45 + 0.37 * float(i));
        float line = smoothstep(0.014, 0.006, abs(reach - 1.2 * radius));
        float wave = smoothstep(0.012, 0.004, abs(reach - radius * (1.3 + spread))) * (1.0 - spread);
        light = max(light, radius > 0.02 ? max(0.7 * line, 0.6 * wave) : 0.0);
    }
    return light;
}

void customSurface(inout Surface surface) {
    vec2 place = (worldPosition.xz - objectToWorld[3].xz) / _Side + 0.5;
    surface.colour.rgb = mix(painted(surface.colour.rgb), vec3(1.0), rings(place));
#ifdef HAS_BumpMap
    vec3 ripple = ripplesAt(_BumpMap, place);
    surface.normal = normalize(vec3(ripple.x, 0.4, ripple.y));
    // Contours rather than filled crests, which keeps the broad wake of a running cat from turning white.
    float contour = sin(ripple.z * 26.0);
    surface.colour.rgb *= 1.0 - 0.14 * smoothstep(0.3, 0.8, -contour);
    surface.colour.rgb = mix(surface.colour.rgb, vec3(1.0), 0.55 * smoothstep(0.55, 0.9, contour));
#endif
}
#endif
