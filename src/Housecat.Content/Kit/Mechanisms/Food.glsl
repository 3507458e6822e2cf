// Food: it browns in patches as it cooks, chars as it burns, frosts over, and vanishes below a blender's blades.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform sampler2D _Grain; // one to a channel, grey where it changes nothing
uniform float _CookStep; // 1 is done, 2 is charcoal
uniform float _FreezeStep;
uniform vec4 _ClipPosition = vec4(0.0, -1000.0, 0.0, 0.0);

VARYING vec2 steps; // frozen, cooked

#ifdef VERTEX
// Food at rest is merged, and each piece has its own steps in its vertices.
void customVertex(inout vec3 position, inout vec3 normal) { steps = vec2(_FreezeStep, _CookStep) + inUv1.xy; }
#endif

#ifdef FRAGMENT
float mottle(vec3 at) {
    vec3 waves = sin(at + 1.7 * sin(at.yzx * 1.3 + 2.0));
    return 0.5 + (waves.x + waves.y + waves.z) / 6.0;
}

// Each seed lies in a drop of jelly, somewhere in a cell of its own.
vec3 seeded(vec3 flesh) {
    const float CELLS = 115.0; // to a metre
    vec2 cell = floor(uv * CELLS);
    vec2 stray = fract(sin(vec2(dot(cell, vec2(12.99, 78.23)), dot(cell, vec2(39.35, 11.14)))) * 437.5) - 0.5;
    float away = length((fract(uv * CELLS) - 0.5 - stray * 0.45) * vec2(1.0, 1.5));
    flesh *= mix(vec3(1.0), vec3(0.94, 0.72, 0.62), smoothstep(0.5, 0.32, away));
    return mix(flesh, vec3(0.99, 0.92, 0.66), smoothstep(0.23, 0.16, away));
}

void customSurface(inout Surface surface) {
    if (worldPosition.y < _ClipPosition.y) discard;
    float patches = smoothstep(0.35, 0.7, mottle(localPosition * 120.0));

    // What is cut or bitten has its coordinates in metres.
    bool isCrumb = colour.a < 0.95 && colour.a > 0.93;
    vec3 grains = texture(_Grain, uv * (colour.a > 0.95 ? 1.0 : isCrumb ? 40.0 : 14.0)).rgb;
    float grain = colour.a > 0.99 ? grains.r : colour.a > 0.97 ? grains.g : grains.b;
    if (isCrumb) grain = clamp(2.0 * grains.r - 0.5, 0.0, 1.0);
    vec3 raw = surface.colour.rgb * min(0.5 + grain, 1.0);
    raw = mix(raw, vec3(1.0, 0.94, 0.88), max(2.0 * grain - 1.0, 0.0));
    if (colour.a < 0.91) raw = seeded(surface.colour.rgb);
    surface.colour.a = 1.0;
    vec3 golden = mix(raw * vec3(0.95, 0.72, 0.4), vec3(0.78, 0.46, 0.16), 0.45);
    vec3 done = mix(golden, golden * vec3(0.72, 0.58, 0.5), patches);
    vec3 food = mix(raw, done, smoothstep(0.15, 1.05, steps.y));
    vec3 charcoal = mix(vec3(0.24, 0.19, 0.2), vec3(0.13, 0.11, 0.14), patches);
    food = mix(food, charcoal, smoothstep(1.3, 1.9, steps.y + patches * 0.15));

    // Rime settles from above, and stands in fine crystals.
    vec3 at = localPosition * 300.0;
    float crystals = smoothstep(0.42, 0.75, mottle(at + 5.0 * mottle(at.zxy * 0.31) + 3.0 * sin(at.yzx * 0.57)));
    float rime = 0.34 + 0.36 * smoothstep(-0.4, 0.9, surface.normal.y) + 0.2 * crystals;
    surface.colour.rgb = mix(food, mix(vec3(0.76, 0.9, 1.0), vec3(0.97, 0.99, 1.0), crystals), steps.x * rime);
}
#endif
