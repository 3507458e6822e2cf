// A soft darkness that leaves the ground its hue. Pale things lose less to it than dark ones: to an even share of their
// light, a white table would look dirty round a cup.
#include "Common.glsl"
#pragma default _BlendOp ReverseSubtract
#pragma default _SrcBlend OneMinusDestinationColour
#pragma default _DstBlend SourceAlpha
#pragma default _AlphaSrcBlend Zero
#pragma default _AlphaDstBlend One
#pragma default _ZWrite 0

const float FROM_ALL = 0.7;
const float FROM_BLACK = 0.17;

uniform sampler2D _BaseMap;

VARYING vec2 uv;
VARYING float strength;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    strength = vertexColour().a;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    float shade = texture(_BaseMap, uv).a * strength;
    outColour = vec4(vec3(FROM_BLACK * shade), 1.0 - FROM_ALL * shade);
}
#endif
