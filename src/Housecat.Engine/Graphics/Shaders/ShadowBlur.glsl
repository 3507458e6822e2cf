// One direction of a bell-shaped blur. Samples fall between texels, so three of them weigh five.
#include "Blit.glsl"

uniform vec2 _Step;

#ifdef FRAGMENT
void main() {
    outColour = textureLod(_BaseMap, uv, 0.0) * 0.3
        + (textureLod(_BaseMap, uv - _Step * 1.33, 0.0) + textureLod(_BaseMap, uv + _Step * 1.33, 0.0)) * 0.35;
}
#endif
