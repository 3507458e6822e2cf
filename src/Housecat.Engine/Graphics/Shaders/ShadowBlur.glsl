// One direction of a bell-shaped blur, which also keeps the greatest nearness in blue.
// Samples fall between texels, so three of them weigh five.
#include "Blit.glsl"

uniform vec2 _Step;

#ifdef FRAGMENT
void main() {
    vec3 before = textureLod(_BaseMap, uv - _Step * 1.33, 0.0).rgb;
    vec3 middle = textureLod(_BaseMap, uv, 0.0).rgb;
    vec3 after = textureLod(_BaseMap, uv + _Step * 1.33, 0.0).rgb;
    vec3 greatest = max(middle, max(before, after));
    outColour = vec4(middle.rg * 0.3 + (before.rg + after.rg) * 0.35, max(greatest.g, greatest.b), 1.0);
}
#endif
