// Skin and clothes, which show the scratches in their mask and are blackened by a shock.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"

// Stitches across and along, and the number of the fabric.
VARYING vec3 weave;

uniform sampler2D _Mask1;
uniform vec4 _TopColor = vec4(1.0);

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) { weave = inUv1.xyz; }
#endif

#ifdef FRAGMENT
float isFabric(float number) { return step(abs(weave.z - number), 0.5); }

// Stitches that are too fine for the picture fade into plain cloth before they shimmer.
vec3 woven(vec3 cloth) {
    const vec3 Spot = vec3(0.98, 0.93, 0.83);
    const vec3 Groove = vec3(0.74, 0.66, 0.74);
    vec2 at = weave.xy;
    vec2 perPixel = fwidth(at);
    float size = max(perPixel.x, perPixel.y);

    float leg = abs(fract(at.x) * 2.0 - 1.0);
    float loop = abs(fract(at.y + leg * 0.6) * 2.0 - 1.0);
    float knit = max(smoothstep(0.55, 1.0, loop), max(smoothstep(0.72, 1.0, leg), smoothstep(0.2, 0.0, leg) * 0.6));
    float rib = 0.5 - 0.5 * cos(6.2832 * (at.x + at.y));
    float thread = smoothstep(0.35, 0.9, abs(fract(at.x + at.y) * 2.0 - 1.0)) * 0.34;
    float groove = knit * isFabric(1.0) + rib * isFabric(2.0) + thread * isFabric(4.0);

    float isLace = isFabric(5.0);
    vec2 square = fract(vec2(at.x, at.y + 0.5 * mod(floor(at.x), 2.0) * (1.0 - isLace))) - 0.5;
    float spot = smoothstep(size, -size, length(square) - 0.2 + 0.07 * isLace) * (isFabric(3.0) + isLace);
    float stripe = smoothstep(-size, size, abs(fract(at.x + 0.25) - 0.5) - 0.25) * isFabric(6.0);
    vec2 stitch = abs(vec2(fract(at.x) - 0.5, at.y - 0.26)) - vec2(0.3, 0.035);
    float sewn = smoothstep(size, -size, stitch.x) * smoothstep(perPixel.y, -perPixel.y, stitch.y) * isFabric(7.0);

    cloth *= mix(vec3(1.0), Groove, groove * clamp(1.7 - 5.0 * size, 0.0, 0.8));
    return mix(cloth, mix(Spot, cloth * Groove, isLace), max(spot, max(stripe, sewn)));
}

#ifdef HAS_Mask1
// A scratch is a thin pink weal on skin, and a pulled thread on cloth. The mask is highest along its middle.
vec3 scratched(vec3 colour) {
    const vec3 Weal = vec3(0.95, 0.42, 0.47);
    float height = texture(_Mask1, uv).a;
    vec2 rise = vec2(dFdx(height), dFdy(height));
    float lit = -rise.y / max(length(rise), 1e-5);
    float line = smoothstep(0.48, 0.62, height);
    float beside = smoothstep(0.25, 0.48, height) * (1.0 - line);
    bool isCloth = weave.z > 0.5;
    vec3 raised = isCloth ? mix(colour, vec3(1.0, 0.97, 0.9), 0.5) : Weal;
    colour *= 1.0 - beside * (isCloth ? 0.22 : 0.08);
    return mix(colour, raised * (1.0 + 0.1 * lit), line);
}
#endif

void customSurface(inout Surface surface) {
    surface.colour.rgb = woven(surface.colour.rgb);
#ifdef HAS_Mask1
    surface.colour.rgb = scratched(surface.colour.rgb);
#endif
    surface.colour.rgb *= _TopColor.rgb;
}
#endif
