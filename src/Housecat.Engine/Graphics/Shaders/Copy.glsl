#include "Blit.glsl"

#ifdef FRAGMENT
void main() { outColour = textureLod(_BaseMap, uv, 0.0); }
#endif
