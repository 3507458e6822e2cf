// A photo behind a veil of _BaseColor, which thins as it develops.
#include "Common.glsl"

uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 0.0);
uniform sampler2D _BaseMap;

VARYING vec2 uv;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(mix(texture(_BaseMap, uv).rgb, _BaseColor.rgb, _BaseColor.a), 1.0); }
#endif
