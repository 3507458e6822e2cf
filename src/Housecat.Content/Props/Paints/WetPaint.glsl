// The surface of the paint in a bucket, rippling from the last two slaps.
#define CUSTOM_VERTEX
#include "Toon.glsl"

uniform float _WaterSoftBodyTime;
uniform vec4 _HitPosition;
uniform float _SlapPower;
uniform float _HitTime;
uniform float _SoftBodyHitRadius;
uniform vec4 _HitPosition1;
uniform float _SlapPower1;
uniform float _HitTime1;
uniform float _SoftBodyHitRadius1;

#ifdef VERTEX
float ripple(vec3 place, vec3 centre, float power, float since, float radius) {
    float away = distance(place, centre) / max(radius, 0.001);
    float age = max(_WaterSoftBodyTime - since, 0.0);
    return 0.2 * power * cos(away * 4.0 - age * 16.0) * exp(-away - age * 3.0);
}

float rise(vec3 position) {
    vec3 place = toWorld(position);
    return ripple(place, _HitPosition.xyz, _SlapPower, _HitTime, _SoftBodyHitRadius)
        + ripple(place, _HitPosition1.xyz, _SlapPower1, _HitTime1, _SoftBodyHitRadius1);
}

void customVertex(inout vec3 position, inout vec3 normal) {
    const float Step = 0.005;
    float height = rise(position);
    normal = normalize(vec3(height - rise(position + vec3(Step, 0.0, 0.0)), Step, height - rise(position + vec3(0.0, 0.0, Step))));
    position.y += height;
}
#endif
