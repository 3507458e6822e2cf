// A television picture that opens from a bright line as it warms up.
#include "Common.glsl"

uniform sampler2D _BaseMap;
uniform float _EnablingPower;

VARYING vec2 uv;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    float power = clamp(_EnablingPower * 2.0, 0.0, 1.0);
    vec3 glass = mix(vec3(0.17, 0.2, 0.24), vec3(0.29, 0.34, 0.39), uv.y);
    vec3 picture = mix(vec3(1.0), texture(_BaseMap, uv).rgb, power);
    outColour = vec4(abs(uv.y - 0.5) * 2.0 < power ? picture : glass, 1.0);
}
#endif
