// Green ooze that creeps along a gutter, folds as it goes, and blows bubbles. Where its colour is half clear it falls from a
// pipe, and where that is nearly clear it spreads in rings from where it has fallen.
#define CUSTOM_SURFACE
#include "Toon.glsl"

const vec3 DEEP = vec3(0.13, 0.36, 0.23);
const vec3 BRIGHT = vec3(0.66, 0.94, 0.6);

#ifdef FRAGMENT
float luckOf(vec2 cell) { return fract(52.9829189 * fract(dot(cell, vec2(0.06711056, 0.00583715)))); }

// How light the dome of one bubble is here, below 0 for its rim.
float bubble(vec2 at, float size) {
    vec2 cell = floor(at / size);
    float luck = luckOf(cell);
    float age = fract(time * (0.12 + 0.16 * luck) + luck * 17.0);
    float radius = size * (0.12 + 0.26 * luck) * smoothstep(0.0, 0.75, age);
    vec2 away = at - (cell + 0.5 + 0.2 * vec2(luck - 0.5, fract(luck * 31.0) - 0.5)) * size;
    float reach = length(away) / radius;
    float shine = smoothstep(0.42, 0.25, length(away / radius + vec2(0.35, -0.35)));
    float dome = shine + 0.25 * step(reach, 0.85) - 0.5 * smoothstep(0.8, 0.9, reach) * step(reach, 1.0);
    return luck > 0.45 && age < 0.94 && reach < 1.0 ? dome : 0.0;
}

void customSurface(inout Surface surface) {
    float kind = colour.a;
    surface.colour.a = 1.0;
    if (kind < 0.9) {
        bool isFalling = kind > 0.4;
        float run = isFalling ? uv.y * 26.0 - time * 11.0 + 2.5 * sin(uv.x * 18.85) : uv.y * 40.0 + time * 6.0;
        float light = smoothstep(0.2, 0.7, sin(run + sin(run * 0.37 + uv.x * 12.566)));
        // The rings die away before they reach the edge, where froth gathers.
        float froth = smoothstep(0.13, 0.09, uv.y + 0.03 * sin(uv.x * 75.4) * sin(uv.x * 31.4 + time * 0.6));
        light *= isFalling ? 1.0 : smoothstep(0.2, 0.7, uv.y);
        surface.colour.rgb = mix(surface.colour.rgb * 0.86, BRIGHT, isFalling ? 0.5 * light : max(0.5 * light, 0.7 * froth));
        return;
    }

    // Metres. It drags along its banks, which folds it.
    vec2 at = vec2(uv.x * 0.28, uv.y - time * 0.07);
    float detail = clamp(2.2 - 0.3 * length(toEye), 0.0, 1.0);
    vec2 fold = at * vec2(17.0, 8.0) + vec2(0.0, uv.x * uv.x * 1.6);
    fold += 0.9 * sin(fold.yx * 1.1 + vec2(time * 0.31, -time * 0.23));
    fold += 0.5 * sin(fold.yx * 2.3 + vec2(-time * 0.4, time * 0.3));
    float thick = 0.5 + 0.25 * (sin(fold.x) + sin(fold.y * 1.4));
    float seam = abs(fract(thick * 3.0) - 0.5);
    vec3 ooze = mix(DEEP, surface.colour.rgb, 0.35 + 0.65 * smoothstep(0.1, 0.55, thick));
    ooze = mix(ooze, BRIGHT, 0.55 * detail * smoothstep(0.09, 0.03, seam) * smoothstep(0.3, 0.6, thick));
    ooze *= 1.0 - 0.16 * detail * smoothstep(0.4, 0.48, seam);

    float blown = bubble(at, 0.085) + bubble(at + 0.031, 0.041);
    ooze = mix(ooze, blown > 0.0 ? vec3(0.93, 1.0, 0.86) : DEEP, min(abs(blown), 0.9) * (0.3 + 0.7 * detail));

    // Froth and shade along the kerbs.
    float bank = abs(uv.x) + 0.035 * sin(at.y * 31.0) + 0.02 * sin(at.y * 83.0 + time);
    ooze = mix(ooze, BRIGHT, 0.6 * smoothstep(0.87, 0.91, bank));
    ooze *= 1.0 - 0.45 * smoothstep(0.93, 1.0, bank);
    surface.colour.rgb = ooze;
}
#endif
