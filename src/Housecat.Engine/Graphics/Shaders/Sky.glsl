// Drawn on a drum round the camera (SkyDrum), behind everything else.
#include "Lighting.glsl"

#pragma default _ZWrite 0
#pragma default _Cull Off

OPTIONAL uniform vec4 _ZenithColour = vec4(0.33, 0.62, 0.93, 1.0);
OPTIONAL uniform vec4 _HorizonColour = vec4(0.83, 0.92, 0.97, 1.0);
OPTIONAL uniform vec4 _GroundColour = vec4(0.66, 0.78, 0.66, 1.0);

// What stands in the sky all round, from the horizon up to a slope of pi / 2. It has no alpha: red is how much of the sky
// is covered, and green how much of that is lit.
#pragma default _Clouds black
uniform sampler2D _Clouds;
OPTIONAL uniform vec4 _CloudColour = vec4(1.0, 0.99, 0.96, 1.0);
OPTIONAL uniform vec4 _CloudShade = vec4(0.74, 0.83, 0.96, 1.0);

VARYING vec3 direction;
VARYING vec2 place; // in the picture of the clouds

#ifdef VERTEX
void main() {
    direction = inPosition;
    place = inUv0.xy + vec2(time * 0.0003, 0.0);
    gl_Position = (worldToClip * vec4(inPosition, 0.0)).xyww;
}
#endif

#ifdef FRAGMENT
void main() {
    vec3 ray = normalize(direction);
    float lowness = 1.0 - max(ray.y, 0.0);
    vec3 sky = mix(_ZenithColour.rgb, _HorizonColour.rgb, lowness * lowness * lowness);

    float sun = dot(ray, toLight);
    sky += vec3(1.0, 0.9, 0.6) * (softStep(0.9975, 0.9985, sun) + 0.25 * softStep(0.96, 1.02, sun));

    vec2 cloud = textureLod(_Clouds, place, 0.0).rg;
    sky = mix(sky, _CloudShade.rgb, cloud.r) + (_CloudColour.rgb - _CloudShade.rgb) * cloud.g;

    outColour = vec4(mix(sky, _GroundColour.rgb, softStep(0.0, 0.08, -ray.y)), 1.0);
}
#endif
