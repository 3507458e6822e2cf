// Bristles that take on paint, and vanish below the surface of the bucket that they are in.
#define CUSTOM_SURFACE
#include "Toon.glsl"

uniform vec4 _BrushColor = vec4(1.0);
uniform float _BrushOpacity;
uniform float _BucketClip;
uniform vec4 _ClipCenter;
uniform vec4 _TopPanel;
uniform float _ClipDistance;

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    if (_BucketClip > 0.5 && worldPosition.y < _TopPanel.y && distance(worldPosition.xz, _ClipCenter.xz) < _ClipDistance) discard;
    float hairs = sin(localPosition.x * 900.0);
    float wet = _BrushOpacity * smoothstep(0.012, 0.018, localPosition.z + hairs * 0.003);
    surface.colour.rgb = mix(surface.colour.rgb, _BrushColor.rgb, wet) * (0.95 + 0.05 * hairs);
}
#endif
