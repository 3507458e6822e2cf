#include "Common.glsl"
#include "InFront.glsl"
#pragma stencil_reference _StencilReference
#pragma default _Cull Off
#pragma default _ColorMask 0
#pragma default _ZWrite 0
#pragma default _ZOffset -1

#ifdef VERTEX
void main() { gl_Position = toClip(inFront(toWorld(inPosition))); }
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(0.0); }
#endif
