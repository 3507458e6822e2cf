// A mirror on a wall: a plain room in the colour of the wall opposite, and before it the cat, as far behind the glass as the eye is
// before it.
#include "ThroughPane.glsl"

uniform sampler2D _BaseMap; // the cat
uniform vec4 _Floor = vec4(0.76, 0.52, 0.32, 1.0);
uniform vec4 _Dado = vec4(0.0); // clear if the wall is darker there, and no more

// The room, in metres from the mirror's middle.
const float FAR_WALL = 3.4;
const float TO_SIDE = 2.1;
const float CEILING = 1.1;
const float RAIL = -0.55;
const float FLOOR = -1.45;
const vec2 WINDOW = vec2(0.4, 0.25);

const float CAT = 0.17; // the breadth of its picture where it meets the glass

VARYING vec3 ray; // right, up and into the mirror
VARYING vec2 onGlass; // metres from its middle
VARYING vec3 wall;

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    ray = sightThrough(world, -normalToWorld(inNormal));
    onGlass = (inUv0.xy - 0.5) * vec2(0.5, 0.7);
    wall = vertexColour().rgb;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
float within(vec2 beyond) { return smoothstep(0.012, -0.012, max(beyond.x, beyond.y)); }

void main() {
    vec2 slope = ray.xy / max(ray.z, 0.001);
    // From the floor there would be nothing but the ceiling in it.
    if (slope.y > 0.0) slope.y = 0.26 * (1.0 - exp(-1.5 * slope.y));
    float toSide = (TO_SIDE - onGlass.x * sign(slope.x)) / max(abs(slope.x), 0.001);
    float toLevel = (slope.y > 0.0 ? CEILING - onGlass.y : onGlass.y - FLOOR) / max(abs(slope.y), 0.001);
    float reach = min(FAR_WALL, min(toSide, toLevel));
    vec2 place = onGlass + slope * reach;

    vec3 seen = wall * (toSide < FAR_WALL ? 0.88 : 1.0);
    if (_Dado.a == 0.0) seen *= 1.0 - 0.07 * smoothstep(0.2, 0.26, abs(fract((reach == toSide ? reach : place.x) * 4.0) - 0.5));
    seen = mix(seen, seen * vec3(0.74, 0.66, 0.6), smoothstep(0.03, 0.0, place.y - RAIL));
    if (place.y < RAIL) seen = mix(seen, _Dado.rgb * (toSide < FAR_WALL ? 0.88 : 1.0), _Dado.a);
    seen = mix(seen, vec3(1.0, 0.97, 0.92), smoothstep(0.06, 0.03, abs(place.y - RAIL)));
    seen = mix(seen, vec3(1.0, 0.97, 0.92), smoothstep(0.1, 0.08, CEILING - place.y));
    if (reach == toLevel) seen = slope.y > 0.0 ? vec3(0.97, 0.92, 0.83) : _Floor.rgb;
    if (reach == FAR_WALL) {
        vec2 frame = abs(place - vec2(-0.5, 0.42)) - vec2(0.2, 0.25);
        seen = mix(seen, vec3(0.55, 0.33, 0.2), within(frame));
        seen = mix(seen, vec3(0.2, 0.58, 0.55), within(frame + 0.045));
        seen = mix(seen, vec3(0.97, 0.87, 0.6), smoothstep(0.1, 0.07, length(place - vec2(-0.5, 0.4))));
        vec2 pane = abs(place - WINDOW) - vec2(0.42, 0.5);
        vec3 garden = mix(vec3(0.5, 0.74, 0.38), vec3(0.66, 0.86, 0.98), smoothstep(0.0, 0.04, place.y - 0.12 - 0.06 * sin(place.x * 6.0)));
        seen = mix(seen, vec3(1.0, 0.98, 0.94), within(pane - 0.06));
        seen = mix(seen, garden, within(pane));
        vec2 bars = abs(place - WINDOW - vec2(0.0, 0.12));
        seen = mix(seen, vec3(1.0, 0.98, 0.94), within(vec2(min(bars.x, bars.y) - 0.02, max(pane.x, pane.y))));
    }
    // A lamp hangs half-way there.
    vec2 lamp = onGlass + slope * (0.5 * FAR_WALL) - vec2(-0.06, 0.62);
    if (reach > 0.5 * FAR_WALL) {
        seen = mix(seen, vec3(0.45, 0.33, 0.27), within(vec2(abs(lamp.x) - 0.004, -lamp.y)));
        seen = mix(seen, vec3(1.0, 0.9, 0.68), within(vec2(abs(lamp.x) - 0.13 + 0.6 * lamp.y, abs(lamp.y - 0.05) - 0.06)));
    }

    vec4 cat = texture(_BaseMap, clamp(ray.xy / CAT * vec2(1.0, 0.653) + vec2(0.5, 0.673), 0.005, 0.995));
    seen = mix(seen, cat.rgb, cat.a);

    // Old glass is a little blue, blind towards its edge, and catches the lamps aslant.
    float streak = abs(fract((onGlass.x + onGlass.y * 0.6) * 2.2 + slope.x * 0.1) - 0.5);
    float edge = dot(onGlass / vec2(0.25, 0.35), onGlass / vec2(0.25, 0.35));
    seen = mix(seen, vec3(0.8, 0.91, 0.97), 0.07 + 0.12 * smoothstep(0.38, 0.41, streak) + 0.25 * edge * edge);
    outColour = vec4(seen, 1.0);
}
#endif
