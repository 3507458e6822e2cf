// A pond's surface, with crests and slopes from the ripple state in its normal map.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "RippleState.glsl"

uniform float _Side = 1.0; // metres that the map covers

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    float shimmer = sin(worldPosition.x * 9.0 + time * 1.3 + 1.5 * sin(worldPosition.z * 7.0 - time));
    surface.colour.rgb += 0.04 * smoothstep(0.6, 0.8, shimmer);
#ifdef HAS_BumpMap
    vec3 ripple = ripplesAt(_BumpMap, (worldPosition.xz - objectToWorld[3].xz) / _Side + 0.5);
    surface.normal = normalize(vec3(ripple.x, 0.4, ripple.y));
    // Contours rather than filled crests, which keeps the broad wake of a running cat from turning white.
    float contour = sin(ripple.z * 26.0);
    surface.colour.rgb *= 1.0 - 0.14 * smoothstep(0.3, 0.8, -contour);
    surface.colour.rgb = mix(surface.colour.rgb, vec3(1.0), 0.55 * smoothstep(0.55, 0.9, contour));
#endif
}
#endif
