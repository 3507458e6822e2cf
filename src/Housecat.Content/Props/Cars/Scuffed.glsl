// Paint under a picture of damage, which fades as the damage is mended, and whatever the cat has painted over both.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Sheen.glsl"

#pragma default _OverlayMap transparent
uniform sampler2D _OverlayMap;
uniform sampler2D _Scuffs;
uniform float _UvSpan = 1.0;
uniform float _AlphaMultiplier = 1.0;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec4 scuffs = texture(_Scuffs, uv / _UvSpan);
    surface.colour.rgb = mix(surface.colour.rgb, scuffs.rgb, scuffs.a * clamp(_AlphaMultiplier, 0.0, 1.0));

    // The overlay starts as clear white, which has to be taken out of a soft edge.
    vec4 coat = texture(_OverlayMap, uv);
    vec3 paint = clamp((coat.rgb - (1.0 - coat.a)) / max(coat.a, 0.01), 0.0, 1.0);
    surface.colour.rgb = mix(surface.colour.rgb, paint, smoothstep(0.15, 0.6, coat.a));
    surface.colour.rgb += sheen(surface.normal) * 0.8;
}
#endif
