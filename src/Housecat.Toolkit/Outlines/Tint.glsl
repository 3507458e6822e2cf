#include "Common.glsl"
#include "HighlightFade.glsl"
#pragma stencil_reference _StencilReference
#pragma default _ZOffset -1

uniform vec4 _TintColor = vec4(1.0, 1.0, 1.0, 0.5);

#ifdef VERTEX
void main() { gl_Position = toClip(toWorld(inPosition)); }
#endif

#ifdef FRAGMENT
void main() { outColour = faded(_TintColor); }
#endif
