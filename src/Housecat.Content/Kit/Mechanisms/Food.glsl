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

// A wheel of five chambers round the core, with seeds in their jelly, and the skin's edge about it.
vec3 seeded(vec3 flesh) {
    const vec2 MIDDLE = vec2(0.0, 0.044); // metres, as a tomato stands on its origin
    const vec2 REACH = vec2(0.051, 0.0445);
    const float SECTOR = 1.2566;
    vec2 at = (uv - MIDDLE) / REACH;
    float away = length(at);
    float turn = atan(at.y, at.x) / SECTOR + 0.25;
    float side = fract(turn) - 0.5;
    vec2 place = away * vec2(cos(side * SECTOR), abs(sin(side * SECTOR)));

    float wall = away * sin((0.5 - abs(side)) * SECTOR) - 0.055;
    vec2 corner = max(0.13 - vec2(wall, min(away - 0.27, 0.82 - away)), 0.0);
    float inside = 0.13 - length(corner);
    vec3 seen = mix(flesh, mix(flesh, vec3(1.0, 0.86, 0.74), 0.6), smoothstep(0.34, 0.08, away));
    vec3 jelly = mix(vec3(0.8, 0.2, 0.1), vec3(0.93, 0.42, 0.16), smoothstep(0.0, 0.13, inside));
    seen = mix(seen, jelly, smoothstep(0.0, 0.025, inside));

    const vec2 SEEDS[4] = vec2[](vec2(0.43, 0.0), vec2(0.54, 0.15), vec2(0.69, 0.29), vec2(0.71, 0.09));
    float stray = sin(floor(turn) * 7.3) * 0.03;
    float seed = 1.0;
    for (int i = 0; i < 4; i++) {
        vec2 off = place - SEEDS[i] - vec2(stray, 0.0);
        seed = min(seed, length(off * vec2(1.0, 1.6)));
    }
    seen = mix(seen, seen * vec3(0.85, 0.7, 0.6), smoothstep(0.085, 0.06, seed));
    seen = mix(seen, vec3(1.0, 0.91, 0.62), smoothstep(0.06, 0.045, seed));
    return mix(seen, vec3(0.84, 0.16, 0.11), smoothstep(0.93, 0.96, away));
}

float chance(vec3 cell) {
    cell = fract(cell * 0.1031);
    cell += dot(cell, cell.zyx + 31.32);
    return fract((cell.x + cell.y) * cell.z);
}

// Pimples where feathers were. They are too fine for the eye from across a room.
vec3 plucked(vec3 skin) {
    vec3 at = localPosition * 240.0;
    // Or they would stand in rows.
    at += 0.8 * sin(at.yzx * 0.6) + 0.3 * sin(at.zxy * 1.3);
    vec3 cell = floor(at);
    float pick = chance(cell + 3.0);
    vec3 middle = 0.3 + 0.4 * vec3(fract(pick * 57.0), fract(pick * 131.0), fract(pick * 311.0));
    vec3 off = fract(at) - middle;
    float detail = clamp(1.6 - length(toEye), 0.0, 1.0);
    float pimple = smoothstep(0.36, 0.24, length(off));
    float shade = smoothstep(0.46, 0.3, length(off + vec3(0.0, 0.12, 0.0))) * (1.0 - pimple);
    return skin * (1.0 + detail * (0.04 * pimple - 0.1 * shade));
}

float grains(vec3 at) {
    vec3 cell = floor(at);
    vec3 within = smoothstep(0.0, 1.0, at - cell);
    vec4 left, right;
    for (int i = 0; i < 4; i++) {
        vec3 corner = cell + vec3(0.0, i & 1, i >> 1);
        left[i] = chance(corner);
        right[i] = chance(corner + vec3(1.0, 0.0, 0.0));
    }
    vec4 across = mix(left, right, within.x);
    vec2 up = mix(across.xz, across.yw, within.y);
    return mix(up.x, up.y, within.z);
}

// White rime lies on top and creeps over the edges; below it the food is pale with cold. A few crystals catch the light.
void frost(inout Surface surface, float frozen) {
    const float CRYSTALS = 140.0; // to a metre
    vec3 eye = normalize(toEye);
    float edge = 1.0 - abs(dot(surface.normal, eye));
    float ragged = 0.6 * grains(localPosition * 130.0) + 0.4 * grains(localPosition * 420.0);
    float reach = 0.6 * surface.normal.y + 0.7 * edge * edge + 0.45 * ragged;
    float rime = smoothstep(0.24, 0.74, reach) * smoothstep(0.0, 0.7, frozen);
    vec3 chilled = mix(surface.colour.rgb, vec3(0.78, 0.9, 1.0), 0.5 * frozen);
    vec3 ice = mix(vec3(0.8, 0.93, 1.0), vec3(0.95, 0.99, 1.0), smoothstep(0.2, 0.8, ragged));
    surface.colour.rgb = mix(chilled, ice, (0.76 + 0.16 * ragged) * rime);
    surface.emission += vec3(0.1, 0.15, 0.19) * rime;

    vec3 cell = floor(localPosition * CRYSTALS);
    float pick = chance(cell + 7.0);
    vec3 middle = 0.3 + 0.4 * vec3(fract(pick * 57.0), fract(pick * 131.0), fract(pick * 311.0));
    float spark = 1.0 - smoothstep(0.08, 0.2, length(fract(localPosition * CRYSTALS) - middle));
    float turned = 0.5 + 0.5 * sin(40.0 * dot(eye, middle) + 60.0 * pick);
    surface.emission += vec3(0.85, 0.95, 1.0) * (spark * turned * step(0.7, pick) * frozen);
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
    if (colour.a < 0.89) raw = plucked(surface.colour.rgb);
    else if (colour.a < 0.91) raw = seeded(surface.colour.rgb);
    surface.colour.a = 1.0;
    vec3 golden = mix(raw * vec3(0.95, 0.72, 0.4), vec3(0.78, 0.46, 0.16), 0.45);
    vec3 done = mix(golden, golden * vec3(0.72, 0.58, 0.5), patches);
    vec3 food = mix(raw, done, smoothstep(0.15, 1.05, steps.y));
    vec3 charcoal = mix(vec3(0.24, 0.19, 0.2), vec3(0.13, 0.11, 0.14), patches);
    food = mix(food, charcoal, smoothstep(1.3, 1.9, steps.y + patches * 0.15));

    surface.colour.rgb = food;
    if (steps.x > 0.0) frost(surface, steps.x);
}
#endif
