// Drawn on a box round the camera, behind everything else.
#include "Lighting.glsl"

#pragma default _ZWrite 0
#pragma default _Cull Off

uniform vec4 _ZenithColour = vec4(0.33, 0.62, 0.93, 1.0);
uniform vec4 _HorizonColour = vec4(0.83, 0.92, 0.97, 1.0);
uniform vec4 _GroundColour = vec4(0.66, 0.78, 0.66, 1.0);
uniform vec4 _CloudColour = vec4(1.0, 0.99, 0.96, 0.95);
uniform float _CloudCover = 0.35;

VARYING vec3 direction;

#ifdef VERTEX
void main() {
    direction = inPosition;
    gl_Position = (worldToClip * vec4(inPosition, 0.0)).xyww;
}
#endif

#ifdef FRAGMENT
float hash(vec2 cell) {
    vec3 p = fract(cell.xyx * 0.1031);
    p += dot(p, p.yzx + 33.33);
    return fract((p.x + p.y) * p.z);
}

float noise(vec2 point) {
    vec2 cell = floor(point);
    vec2 t = smoothstep(0.0, 1.0, point - cell);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), t.x), mix(hash(cell + vec2(0, 1)), hash(cell + 1.0), t.x), t.y);
}

void main() {
    vec3 ray = normalize(direction);
    float lowness = 1.0 - max(ray.y, 0.0);
    vec3 sky = mix(_ZenithColour.rgb, _HorizonColour.rgb, lowness * lowness * lowness);

    float sun = dot(ray, toLight);
    sky += vec3(1.0, 0.9, 0.6) * (smoothstep(0.9975, 0.9985, sun) + 0.25 * smoothstep(0.96, 1.02, sun));

    vec2 overhead = ray.xz / (max(ray.y, 0.0) + 0.55) * 4.5 + vec2(time * 0.012 + 40.0, 17.0);
    float density = noise(overhead) * 0.8 + noise(mat2(0.8, 0.6, -0.6, 0.8) * overhead * 3.3) * 0.2 - (0.85 - _CloudCover * 0.6);
    vec3 cloud = _CloudColour.rgb * mix(vec3(1.0), vec3(0.88, 0.92, 0.99), smoothstep(0.02, 0.4, density));
    sky = mix(sky, cloud, smoothstep(0.0, 0.03, density) * smoothstep(0.03, 0.2, ray.y) * _CloudColour.a);

    outColour = vec4(mix(sky, _GroundColour.rgb, smoothstep(0.0, 0.08, -ray.y)), 1.0);
}
#endif
