// The scene's light, shadows and fog, as set on Lighting.
#include "Common.glsl"

uniform vec3 toLight;
uniform vec3 lightColour;
uniform vec3 ambientAbove;
uniform vec3 ambientBelow;
uniform vec3 fogColour;
uniform vec3 _FogRange; // start, 1 / length, greatest amount
uniform mat4 worldToShadow; // to the map's uv, and nearness to the light in 0..1
uniform vec4 shadowSettings; // strength, metres of nearness, 1 / reach from the camera, metres a texel

// As smoothstep, but between constants it needs no division.
float softStep(float from, float to, float value) {
    float along = clamp((value - from) * (1.0 / (to - from)), 0.0, 1.0);
    return along * along * (3.0 - 2.0 * along);
}

vec3 throughFog(vec3 colour, float cameraDistance) {
#ifdef HAS_FogRange
    float amount = clamp((cameraDistance - _FogRange.x) * _FogRange.y, 0.0, 1.0) * _FogRange.z;
    return mix(colour, fogColour, amount);
#else
    return colour;
#endif
}

// Lifted off the surface, the more the flatter the light falls on it, so that a surface doesn't shade itself.
vec3 shadowCoordinates(vec3 world, vec3 normal) {
    float lift = shadowSettings.w * 3.0 * min(1.0 - dot(normal, toLight), 1.0);
    return (worldToShadow * vec4(world + normal * lift, 1.0)).xyz;
}

// Of the key light, what the darkest shadow takes away there.
float shadowStrength(float cameraDistance) {
    return clamp((1.0 - cameraDistance * shadowSettings.z) * 4.0, 0.0, 1.0) * shadowSettings.x;
}

#ifdef FRAGMENT
uniform sampler2D shadowMap;

// The map is blurred beforehand, so one sample is a soft shadow. It holds the casters' coverage, their mean nearness
// times that, and the nearest round about. On a surface that is in the map itself, coverage is always full, and the
// soft edge comes from how far the mean has risen from the surface towards the nearest.
float shadowCover(vec3 coordinates) {
    vec3 caster = textureLod(shadowMap, coordinates.xy, 0.0).rgb;
    vec2 gaps = (vec2(caster.y / max(caster.x, 0.001), caster.z) - coordinates.z) * shadowSettings.y;
    float shaded = clamp(gaps.x / clamp(gaps.y, 0.03, 0.3), 0.0, 1.0);
    float falloff = clamp(1.1 - gaps.x * 0.15, 0.7, 1.0);
    return caster.x * shaded * falloff;
}

float shadowAmount(vec3 coordinates, float cameraDistance) {
    return shadowCover(coordinates) * shadowStrength(cameraDistance);
}
#endif

// Three soft bands: shade, half light and full light.
float lightBands(float facing) {
    return 0.55 * softStep(-0.08, 0.18, facing) + 0.45 * softStep(0.46, 0.72, facing);
}

// It leans to one side of the key light, so that two walls in the same band still meet in a visible corner.
vec3 ambientLight(vec3 normal) {
    float side = normal.z * toLight.x - normal.x * toLight.z;
    return mix(ambientBelow, ambientAbove, normal.y * 0.5 + 0.5) * (1.0 - 0.09 * side);
}

// Shade deepens a colour instead of greying it, as light bouncing between its own surfaces would.
vec3 shadeTint(vec3 colour) {
    float scale = 0.5 / (max(colour.r, max(colour.g, colour.b)) + 0.02);
    return 0.5 + (colour + 0.02) * scale;
}
