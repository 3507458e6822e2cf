// Hair whose length is the red of its mask: short hair sinks into a capsule inside the head, and long hair stands out from it.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Hairs.glsl"
#include "Rounded.glsl"
#include "Stains.glsl"

uniform sampler2D _Mask1;
uniform vec4 _TopColor = vec4(1.0);
uniform vec4 _HairColor = vec4(1.0);
uniform vec4 _HairCapsulePoint;
uniform vec4 _HairCapsuleAxis = vec4(0.0, 1.0, 0.0, 0.0);
uniform vec4 _HairCapsuleInverse = vec4(1.0);
uniform float _HairCapsuleHeight = 1.0;
uniform float _HairCapsuleRadius = 0.4;

// Where its alpha is, a clamp's texture dyes the hair and lifts it.
#pragma default _HairClampTex transparent
uniform sampler2D _HairClampTex;
uniform float _HairClampWeight;

#ifdef VERTEX
const float Shaved = 0.1;
const float AsModelled = 0.5;

void customVertex(inout vec3 position, inout vec3 normal) {
    vec3 axis = _HairCapsuleAxis.xyz * _HairCapsuleInverse.xyz;
    float reach = max(_HairCapsuleHeight * 0.5 - _HairCapsuleRadius, 0.0);
    vec3 core = _HairCapsulePoint.xyz + axis * clamp(dot(position - _HairCapsulePoint.xyz, axis), -reach, reach);
    vec3 outwards = normalize(position - core);
    float height = distance(position, core) / _HairCapsuleRadius - 1.0;

    float hair = textureLod(_Mask1, inUv0.xy, 0.0).r;
    float kept = clamp((hair - Shaved) / (AsModelled - Shaved), 0.0, 1.0);
    float grown = max(hair - AsModelled, 0.0) * 1.6 + textureLod(_HairClampTex, inUv0.xy, 0.0).a * _HairClampWeight * 0.2;

    // What was modelled inside the head stays there, or it would grow out through the face.
    height = (height + grown * smoothstep(0.05, 0.2, height)) * kept;
    position = core + outwards * _HairCapsuleRadius * (1.0 + height);
    normal = mix(outwards, normal, kept);
}
#endif

#ifdef FRAGMENT
// Combed from the crown, which is the middle of the mask: single hairs, which lie in wavy locks. A ring of light runs
// round the head where it bends down.
vec2 combed() {
    const float Strands = 150.0;
    const float Rows = 7.0;
    vec2 fromCrown = uv - 0.5;
    float reach = length(fromCrown);
    float perPixel = length(fwidth(uv)) / max(reach, 0.01) * Strands / 6.2832;
    float round = atan(fromCrown.y, fromCrown.x) / 6.2832 * Strands;
    float clump = clumps(vec2(round * 0.16, reach * 9.0));
    float stroke = strokes(round + clump * 4.0 + 1.6 * sin(reach * 26.0), reach * Rows);

    // From afar, and at the crown, the strands run together.
    stroke = mix(stroke, 0.5, max(smoothstep(0.35, 0.8, perPixel), smoothstep(0.05, 0.02, reach)));
    float ring = softStep(0.07, 0.0, abs(reach - 0.15 - 0.05 * clump));
    return vec2(0.6 * clump + 0.4 * stroke, ring * softStep(0.2, 0.75, 0.5 * clump + 0.6 * stroke));
}

void customSurface(inout Surface surface) {
    vec4 dye = texture(_HairClampTex, uv);
    vec3 hair = mix(_HairColor.rgb, dye.rgb, dye.a * _HairClampWeight);

    // What is dark shows its strands by their shine.
    vec2 strand = combed();
    hair = mix(hair * vec3(0.8, 0.78, 0.84), hair * 1.03 + 0.025, strand.x);
    hair += (1.0 - hair) * 0.2 * strand.y;
    surface.colour.rgb *= hair;
#ifdef HAS_Mask2
    stain(surface);
#endif
    surface.colour.rgb *= _TopColor.rgb;
}
#endif
