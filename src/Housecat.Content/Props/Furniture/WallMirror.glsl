// A mirror that shows the picture which LookingGlass has drawn for it in this frame.
#include "ThroughPane.glsl"

uniform sampler2D _BaseMap;
uniform mat4 _Reflection; // from the world to that picture
uniform vec4 _Share; // of the texture that the picture fills

VARYING vec4 place;
VARYING vec3 ray; // right, up and into the mirror
VARYING vec2 onGlass; // from 0 to 1

#ifdef VERTEX
void main() {
    vec3 world = toWorld(inPosition);
    place = _Reflection * vec4(world, 1.0);
    ray = sightThrough(world, -normalToWorld(inNormal));
    onGlass = inUv0.xy;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    vec2 uv = clamp(place.xy / max(place.w, 1e-4) * 0.5 + 0.5, 0.0, 1.0) * _Share.xy;
    vec3 seen = texture(_BaseMap, uv).rgb;

    // Glass is a little blue, and catches the lamps aslant.
    float streak = abs(fract((onGlass.x * 1.6 + onGlass.y * 0.6) * 0.8 + ray.x / max(ray.z, 0.05) * 0.1) - 0.5);
    seen = mix(seen, vec3(0.8, 0.92, 0.98), 0.05 + 0.1 * smoothstep(0.4, 0.42, streak));
    outColour = vec4(seen, 1.0);
}
#endif
