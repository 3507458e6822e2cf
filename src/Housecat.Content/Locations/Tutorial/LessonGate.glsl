// A see-through curtain of paw prints. A hole of radius _Distance opens in its middle.
#include "Common.glsl"

uniform sampler2D _BaseMap;
uniform float _Distance;

VARYING vec2 uv;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    float left = smoothstep(0.0, 2.0, length(uv - 0.5) * 20.0 + 2.0 - _Distance);
    if (left == 0.0) discard;
    vec4 print = textureLod(_BaseMap, fract(uv * vec2(4.0, 6.0)), 1.0);
    outColour = vec4(print.rgb, mix(0.5, 0.85, print.b * print.g) * left);
}
#endif
