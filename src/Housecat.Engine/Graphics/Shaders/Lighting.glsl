// The scene's light, shadows and fog, as set on Lighting.
#include "Common.glsl"

uniform vec3 toLight;
uniform vec3 lightColour;
uniform vec3 ambientAbove;
uniform vec3 ambientBelow;
uniform vec3 fogColour;
uniform vec3 fogRange; // start, 1 / length, greatest amount
uniform mat4 worldToShadow; // to the map's uv, and nearness to the light in 0..1
uniform vec4 shadowSettings; // strength, metres of nearness, reach from the camera, metres a texel

float fogAmount(vec3 world) {
    return clamp((distance(world, cameraPosition) - fogRange.x) * fogRange.y, 0.0, 1.0) * fogRange.z;
}

// Lifted off the surface by about the width of the blur, so that a surface doesn't shade itself.
vec3 shadowCoordinates(vec3 world, vec3 normal) {
    return (worldToShadow * vec4(world + normal * shadowSettings.w * 1.5, 1.0)).xyz;
}

#ifdef FRAGMENT
uniform sampler2D shadowMap;

// The map is blurred beforehand and holds coverage, and nearness times coverage, so one sample is a soft shadow.
float shadowAmount(vec3 coordinates, float cameraDistance) {
    vec2 caster = textureLod(shadowMap, coordinates.xy, 0.0).rg;
    float gap = (caster.y / max(caster.x, 0.001) - coordinates.z) * shadowSettings.y;
    float contact = clamp(gap * 30.0 + 0.15, 0.0, 1.0);
    float falloff = clamp(1.1 - gap * 0.15, 0.7, 1.0);
    float reach = clamp((1.0 - cameraDistance / shadowSettings.z) * 4.0, 0.0, 1.0);
    return caster.x * contact * falloff * reach * shadowSettings.x;
}
#endif

// Three soft bands: shade, half light and full light.
float lightBands(float facing) {
    return 0.62 * smoothstep(-0.04, 0.14, facing) + 0.38 * smoothstep(0.46, 0.66, facing);
}

// A little of the light wraps all the way round, so that walls in the shade still differ from each other.
vec3 ambientLight(vec3 normal) {
    return mix(ambientBelow, ambientAbove, normal.y * 0.5 + 0.5) * (1.0 + 0.09 * dot(normal, toLight));
}
