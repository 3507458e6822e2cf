// The body of a liquid, cut off at a level surface. What is seen of its inside is shaded as that surface.
// The level comes from a container (_Level), from a drink (DRINK) or from a mug's fill (MUG).
#define CUSTOM_SURFACE
#include "Toon.glsl"
#pragma default _Cull Off

uniform vec4 _Color = vec4(1.0);
uniform float _Level; // metres above the object's origin

uniform vec4 _FillAmount; // the surface is half a metre above this point, which is relative to the origin
uniform float _WobbleX;
uniform float _WobbleZ;

uniform float _Progress;
uniform float _Waves;
uniform vec4 _Size; // the radius and height of the cylinder that stands on the origin

const float FROTH = 0.003; // metres

#ifdef FRAGMENT
float surfaceHeight(vec3 offset) {
#if defined(DRINK)
    return _FillAmount.y + 0.5 + dot(offset.xz, clamp(vec2(_WobbleX, _WobbleZ), -0.5, 0.5));
#elif defined(MUG)
    vec3 axis = objectToWorld[1].xyz;
    float span = abs(axis.y) * _Size.y + length(axis.xz) * 2.0 * _Size.x;
    float wave = sin(offset.x * 70.0 + time * 11.0) + sin(offset.z * 55.0 - time * 8.0);
    return _Progress < 0.002 ? -1.0 : axis.y * _Size.y * 0.5 + (_Progress - 0.5) * span + wave * _Waves * 0.02;
#else
    return _Level;
#endif
}

void customSurface(inout Surface surface) {
    vec3 offset = worldPosition - objectToWorld[3].xyz;
    float depth = surfaceHeight(offset) - offset.y;
    if (depth < 0.0) discard;

    surface.colour = vec4(_Color.rgb, 1.0);
    surface.emission = _Color.rgb * 0.12;
    if (!gl_FrontFacing) surface.normal = vec3(0.0, 1.0, 0.0);
    surface.colour.rgb = mix(surface.colour.rgb, vec3(1.0), depth < FROTH ? 0.5 : gl_FrontFacing ? 0.0 : 0.22);
}
#endif
