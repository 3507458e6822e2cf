// Moves what ShadowCaster.glsl wrote: across by part of the picture, and nearer to the light.
#include "Blit.glsl"

uniform vec3 _Offset;

#ifdef FRAGMENT
void main() {
    vec2 source = uv + _Offset.xy;
    vec2 caster = textureLod(_BaseMap, source, 0.0).rg;
    bool isKept = source == clamp(source, 0.0, 1.0) && caster.r > 0.5;
    outColour = isKept ? vec4(1.0, caster.g - _Offset.z, 0.0, 1.0) : vec4(0.0);
}
#endif
