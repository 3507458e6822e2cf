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
    // From across the room a pixel covers several texels, and letters read by one of them would have holes.
    vec2 across = dFdx(uv) * 0.25;
    vec2 up = dFdy(uv) * 0.25;
    vec3 shown = texture(_BaseMap, uv + across + up).rgb + texture(_BaseMap, uv + across - up).rgb
        + texture(_BaseMap, uv - across + up).rgb + texture(_BaseMap, uv - across - up).rgb;
    vec3 picture = mix(vec3(1.0), shown * 0.25, power);
    outColour = vec4(abs(uv.y - 0.5) * 2.0 < power ? picture : glass, OPACITY_OF_PRINT);
}
#endif
