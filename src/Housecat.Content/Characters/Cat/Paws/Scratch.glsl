// A torn line: a dark groove between pale frayed edges, tapering to both ends.
#include "Common.glsl"

#pragma default _Cull Off

VARYING vec2 uv;
VARYING vec3 place;

#ifdef VERTEX
// Lines lie on colliders, which cushions bulge out of. Sliding them towards the eye shows them without moving them.
const float Lift = 0.035;

void main() {
    uv = inUv0.xy;
    place = toWorld(inPosition);
    vec3 toEye = cameraPosition - place;
    gl_Position = toClip(place + toEye * min(Lift / length(toEye), 0.3));
}
#endif

#ifdef FRAGMENT
void main() {
    float fray = 0.85 + 0.15 * sin(dot(place, vec3(610.0, 830.0, 470.0))) * sin(dot(place, vec3(170.0, 230.0, 290.0)));
    float across = abs(uv.y * 2.0 - 1.0) / max(fray * sqrt(sin(clamp(uv.x, 0.0, 1.0) * 3.1415)), 0.01);
    vec3 colour = mix(vec3(0.2, 0.13, 0.11), vec3(0.96, 0.91, 0.8), smoothstep(0.25, 0.5, across));
    outColour = vec4(colour, 0.92 * (1.0 - smoothstep(0.75, 1.0, across)));
}
#endif
