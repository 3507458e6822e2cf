// Drawn on a box round the camera, behind everything else.
#include "Lighting.glsl"

#pragma default _ZWrite 0
#pragma default _Cull Off

uniform vec4 _ZenithColour = vec4(0.33, 0.62, 0.93, 1.0);
uniform vec4 _HorizonColour = vec4(0.83, 0.92, 0.97, 1.0);
uniform vec4 _GroundColour = vec4(0.66, 0.78, 0.66, 1.0);

// What stands in the sky all round, from the horizon up to a slope of pi / 2. It has no alpha: red is how much of the sky
// is covered, and green how much of that is lit.
#pragma default _Clouds black
uniform sampler2D _Clouds;
uniform vec4 _CloudColour = vec4(1.0, 0.99, 0.96, 1.0);
uniform vec4 _CloudShade = vec4(0.74, 0.83, 0.96, 1.0);

VARYING vec3 direction;

#ifdef VERTEX
void main() {
    direction = inPosition;
    gl_Position = (worldToClip * vec4(inPosition, 0.0)).xyww;
}
#endif

#ifdef FRAGMENT
// The share of a whole turn, to a thousandth.
float turnOf(vec2 way) {
    vec2 size = abs(way);
    float ratio = min(size.x, size.y) / max(size.x, size.y);
    float turn = ratio * (0.15476 - 0.03055 * ratio * ratio);
    turn = size.x > size.y ? 0.25 - turn : turn;
    turn = way.y < 0.0 ? 0.5 - turn : turn;
    return way.x < 0.0 ? -turn : turn;
}

void main() {
    vec3 ray = normalize(direction);
    float lowness = 1.0 - max(ray.y, 0.0);
    vec3 sky = mix(_ZenithColour.rgb, _HorizonColour.rgb, lowness * lowness * lowness);

    float sun = dot(ray, toLight);
    sky += vec3(1.0, 0.9, 0.6) * (softStep(0.9975, 0.9985, sun) + 0.25 * softStep(0.96, 1.02, sun));

    float slope = ray.y * inversesqrt(dot(ray.xz, ray.xz));
    vec2 place = vec2(turnOf(ray.xz) + time * 0.0003, clamp(slope * 0.63662, 0.002, 0.998));
    vec2 cloud = textureLod(_Clouds, place, 0.0).rg;
    sky = sky * (1.0 - cloud.r) + _CloudShade.rgb * (cloud.r - cloud.g) + _CloudColour.rgb * cloud.g;

    outColour = vec4(mix(sky, _GroundColour.rgb, softStep(0.0, 0.08, -ray.y)), 1.0);
}
#endif
