// Fur that water darkens and jam clings to, in blotches that spread with the weight. A shock blackens it.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Hairs.glsl"

// Hairs across and along, and whether there are any.
VARYING vec3 hairs;

uniform float _SplashWeight;
uniform float _SplashOrJam;
uniform vec4 _JamColour = vec4(0.66, 0.25, 0.78, 1.0);
uniform vec4 _TopColor = vec4(1.0);

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) { hairs = inUv1.xyz; }
#endif

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    const vec3 Wet = vec3(0.62, 0.68, 0.85);
    const float Turn = 6.2832;

    // Whole waves round each part leave no seam, and texture space moves with the skin.
    vec2 at = uv * Turn;
    float blotch = 0.5 + 0.27 * sin(3.0 * at.x + 1.7 * sin(2.0 * at.y)) + 0.22 * sin(2.5 * at.y + 1.9 * sin(2.0 * at.x));
    float reach = _SplashWeight > 0.0 ? 0.56 * sqrt(_SplashWeight) : -1.0;

    // Eyes, teeth and nose stay clean.
    vec3 fur = surface.colour.rgb;
    float isFur = step(fur.b, 0.97) * step(0.25, fur.r);

    fur = mix(fur, combed(fur, hairs.xy), step(0.5, hairs.z));
    float covered = smoothstep(0.0, 0.03, reach - blotch) * isFur;

    vec3 toCamera = normalize(cameraPosition - worldPosition);
    float glint = smoothstep(0.955, 0.97, dot(surface.normal, normalize(toLight + toCamera)));
    surface.colour.rgb = mix(fur, mix(fur * Wet, _JamColour.rgb, _SplashOrJam), covered) * _TopColor.rgb;
    surface.emission += 0.35 * glint * covered;
}
#endif
