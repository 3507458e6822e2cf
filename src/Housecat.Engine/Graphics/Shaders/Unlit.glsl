#include "Common.glsl"

uniform vec4 _BaseColor = vec4(1.0);
uniform sampler2D _BaseMap;
uniform vec4 _BaseMap_ST;
uniform float _Cutoff = 0.5;

VARYING vec4 colour;
VARYING vec2 uv;

#ifdef VERTEX
void main() {
    colour = vertexColour() * _BaseColor;
    uv = tile(inUv0.xy, _BaseMap_ST);
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    outColour = colour;
#ifdef HAS_BaseMap
    outColour *= texture(_BaseMap, uv);
#endif
#ifdef _ALPHATEST_ON
    if (outColour.a < _Cutoff) discard;
#endif
}
#endif
