// Skin and clothes, which show the scratches in their mask and are blackened by a shock.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform sampler2D _Mask1;
uniform vec4 _TopColor = vec4(1.0);

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
#ifdef HAS_Mask1
    const vec3 Scratch = vec3(0.6, 0.1, 0.14);
    surface.colour.rgb = mix(surface.colour.rgb, Scratch, smoothstep(0.1, 0.5, texture(_Mask1, uv).a));
#endif
    surface.colour.rgb *= _TopColor.rgb;
}
#endif
