// Paint under a picture of damage, which fades as the damage is mended.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform sampler2D _Scuffs;
uniform float _AlphaMultiplier = 1.0;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec4 scuffs = texture(_Scuffs, uv);
    surface.colour.rgb = mix(surface.colour.rgb, scuffs.rgb, scuffs.a * clamp(_AlphaMultiplier, 0.0, 1.0));
}
#endif
