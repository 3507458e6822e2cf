// The slingshot's dashed line of flight, drawn as far as what it would hit.
#include "Common.glsl"
#include "Transparent.glsl"

uniform float _AlphaMultiplier;
uniform float _ClipOnUv = 1.0;

const float DASHES = 70.0;

VARYING vec4 colour;
VARYING float along;

#ifdef VERTEX
void main() {
    colour = vertexColour();
    along = inUv0.x;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() {
    if (along > _ClipOnUv || fract(along * DASHES) > 0.6) discard;
    outColour = vec4(colour.rgb, colour.a * _AlphaMultiplier);
}
#endif
