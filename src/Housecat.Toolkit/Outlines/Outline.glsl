#include "Common.glsl"
#include "HighlightFade.glsl"
#include "InFront.glsl"
#pragma stencil_reference _StencilReference
#pragma default _Cull Off

uniform vec4 _OutlineColor = vec4(1.0);
uniform float _OutlineWidth = 1.0;

#ifdef VERTEX
const float unitWidth = 3.0 / 720.0; // of the picture's height
const float probe = 0.001; // metres

// Pushes each vertex across the picture along its smoothed normal, so the line is as wide on every side.
void main() {
    vec3 world = toWorld(inPosition);
    vec4 clip = toClip(world);
    vec4 beside = toClip(world + mat3(modelMatrix()) * inUv0.xyz * probe);
    vec2 outward = (beside.xy * clip.w - clip.xy * beside.w) * targetSize.xy;
    float pixels = _OutlineWidth * unitWidth * targetSize.y;
#ifdef USE_DISTANCE_CORRECTION
    pixels *= clip.w;
#endif
    clip.xy += outward / max(length(outward), 1e-9) * pixels * 2.0 * targetSize.zw;
    // One that fades out may have just gone behind a shelf.
    vec4 nearer = toClip(mix(world, inFront(world, headroom), _ActivateState));
    gl_Position = vec4(clip.xy, nearer.z / nearer.w * clip.w, clip.w);
}
#endif

#ifdef FRAGMENT
void main() { outColour = faded(_OutlineColor); }
#endif
