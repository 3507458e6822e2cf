#include "Common.glsl"
#include "InFront.glsl"
#pragma stencil_reference _StencilReference
#pragma default _Cull Off
#pragma default _ColorMask 0
#pragma default _ZWrite 0
#pragma default _ZOffset -1

#ifdef VERTEX
// Farther than the line, or the mask would end a pixel before it where something hides the thing: a dotted line across both.
void main() { gl_Position = toClip(inFront(toWorld(inPosition), headroom * 1.5)); }
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(0.0); }
#endif
