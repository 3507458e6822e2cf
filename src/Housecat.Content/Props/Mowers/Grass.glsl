// Blades that are lit like the level ground they stand on, as Toon.glsl would. They are so small that light is worked out at
// their corners: only their shadows are looked up for each pixel.
#include "Lighting.glsl"

#pragma default _Cull Off

VARYING vec3 lit;
VARYING vec3 shade; // what a full shadow takes away
VARYING vec3 shadowPosition;

#ifdef VERTEX
// Whoever looks from this low is a cat in the grass. It presses aside what stands round its chest and before its paws.
vec3 parted(vec3 world) {
    vec3 root = modelMatrix()[3].xyz;
    float tall = world.y - root.y;
    vec2 paws = 0.32 * vec2(worldToView[0].z, worldToView[2].z);
    vec2 away = root.xz - cameraPosition.xz;
    away -= paws * clamp(dot(away, paws) / (dot(paws, paws) + 0.001), 0.0, 1.0);
    float gap = length(away);
    float press = softStep(0.42, 0.1, gap) * softStep(0.75, 0.5, cameraPosition.y - root.y);
    float lean = press * min(tall * 10.0, 1.3);
    vec2 pushed = away / (gap + 0.001) * tall * sin(lean);
    return vec3(world.x + pushed.x, root.y + tall * cos(lean), world.z + pushed.y);
}

// A blade turns halfway to the eye, and stays a pixel wide: it would break up into dots.
vec3 widened(vec3 middle) {
    vec3 across = mat3(modelMatrix()) * inNormal;
    vec3 toEye = cameraPosition - middle;
    vec3 facing = vec3(toEye.z, 0.0, -toEye.x) / (length(toEye.xz) + 0.001);
    facing *= dot(facing, across) < 0.0 ? -1.0 : 1.0;
    float reach = max(abs(inUv0.x) * length(across), min(0.001 * length(toEye), 0.008));
    return middle + normalize(normalize(across) + facing) * reach * sign(inUv0.x);
}

void main() {
    const vec3 up = vec3(0.0, 1.0, 0.0);
    vec3 colour = vertexColour().rgb;
    vec3 world = widened(parted(toWorld(inPosition)));
    vec3 toEye = cameraPosition - world;
    float cameraDistance = length(toEye);

    vec3 ambient = ambientLight(up) * (0.95 + 0.08 * abs(toEye.y) / cameraDistance);
    vec3 unlit = ambient * shadeTint(colour);
    float key = lightBands(toLight.y);
    vec3 light = mix(unlit, ambient, key) + lightColour * key;
    shade = throughFog(colour * light, cameraDistance) - throughFog(colour * unlit, cameraDistance);
    shade *= shadowStrength(cameraDistance);
    lit = throughFog(colour * light, cameraDistance);
    shadowPosition = shadowCoordinates(world, up);
    gl_Position = toClip(world);
}
#endif

#ifdef FRAGMENT
void main() { outColour = vec4(lit - shade * shadowCover(shadowPosition), 1.0); }
#endif
