// A garden in layers, each at its own distance beyond the pane, so that they shift against each other as the cat moves.
// With STREET it is a street: houses for trees, and what stands along the road for the fence.
#include "ThroughPane.glsl"

uniform sampler2D _BaseMap; // the horizon
uniform sampler2D _Garden;
uniform sampler2D _Branch;

// Metres.
const float revealDepth = 0.13;
#ifdef STREET
const float fenceAway = 5.0;
const float fenceWidth = 17.5;
const float fenceTop = 1.25;
const float treesAway = 12.0;
const float treesWidth = 40.0;
const float treesTop = 5.7;
#else
const float fenceAway = 4.2;
const float fenceWidth = 7.0;
const float fenceTop = 1.0;
const float treesAway = 7.0;
const float treesWidth = 11.0;
const float treesTop = 3.15;
#endif
const float branchAway = 0.5;
const float highestFloor = 2.3;

VARYING vec2 onPane; // metres from its middle
VARYING vec2 halfSize;
VARYING vec2 slope; // of the line of sight beyond the pane, to the right and up
VARYING vec2 place; // metres along the wall, and of the pane's middle above the garden
VARYING float facing;
VARYING vec2 branchUv;
VARYING vec4 paint;

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    vec3 outwards = -normalToWorld(inNormal);
    vec3 right = vec3(outwards.z, 0.0, -outwards.x);
    vec3 sight = sightThrough(world, outwards);
    onPane = inUv0.xy;
    halfSize = abs(onPane);
    slope = sight.xy / max(sight.z, 0.001);
    float sill = world.y - onPane.y - halfSize.y;
    place = vec2(dot(world, right) - onPane.x, min(sill, highestFloor) + halfSize.y);
    facing = dot(outwards.xz, vec2(0.31, 0.23));
    // No two windows side by side have it in the same place. It sways.
    float luck = fract(place.x * 0.31 + facing);
    vec2 twig = onPane + slope * branchAway - vec2(0.0, halfSize.y + 0.12 * fract(luck * 7.0) - 0.06);
    twig.x = (luck < 0.5 ? twig.x : -twig.x) - 0.5 * fract(luck * 5.0) + 0.2;
    branchUv = vec2(twig.x / 1.7 + 0.5, (twig.y + twig.x * 0.02 * sin(time * 0.9 + place.x)) / 0.85 + 0.9);
    paint = vertexColour();
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    // A cat looks up at every window and would truly see only sky.
    vec2 sight = vec2(slope.x, min(slope.y, slope.y * 0.7));
    float height = place.y + onPane.y;

    // What is far stands in a ring round the window, or it would look squeezed from the side.
    float ahead = inversesqrt(1.0 + sight.x * sight.x);
    float aside = sight.x * ahead;
    float turn = 3.0 * aside / (2.0 + ahead);
    float climb = sight.y * ahead;
    vec3 colour = texture(_BaseMap, vec2(turn * 0.4775 + facing, clamp(climb * 1.8 + 0.12, 0.01, 0.99))).rgb;

#ifdef STREET
    // A row of houses is flat, and bent its eaves would sag.
    vec2 tree = vec2(sight.x * treesAway + onPane.x + place.x, height + sight.y * treesAway);
#else
    vec2 tree = vec2(turn * treesAway + onPane.x * ahead + place.x, height + climb * treesAway);
#endif
    tree.y = clamp(tree.y, -0.08, treesTop);
    vec4 trees = texture(_Garden, vec2(tree.x / treesWidth, 0.536 + tree.y * 0.458 / treesTop));
    colour = mix(colour, trees.rgb, trees.a);

    // The lawn is drawn as it lies before the fence: the lower, the nearer.
    float up = height + sight.y * fenceAway;
    float near = up < 0.0 ? height / (height - up) : 1.0;
    vec2 lawn = vec2(sight.x * fenceAway + onPane.x / near + place.x, up < 0.0 ? near * 0.28 : 0.28 + min(up / fenceTop, 1.0) * 0.2286);
    vec4 fence = texture(_Garden, vec2(lawn.x / fenceWidth, lawn.y));
    colour = mix(colour, fence.rgb, fence.a);

#ifndef STREET
    vec4 branch = texture(_Branch, branchUv);
    colour = mix(colour, branch.rgb, branch.a);
#endif

    // Last the outer half of the opening, which ends this far beyond the pane.
    vec2 beyond = abs(onPane + slope * revealDepth) - halfSize;
    if (max(beyond.x, beyond.y) > 0.0) {
        bool isJamb = beyond.x * abs(slope.y) > beyond.y * abs(slope.x);
        colour = paint.rgb * (isJamb ? vec3(0.9, 0.86, 0.85) : slope.y < 0.0 ? vec3(0.98) : vec3(0.82, 0.76, 0.76));
    }
    outColour = vec4(colour, 1.0);
}
#endif
