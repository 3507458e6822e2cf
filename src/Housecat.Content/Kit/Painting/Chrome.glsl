// Plated metal: it has no colour of its own, only that of the sky and the ground, with a dark skyline between them.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Sheen.glsl"

#ifdef FRAGMENT
void customSurface(inout Surface surface) {
    vec3 ray = mirrored(surface.normal);
    float height = ray.y + 0.05 * sin(ray.x * 4.0 + ray.z * 5.0);
    vec3 sky = mix(vec3(0.97, 0.98, 1.0), vec3(0.42, 0.56, 0.72), softStep(0.1, 0.85, height));
    vec3 ground = mix(vec3(0.2, 0.22, 0.3), vec3(0.74, 0.69, 0.66), softStep(0.05, 0.75, -height));
#ifdef WARM
    // Brass has a colour of its own, and mirrors the house rather than the sky.
    sky = mix(vec3(1.16, 1.14, 1.08), vec3(0.82, 0.79, 0.76), softStep(0.1, 0.85, height));
    ground = mix(vec3(0.6, 0.52, 0.46), vec3(0.98, 0.93, 0.86), softStep(0.05, 0.75, -height));
#endif
    vec3 picture = mix(ground, sky, softStep(-0.03, 0.05, height));
    // A narrow edge that mirrors all of it within a pixel would glitter.
    surface.colour.rgb *= mix(picture, mix(ground, sky, 0.5) * 0.5 + 0.35, smoothstep(0.15, 0.5, fwidth(ray.y)));
}
#endif
