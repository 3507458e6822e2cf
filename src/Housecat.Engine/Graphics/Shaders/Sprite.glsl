#include "Unlit.glsl"
#include "Transparent.glsl"
