// One step of a pond's ripples.
#include "Blit.glsl"
#include "RippleState.glsl"

const int STIRRERS = 5;
const float SPREAD = 0.4;
const float DAMPING = 0.988;

uniform sampler2D _PreviousMap;
uniform vec4 _Data[5]; // place, radius, and 1 while it moves
uniform float _Widest = 0.05; // the largest radius

#ifdef FRAGMENT
void main() {
    ivec2 texel = ivec2(gl_FragCoord.xy);
    vec2 here = heightsAt(_PreviousMap, texel);
    float around = heightsAt(_PreviousMap, texel + ivec2(1, 0)).x + heightsAt(_PreviousMap, texel - ivec2(1, 0)).x
        + heightsAt(_PreviousMap, texel + ivec2(0, 1)).x + heightsAt(_PreviousMap, texel - ivec2(0, 1)).x;
    float height = (2.0 * here.x - here.y + (around - 4.0 * here.x) * SPREAD) * DAMPING;

    for (int i = 0; i < STIRRERS; i++) {
        float radius = clamp(_Data[i].z, 1e-5, _Widest);
        float within = 1.0 - smoothstep(radius * 0.4, radius, distance(uv, _Data[i].xy));
        height = mix(height, 0.5 * sin(time * 27.0), within * _Data[i].w * 0.5);
    }
    outColour = vec4(packHeight(height), packHeight(here.x));
}
#endif
