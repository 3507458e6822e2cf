// A particle is four vertices at its centre, which this spreads into a sprite that faces the camera.
// Its outline is computed, so that effects need no textures; ParticleLook numbers the outlines.
#include "Common.glsl"
#include "Transparent.glsl"

uniform vec4 _BaseColor = vec4(1.0);
uniform sampler2D _BaseMap;
uniform float _Look = 0.0;
uniform vec4 _SphereClipping = vec4(0.0); // centre and radius of a ball outside which nothing shows; radius 0 is none

VARYING vec4 colour;
VARYING vec3 world;
VARYING vec2 spot; // -1..1 across the sprite

#ifdef VERTEX
// inNormal: the streak, from tail to head. inUv0: corner, size, rotation in radians.
void main() {
    spot = inUv0.xy;
    vec3 centre = toWorld(inPosition);
    vec3 viewRight = transpose(worldToView)[0].xyz;
    vec3 viewUp = transpose(worldToView)[1].xyz;

    vec2 streak = vec2(dot(inNormal, viewRight), dot(inNormal, viewUp));
    float stretch = length(streak);
    vec2 up = stretch > 1e-5 ? streak / stretch : vec2(sin(inUv0.w), cos(inUv0.w));
    vec2 offset = 0.5 * (vec2(up.y, -up.x) * spot.x * inUv0.z + up * spot.y * (inUv0.z + stretch));

    // What drifts through the camera fades, instead of popping or hiding everything.
    float ahead = (worldToView * vec4(centre, 1.0)).z - cameraRange.x;
    colour = inColour * _BaseColor;
    colour.a *= clamp(ahead / max(inUv0.z * 0.5, 0.2), 0.0, 1.0);
    world = centre + viewRight * offset.x + viewUp * offset.y;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
float within(float reach) { return clamp((1.0 - reach) / max(fwidth(reach), 1e-4), 0.0, 1.0); }

// 1 in the middle of a ball of that radius. Several melt into one another.
float billow(float x, float y, float size) {
    vec2 way = spot - vec2(x, y);
    float depth = max(1.0 - dot(way, way) / (size * size), 0.0);
    return depth * depth;
}

// Brightness and coverage.
vec2 outline(int look) {
    float radius = length(spot);
    float glint = 1.0 - smoothstep(0.15, 0.3, length(spot - vec2(-0.3, 0.35)));
    switch (look) {
    case 0: // glow
        return vec2(1.0, 1.0 - smoothstep(0.0, 1.0, radius));
    case 1: // puff
        // Close together and of many sizes, or it would be a star or a polygon.
        float cloud = billow(0.04, -0.06, 0.84) + billow(-0.3, 0.26, 0.6) + billow(0.34, 0.3, 0.52);
        cloud += billow(-0.34, -0.32, 0.5) + billow(0.28, -0.42, 0.46) + billow(0.02, 0.5, 0.44);
        return vec2(0.95 + 0.12 * spot.y + 0.05 * cloud, smoothstep(0.0, 1.2, cloud));
    case 2: // drop
        return vec2(1.0 + 0.5 * glint, within(radius));
    case 3: // bubble
        return vec2(1.0, within(radius) * max(0.15 + 0.85 * smoothstep(0.7, 0.95, radius), glint));
    case 4: // star
        vec2 arms = pow(abs(spot), vec2(0.6));
        return vec2(1.0, within(arms.x + arms.y));
    case 5: // chip
        return vec2(spot.x + spot.y > 0.0 ? 1.0 : 0.85, within(max(abs(spot.x * 1.5 + spot.y * 0.4), abs(spot.y))));
    case 6: // flame
        float along = spot.y * 0.5 + 0.5;
        float across = abs(spot.x) / max(1.75 * sqrt(along) * pow(1.0 - along, 0.85), 1e-3);
        return vec2(1.0 + 0.7 * (1.0 - smoothstep(0.25, 0.75, across + along * 0.5)), 1.0 - smoothstep(0.7, 1.0, across));
    default:
        return vec2(1.0);
    }
}

void main() {
    outColour = colour * outline(int(_Look + 0.5)).xxxy;
    if (_SphereClipping.w > 0.0)
        outColour.a *= 1.0 - smoothstep(0.85, 1.0, distance(world, _SphereClipping.xyz) / _SphereClipping.w);
#ifdef HAS_BaseMap
    outColour *= texture(_BaseMap, spot * 0.5 + 0.5);
#endif
}
#endif
