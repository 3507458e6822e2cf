// Wrapping paper on corrugated card, whose flutes show where it is torn. What is torn has a hint of opacity less.
#define CUSTOM_SURFACE
#include "Toon.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    if (colour.a > 0.99) return;
    const float FLUTES = 150.0; // to a metre
    vec3 facing = abs(cross(dFdx(localPosition), dFdy(localPosition)));
    float at = (facing.x > max(facing.y, facing.z) ? localPosition.z : localPosition.x) * FLUTES;
    float flute = 0.5 + 0.5 * cos(6.2832 * at);
    flute = mix(flute, 0.5, clamp(1.6 * fwidth(at), 0.0, 1.0));
    vec2 fibre = fract(sin(floor(localPosition.xz * 700.0 + localPosition.y * 300.0) * vec2(12.99, 78.23)) * 437.5);
    surface.colour = vec4(colour.rgb * (0.8 + 0.26 * flute + 0.06 * step(0.93, fibre.x * fibre.y * 1.3)), 1.0);
}
#endif
