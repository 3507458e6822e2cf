// Tongues of gas round a burner: blue, with a pale cone at the foot. Each is a card that turns to the eye about the way
// it burns. The mesh's red is the side of the card a corner is on, its green how far up it is, and its blue the card's
// place in the ring. The lower the gas, the smaller the object's scale, and that leaves the ring as wide as it is.
#include "Common.glsl"
#include "Transparent.glsl"

const float RING = 0.045; // metres
const float HALF_WIDTH = 0.27; // of the object's scale
const float FULL_TURN = 6.2831853;

VARYING vec2 place; // half widths from the middle, and up from 0 to 1
VARYING float bend;

#ifdef VERTEX
void main() {
    float turn = inColour.b * FULL_TURN;
    float pace = turn * 7.0;
    vec3 outwards = vec3(sin(turn), 0.0, cos(turn));
    vec3 aside = vec3(outwards.z, 0.0, -outwards.x);
    float gust = sin(time * 5.0 + turn * 2.0);
    float reach = 0.95 + 0.1 * sin(time * 15.0 + pace) + 0.07 * sin(time * 27.0 - pace);
    vec3 middle = toWorld(vec3(0.0));
    vec3 axis = toWorld((vec3(0.0, 0.75, 0.0) + outwards * (0.55 + 0.08 * gust) + aside * 0.12 * gust) * reach) - middle;
    vec3 foot = middle + normalize(toWorld(outwards) - middle) * RING;
    vec3 across = normalize(cross(axis, cameraPosition - foot)) * length(axis) * HALF_WIDTH;

    place = vec2(inColour.r * 2.0 - 1.0, inColour.g);
    bend = 0.5 * sin(time * 11.0 + pace * 1.7);
    gl_Position = toClip(foot + axis * place.y + across * place.x);
}
#endif

#ifdef FRAGMENT
// Positive within a drop of that height, whose foot is round and whose tip is drawn out.
float within(vec2 at, float height, float width) {
    float up = clamp(at.y / height, 0.0, 1.0);
    return width * 1.9 * sqrt(up) * pow(1.0 - up, 1.15) - abs(at.x);
}

void main() {
    vec2 at = vec2(place.x - bend * place.y * place.y, place.y);
    float mantle = within(at, 1.0, 0.95);
    float cone = within(at, 0.56, 0.5);
    vec3 colour = mix(vec3(0.12, 0.32, 1.0), vec3(0.44, 0.42, 1.0), place.y);
    colour = mix(colour, vec3(0.35, 0.72, 1.0), smoothstep(-0.28, 0.0, cone));
    colour = mix(colour, vec3(0.86, 0.98, 1.0), smoothstep(0.0, 0.12, cone));
    outColour = vec4(colour, smoothstep(0.0, 0.22, mantle) * mix(0.95, 0.6, place.y));
}
#endif
