// The toon shader. Another shader builds on it by defining a hook, including this file, and writing the hook:
//
//   #define CUSTOM_SURFACE
//   #include "Toon.glsl"
//   uniform float _Burn;
//   #ifdef FRAGMENT
//   void customSurface(inout Surface surface) { surface.colour.rgb *= 1.0 - _Burn; }
//   #endif
//
// CUSTOM_VERTEX likewise calls customVertex(position, normal), in the object's space, before anything else.
#include "Lighting.glsl"

#pragma default _Version 1
#pragma default _ZWrite 1
#pragma default _ZTest LessOrEqual
#pragma default _Cull Back
#pragma default _BumpMap flat

uniform vec4 _BaseColor = vec4(1.0);
uniform sampler2D _BaseMap;
uniform vec4 _BaseMap_ST;
OPTIONAL uniform float _MainTextureWeight = 1.0;
uniform vec4 _EmissionColor = vec4(0.0, 0.0, 0.0, 1.0);
uniform sampler2D _EmissionMap;
OPTIONAL uniform float _LightInfluence = 1.0;
OPTIONAL uniform float _ShadowIntensity = 1.0;
OPTIONAL uniform vec4 _ShadowColor = vec4(1.0);
OPTIONAL uniform float _RimStrength = 0.16;
uniform float _Cutoff = 0.5;

uniform sampler2D _BumpMap;
uniform vec4 _BumpMap_ST;
uniform float _NormalTextureWeight = 1.0;

uniform vec4 _SpecularColor = vec4(1.0);
uniform float _Glossiness = 0.35;
uniform float _SpecularHardness = 0.25; // the size of the highlight
uniform float _SpecularRoughness = 0.4; // the softness of its edge

uniform vec4 _FresnelColor = vec4(1.0);
uniform float _FresnelOpacity = 0.5;
uniform float _FresnelRange = 0.5;
uniform float _FresnelHardness;
uniform float _FresnelAdd;

uniform vec4 _HightGradientColor = vec4(1.0);
uniform vec4 _HighGradientSettings = vec4(0.0, 1.0, 1.0, 1.0); // start, end, opacity, scale
uniform int _Axis; // y, x, z of the object
uniform float _UseHighGradientLerpBlend;

uniform vec4 _ColorMapColor01 = vec4(0.0, 0.0, 0.0, 1.0);
uniform vec4 _ColorMapColor02 = vec4(0.4, 0.4, 0.4, 1.0);
uniform vec4 _ColorMapColor03 = vec4(0.7, 0.7, 0.7, 1.0);
uniform vec4 _ColorMapColor04 = vec4(1.0);
uniform float _ColorMapPoint01 = 0.45;
uniform float _ColorMapPoint02 = 0.55;
uniform float _ColorMapPoint03 = 0.7;
uniform float _ColorMapPoint04 = 0.85;

uniform sampler2D _DissolveMap;
uniform vec4 _DissolveMap_ST;
uniform float _DissolveAmount;
uniform float _DissolveThreshold; // the width of the glowing edge

uniform vec4 _CameraDistGradientColor = vec4(1.0);
uniform vec4 _CameraDistSettings = vec4(0.0, 10.0, 1.0, 0.0); // start, end, scale
uniform vec4 _FadeColor = vec4(0.0);

VARYING vec4 colour;
VARYING vec2 uv;
VARYING vec2 mapUv;
VARYING vec3 worldPosition;
VARYING vec3 toEye;
VARYING vec3 worldNormal;
VARYING vec3 localPosition;
VARYING vec3 shadowPosition;

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal);

void main() {
    vec3 position = inPosition;
    vec3 normal = inNormal;
#ifdef CUSTOM_VERTEX
    customVertex(position, normal);
#endif
    colour = vertexColour() * _BaseColor;
    uv = inUv0.xy;
    mapUv = tile(uv, _BaseMap_ST);
    localPosition = position;
    worldPosition = toWorld(position);
    toEye = cameraPosition - worldPosition;
    worldNormal = normalToWorld(normal);
    shadowPosition = shadowCoordinates(worldPosition, worldNormal);
    gl_Position = toClip(worldPosition);
}
#endif

#ifdef FRAGMENT
struct Surface {
    vec4 colour;
    vec3 normal;
    vec3 emission;
};

void customSurface(inout Surface surface);

float ramp(float from, float to, float value) { return clamp((value - from) / max(to - from, 1e-5), 0.0, 1.0); }

// The tangent frame comes from screen-space derivatives, so meshes need no tangents.
vec3 bumpedNormal(vec3 normal) {
    vec3 bump = texture(_BumpMap, tile(uv, _BumpMap_ST)).xyz * 2.0 - 1.0;
    vec3 acrossX = cross(normal, dFdx(worldPosition));
    vec3 acrossY = cross(dFdy(worldPosition), normal);
    float side = sign(dot(dFdx(worldPosition), acrossY));
    vec3 tangent = acrossY * dFdx(uv.x) + acrossX * dFdy(uv.x);
    vec3 bitangent = acrossY * dFdx(uv.y) + acrossX * dFdy(uv.y);
    float scale = side * inversesqrt(max(max(dot(tangent, tangent), dot(bitangent, bitangent)), 1e-30));
    return normalize(normal * max(bump.z, 0.01) + (tangent * bump.x + bitangent * bump.y) * scale * _NormalTextureWeight);
}

float dissolveNoise(vec3 normal) {
#ifdef CV_USE_DISSOLVE_TRIPLANNAR
    vec3 weights = abs(normal) / dot(abs(normal), vec3(1.0));
    return texture(_DissolveMap, tile(worldPosition.zy, _DissolveMap_ST)).r * weights.x
        + texture(_DissolveMap, tile(worldPosition.xz, _DissolveMap_ST)).r * weights.y
        + texture(_DissolveMap, tile(worldPosition.xy, _DissolveMap_ST)).r * weights.z;
#else
    return texture(_DissolveMap, tile(uv, _DissolveMap_ST)).r;
#endif
}

Surface describeSurface() {
    Surface surface = Surface(colour, normalize(gl_FrontFacing ? worldNormal : -worldNormal), _EmissionColor.rgb);
#ifdef HAS_BaseMap
    surface.colour *= mix(vec4(1.0), texture(_BaseMap, mapUv), _MainTextureWeight);
#endif
#ifdef HAS_EmissionMap
    surface.emission *= texture(_EmissionMap, mapUv).rgb;
#endif
#ifdef CV_USE_HIGHT_GRADIENT
    float height = (_Axis == 0 ? localPosition.y : _Axis == 1 ? localPosition.x : localPosition.z) * _HighGradientSettings.w;
    float along = clamp((height - _HighGradientSettings.x) / (_HighGradientSettings.y - _HighGradientSettings.x), 0.0, 1.0);
    vec3 graded = _HightGradientColor.rgb * mix(surface.colour.rgb, vec3(1.0), _UseHighGradientLerpBlend);
    surface.colour.rgb = mix(surface.colour.rgb, graded, along * _HighGradientSettings.z);
#endif
#ifdef CV_USE_DISSOLVE
    float remaining = mix(0.001, 0.999, dissolveNoise(surface.normal)) - _DissolveAmount;
    if (remaining < 0.0) discard;
    if (remaining < _DissolveThreshold * min(_DissolveAmount * 10.0, 1.0)) surface.emission += vec3(1.0, 0.8, 0.45);
#endif
#ifdef CV_USE_NORMALMAP
    surface.normal = bumpedNormal(surface.normal);
#endif
#ifdef CUSTOM_SURFACE
    customSurface(surface);
#endif
#ifdef _ALPHATEST_ON
    if (surface.colour.a < _Cutoff) discard;
#endif
    return surface;
}

vec3 keyLight(float facing) {
#ifdef CV_USE_LIGHT_RAMP
    float level = facing * 0.5 + 0.5;
    vec3 light = mix(_ColorMapColor01.rgb, _ColorMapColor02.rgb, ramp(_ColorMapPoint01, _ColorMapPoint02, level));
    light = mix(light, _ColorMapColor03.rgb, ramp(_ColorMapPoint02, _ColorMapPoint03, level));
    return mix(light, _ColorMapColor04.rgb, ramp(_ColorMapPoint03, _ColorMapPoint04, level));
#else
    return vec3(lightBands(facing));
#endif
}

void main() {
    Surface surface = describeSurface();
    float squared = dot(toEye, toEye);
    float nearness = inversesqrt(squared);
    float cameraDistance = squared * nearness;
    vec3 toCamera = toEye * nearness;

    float sunlit = 1.0 - shadowAmount(shadowPosition, cameraDistance) * _ShadowIntensity;
    vec3 key = keyLight(dot(surface.normal, toLight)) * sunlit;
    float edge = 1.0 - abs(dot(surface.normal, toCamera));
    vec3 shade = mix(_ShadowColor.rgb * shadeTint(surface.colour.rgb), vec3(1.0), key);

    // Dimming a little towards a glancing view gives a flat wall a gradient.
    vec3 light = ambientLight(surface.normal) * shade * (1.03 - 0.08 * edge) + lightColour * key;
    vec3 lit = surface.colour.rgb * mix(vec3(1.0), light, _LightInfluence);

    // Floors and ceilings are always seen edge-on by a cat, so they get no rim.
    float rim = softStep(0.55, 0.85, edge) * (1.0 - surface.normal.y * surface.normal.y);
    lit += (surface.colour.rgb * 0.7 + 0.3) * light * (rim * _RimStrength * _LightInfluence);

#ifdef CV_USE_SPECULAR
    float size = _SpecularHardness * _SpecularHardness * 0.5;
    float glint = dot(surface.normal, normalize(toLight + toCamera));
    float shine = _Glossiness * sunlit * ramp(1.0 - size, 1.0 - size * (1.0 - _SpecularRoughness), glint);

    // The paler the surface, the fainter: on a white table it would be a hole in the picture.
    float depth = clamp(2.0 - 2.0 * min(lit.r, min(lit.g, lit.b)), 0.0, 1.0);
    // On a flat top the highlight would be a great white disc: it belongs on edges and curves.
    float bend = length(fwidth(surface.normal));
    float curvature = bend / max(length(fwidth(worldPosition)), 1e-6);
    // An edge of hardly a pixel would show it here and there, as a dashed line.
    shine *= clamp(2.0 - 3.0 * bend, 0.0, 1.0);
    lit += _SpecularColor.rgb * shine * depth * depth * smoothstep(0.05, 0.8, curvature);
#endif
#ifdef CV_USE_FRESNEL
    float fresnel = ramp(1.0 - _FresnelRange, 1.0 - _FresnelRange * _FresnelHardness, edge) * _FresnelOpacity;
    lit = _FresnelAdd > 0.0 ? lit + _FresnelColor.rgb * fresnel : mix(lit, _FresnelColor.rgb, fresnel);
    surface.colour.a = mix(surface.colour.a, 1.0, fresnel * surface.colour.a);
#endif
    lit += surface.emission;
#ifdef CV_USE_CAMERA_DISTANCE_GRADIENT
    lit = mix(lit, _CameraDistGradientColor.rgb, ramp(_CameraDistSettings.x, _CameraDistSettings.y, cameraDistance) * _CameraDistSettings.z);
#endif
#ifdef CV_USE_FADE
    lit = mix(lit, _FadeColor.rgb, _FadeColor.a);
#endif
    lit = throughFog(lit, cameraDistance);
#ifdef _ALPHAPREMULTIPLY_ON
    lit *= surface.colour.a;
#endif
    outColour = vec4(lit, surface.colour.a);
}
#endif
