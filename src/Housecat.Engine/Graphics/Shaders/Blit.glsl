// The vertex stage of a shader for CommandBuffer.Blit: uv covers the target, and the source is _BaseMap.
#include "Common.glsl"

#pragma default _ZTest Always
#pragma default _ZWrite 0
#pragma default _Cull Off

uniform sampler2D _BaseMap;

VARYING vec2 uv;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    gl_Position = textureSpace(uv);
}
#endif
