// Skin and clothes, which show the scratches in their mask and are blackened by a shock.
#define CUSTOM_VERTEX
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Hairs.glsl"
#include "Rounded.glsl"
#include "Stains.glsl"

// Stitches across and along, and the number of the fabric.
VARYING vec3 weave;

uniform sampler2D _Mask1;
uniform vec4 _TopColor = vec4(1.0);

// Of a face only the skin takes scratches, and not the eyes, the teeth or the glasses.
uniform float _IsFace;

#ifdef VERTEX
void customVertex(inout vec3 position, inout vec3 normal) { weave = inUv1.xyz; }
#endif

#ifdef FRAGMENT
float isFabric(float number) { return step(abs(weave.z - number), 0.5); }

float knitted(vec2 at) {
    float leg = abs(fract(at.x) * 2.0 - 1.0);
    float loop = abs(fract(at.y + leg * 0.6) * 2.0 - 1.0);
    return max(smoothstep(0.55, 1.0, loop), max(smoothstep(0.72, 1.0, leg), smoothstep(0.2, 0.0, leg) * 0.6));
}

// Stitches that are too fine for the picture fade before they shimmer, into plain cloth or into coarser wool.
vec3 woven(vec3 cloth) {
    const vec3 Spot = vec3(0.98, 0.93, 0.83);
    const vec3 Groove = vec3(0.74, 0.66, 0.74);
    vec2 at = weave.xy;
    if (weave.z > 7.5)
        return combed(cloth, at) * 1.05;

    vec2 perPixel = fwidth(at);
    float size = max(perPixel.x, perPixel.y);

    // An apron's stripes are woven as well, in far finer threads.
    float threads = dot(at, isFabric(6.0) > 0.0 ? vec2(52.0, 140.0) : vec2(1.0));
    float slanting = max(size, fwidth(threads));

    float rib = 0.5 - 0.5 * cos(6.2832 * (at.x + at.y));
    float thread = smoothstep(0.35, 0.9, abs(fract(threads) * 2.0 - 1.0)) * 0.34;
    // Straight and even, they draw rings with the pixels long before they shimmer.
    thread *= clamp(2.2 - 10.0 * slanting, 0.0, 1.0);
    float groove = knitted(at) * isFabric(1.0) + rib * isFabric(2.0) + thread * (isFabric(4.0) + isFabric(6.0));

    float isLace = isFabric(5.0);
    vec2 square = fract(vec2(at.x, at.y + 0.5 * mod(floor(at.x), 2.0) * (1.0 - isLace))) - 0.5;
    float spot = smoothstep(size, -size, length(square) - 0.2 + 0.07 * isLace) * (isFabric(3.0) + isLace);
    float stripe = smoothstep(-size, size, abs(fract(at.x + 0.25) - 0.5) - 0.25) * isFabric(6.0);
    vec2 stitch = abs(vec2(fract(at.x) - 0.5, at.y - 0.26)) - vec2(0.3, 0.035);
    float sewn = smoothstep(size, -size, stitch.x) * smoothstep(perPixel.y, -perPixel.y, stitch.y) * isFabric(7.0);

    // An apron's cream lies in the same folds as its red.
    vec3 light = Spot * mix(1.0, min(cloth.r * 1.38, 1.0), isFabric(6.0));
    cloth = mix(cloth, mix(light, cloth * Groove, isLace), max(spot, max(stripe, sewn)));
    float near = clamp(1.5 - 5.0 * slanting, 0.0, 0.8);
    float far = clamp(1.5 - 1.7 * size, 0.0, 0.55) * (1.0 - 1.25 * near) * isFabric(1.0);
    return cloth * mix(vec3(1.0), Groove, groove * near + (far > 0.0 ? knitted(at / 3.0) * far : 0.0));
}

float lineAt(float away, float width, float perPixel) {
    return smoothstep(width + perPixel, 0.0, abs(away)) * width / (width + 0.4 * perPixel);
}

// Nails, and the lines of joints and palms.
vec3 handLines(vec3 skin) {
    const vec3 Line = vec3(0.82, 0.62, 0.58);
    vec2 at = weave.xy;
    vec2 perPixel = fwidth(at);
    if (abs(weave.z - 0.3) < 0.03) {
        float size = max(perPixel.x, perPixel.y);
        float life = lineAt(distance(at, vec2(0.47, 0.2)) - 0.42, 0.016, size) * smoothstep(0.66, 0.56, at.y);
        float toHead = (0.42 - at.x) / 0.77;
        float head = lineAt(at.y - 0.64 + 0.2 * toHead * toHead, 0.014, size) * smoothstep(1.0, 0.7, toHead)
            * step(0.0, toHead);
        float toHeart = (at.x + 0.5) / 0.7;
        float heart = lineAt(at.y - 0.68 - 0.2 * toHeart * toHeart, 0.016, size) * smoothstep(1.0, 0.75, toHeart);
        return skin * mix(vec3(1.0), Line, 0.6 * max(life, max(head, heart)));
    }
    if (abs(weave.z - 0.2) < 0.03) {
        float fromBack = abs(at.x - 0.5);
        float pad = smoothstep(0.22, 0.34, fromBack);
        float back = smoothstep(0.13, 0.05, fromBack);
        bool isTip = at.y < 1.0;
        float joint = isTip ? 0.47 : 1.58;
        float wrinkles = lineAt(at.y - joint, 0.014, perPixel.y) * max(pad, 0.6 * back)
            + lineAt(at.y - 0.286, 0.014, perPixel.y) * max(pad, 0.8 * back)
            + lineAt(abs(at.y - 0.286) - 0.04, 0.01, perPixel.y) * back * 0.5;
        skin *= mix(vec3(1.0), Line, wrinkles * 0.6);

        vec2 fromNail = (at - vec2(0.5, 0.7)) / vec2(0.13, 0.125);
        float edge = dot(fromNail * fromNail, fromNail * fromNail);
        float soft = max(fwidth(edge), 0.05);
        float nail = isTip ? smoothstep(1.0 + soft, 1.0 - soft, edge) : 0.0;
        float rim = isTip ? smoothstep(2.2, 1.0, edge) : 0.0;
        vec3 plate = mix(skin, vec3(1.0, 0.84, 0.82), 0.55 + 0.3 * smoothstep(0.55, 0.7, fromNail.y));
        plate += 0.1 * smoothstep(0.25, 0.1, abs(fromNail.x + 0.4)) * smoothstep(0.8, 0.5, abs(fromNail.y));
        return mix(skin * mix(vec3(1.0), Line, rim * 0.6), plate, nail);
    }
    return skin;
}

#ifdef HAS_Mask1
// A scratch is a thin pink weal on skin, and a pulled thread on cloth. The mask is highest along its middle.
vec3 scratched(vec3 colour) {
    const vec3 Weal = vec3(0.95, 0.42, 0.47);
    bool isSkin = abs(weave.z - 0.25) < 0.1;
    float height = isSkin || _IsFace == 0.0 ? rounded(_Mask1, uv).a : 0.0;
    vec2 rise = vec2(dFdx(height), dFdy(height));
    float lit = -rise.y / max(length(rise), 1e-5);
    float thinnest = isSkin ? 0.5 : 0.42;
    float line = smoothstep(thinnest, thinnest + 0.1, height);
    float beside = smoothstep(0.1, thinnest, height) * (1.0 - line);
    vec3 raised = isSkin ? Weal : mix(colour, vec3(1.0, 0.97, 0.9), 0.5);
    colour *= 1.0 - beside * (isSkin ? 0.08 : 0.22);
    return mix(colour, raised * (1.0 + 0.1 * lit), line);
}
#endif

void customSurface(inout Surface surface) {
    surface.colour.rgb = handLines(woven(surface.colour.rgb));
#ifdef HAS_Mask1
    surface.colour.rgb = scratched(surface.colour.rgb);
#endif
#ifdef HAS_Mask2
    if (_IsFace == 0.0 || weave.z != 0.0)
        stain(surface);
#endif
    surface.colour.rgb *= _TopColor.rgb;
}
#endif
