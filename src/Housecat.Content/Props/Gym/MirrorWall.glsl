// A mirror in the gym. It shows a painted far wall and ring as they lie behind whoever looks, and bare walls beside them.
#include "ThroughPane.glsl"

uniform sampler2D _BaseMap;
uniform vec4 _Size; // metres

// The room, in metres to the right of the mirror's middle, above it and before it.
const vec2 LEFT_RIGHT = vec2(-5.8, 2.2);
const vec2 FLOOR_CEILING = vec2(-1.35, 2.25);
const float FAR_WALL = 9.5;
const float RING = 2.7;

const float SHARE_PER_METRE = 0.125;

VARYING vec3 ray; // right, up and into the mirror
VARYING vec2 onGlass; // metres from its middle

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    ray = sightThrough(world, -normalToWorld(inNormal));
    onGlass = (inUv0.xy - 0.5) * _Size.xy;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
// The far wall is painted on the upper half of the picture, and the ring on the lower.
vec4 painted(vec2 place, float lower) {
    vec2 uv = vec2(place.x - LEFT_RIGHT.x, place.y - FLOOR_CEILING.x) * SHARE_PER_METRE;
    return texture(_BaseMap, vec2(uv.x, 0.55 + uv.y - lower));
}

// Beside them is the bare end of the far wall, over and over.
vec3 sideWall(float reach, float height) {
    const float BARE = 1.92;
    return textureLod(_BaseMap, vec2(mod(reach, BARE), height) * SHARE_PER_METRE + vec2(0.0, 0.55), 1.0).rgb * 0.95;
}

void main() {
    vec3 way = ray / max(ray.z, 1e-4);
    float toSide = ((way.x > 0.0 ? LEFT_RIGHT.y : LEFT_RIGHT.x) - onGlass.x) / (abs(way.x) < 1e-4 ? 1e-4 : way.x);
    float toLevel = ((way.y > 0.0 ? FLOOR_CEILING.y : FLOOR_CEILING.x) - onGlass.y) / (abs(way.y) < 1e-4 ? 1e-4 : way.y);
    float reach = min(FAR_WALL, min(toSide, toLevel));
    vec2 place = onGlass + way.xy * reach;

    vec3 seen = painted(place, 0.0).rgb;
    if (toLevel == reach) {
        float gap = smoothstep(0.94, 1.0, fract(reach * 6.25)) * clamp(1.0 - reach * 0.12, 0.0, 1.0);
        seen = way.y > 0.0 ? vec3(0.66, 0.78, 0.86) : vec3(0.9, 0.75, 0.52) * (1.0 - 0.25 * gap);
    } else if (toSide == reach) {
        seen = sideWall(reach, place.y - FLOOR_CEILING.x);
    }
    vec4 ring = painted(onGlass + way.xy * RING, 0.5);
    seen = mix(seen, ring.rgb, smoothstep(0.3, 0.7, ring.a) * step(RING, reach));

    // Old glass is a little blue, and catches the lamps aslant.
    float streak = abs(fract((onGlass.x + onGlass.y * 0.6) * 0.8 + way.x * 0.15) - 0.5);
    seen = mix(seen, vec3(0.8, 0.92, 0.98), 0.16 + 0.14 * smoothstep(0.4, 0.42, streak));
    outColour = vec4(seen, 1.0);
}
#endif
