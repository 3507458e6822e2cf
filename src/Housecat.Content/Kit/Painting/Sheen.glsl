// What polished things mirror: a pale sky above the horizon, and a darker ground below it. Include it after Toon.glsl.
#ifdef FRAGMENT
vec3 mirrored(vec3 normal) { return reflect(-normalize(toEye), normal); }

// Of a clear coat over paint: faint from the front, bright at a glancing view, and cut off at the horizon.
float sheen(vec3 normal) {
    vec3 ray = mirrored(normal);
    // Gently wavy: a round side squeezes all of it together, and would show every tree as a tooth.
    float skyline = ray.y - 0.12 - 0.03 * sin(ray.x * 2.6 + ray.z * 2.0);
    float edge = 1.0 - abs(dot(normal, normalize(toEye)));
    float sky = softStep(0.0, 0.05, skyline) * (1.0 - 0.75 * softStep(0.0, 0.6, skyline));
    return sky * (0.17 + 0.35 * edge * edge);
}
#endif
