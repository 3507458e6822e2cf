// A picture tube: the picture opens from a bright line as it powers up, and has scan lines when the cat is near.
#include "Common.glsl"

uniform sampler2D _BaseMap;
uniform float _EnablingPower = 0.0;
uniform float _DistanceToCat = 1.0; // 1 is near

const vec3 DEAD_GLASS = vec3(0.17, 0.19, 0.25);
const float LINES = 60.0;

VARYING vec2 uv;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    vec3 colour = DEAD_GLASS;
#ifdef _SCREEN_ENABLED
    float y = (uv.y - 0.5) / max(_EnablingPower, 1e-4) + 0.5;
    vec3 picture = mix(vec3(1.0), texture(_BaseMap, vec2(uv.x, y)).rgb, _EnablingPower);
#ifdef _USE_SCREEN_EFFECT
    float lines = 0.05 * sin(uv.y * LINES * 6.283) + 0.04 * sin((uv.y + time * 0.3) * 6.283);
    picture *= 1.0 + lines * _DistanceToCat;
#endif
    if (y >= 0.0 && y <= 1.0) colour = picture;
#endif
    outColour = vec4(colour, OPACITY_OF_PRINT);
}
#endif
