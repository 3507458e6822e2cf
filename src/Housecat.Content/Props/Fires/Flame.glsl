// A tongue of flame that stands on y = 0 and licks upwards: thick in the middle, thin at its edge, torn towards its tip.
// The mesh is a closed shape whose red is how far up the tongue a vertex is, and whose green sets the tongue's pace.
#include "Common.glsl"
#include "Transparent.glsl"
#pragma default _Cull Back

uniform float _Progress = 1.0; // how strongly it burns
uniform float _Height = 1.0; // metres

VARYING vec3 toEye; // in heights of the flame
VARYING vec3 worldNormal;
VARYING vec3 heat; // where in the flame, in heights of it, with what rises running through
VARYING float along; // up the tongue

#ifdef VERTEX
void main() {
    float up = inColour.r;
    float phase = time * 7.0 + inColour.g * 40.0;
    vec3 position = inPosition;
    vec2 sway = vec2(sin(phase - up * 5.0), cos(phase * 0.8 - up * 4.0));
    position.xz += 0.12 * _Height * up * up * sway;
    position.y *= (0.3 + 0.7 * _Progress) * (1.0 + 0.1 * sin(phase * 1.3));

    vec3 world = toWorld(position);
    toEye = (cameraPosition - world) / _Height;
    worldNormal = normalToWorld(inNormal);
    heat = inPosition / _Height * vec3(22.0, 8.0, 22.0) - vec3(0.0, time * 9.0 + inColour.g * 20.0, 0.0);
    along = up;
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() {
    float away = dot(toEye, toEye);
    float thickness = abs(dot(worldNormal, toEye)) * inversesqrt(dot(worldNormal, worldNormal) * away);
    vec3 curl = sin(heat.yzx * vec3(1.0, 0.6, 0.8) + heat.zxy * 0.5);
    float ripple = sin(heat.x + curl.x * 1.4) * sin(heat.z * 0.9 + heat.y * 0.4 + curl.y * 1.5) + 0.4 * curl.z;

    // Right before the eye only wisps are left, or it would fill the view.
    float near = clamp(1.25 - away * 3.5, 0.0, 1.0);
    float torn = 0.15 + 0.3 * along + 0.45 * near;
    float density = thickness * (1.2 - 0.5 * along) + ripple * torn - 0.35 * along - 0.75 * near;
    // A weak fire is low and ragged: a whole one pressed flat would look like paper.
    density -= 1.7 * (1.0 - _Progress);

    // Licks within it, which run up faster than the whole: hot ones, and cooler ones between them.
    vec2 lick = heat.xz * 2.1 + vec2(curl.y, curl.x) * 1.6;
    float hot = density + 0.34 * sin(lick.x + heat.y * 0.7) * sin(lick.y - heat.y * 0.5) - 0.12;

    vec3 colour = mix(vec3(0.93, 0.27, 0.1), vec3(1.0, 0.55, 0.12), clamp(hot * 3.5 - 0.1, 0.0, 1.0));
    colour = mix(colour, vec3(1.0, 0.8, 0.26), clamp(hot * 3.4 - 1.2, 0.0, 1.0));
    colour = mix(colour, vec3(1.0, 0.95, 0.66), clamp(hot * 3.4 - 2.4, 0.0, 1.0));
    // It rises out of the embers, and doesn't stand on them like an egg.
    float foot = smoothstep(0.02, 0.4, along + 0.07 * ripple);
    outColour = vec4(colour, clamp(density * 4.0 - 0.1, 0.0, 0.95) * foot);
}
#endif
