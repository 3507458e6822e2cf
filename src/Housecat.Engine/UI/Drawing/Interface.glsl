// Everything a canvas draws, so that shapes, sprites and letters share one draw call. CanvasVertex describes the inputs.
// Edges are distances, smoothed over one pixel of the screen, which keeps them sharp at any size.
#include "Common.glsl"
#include "Transparent.glsl"
#pragma default _SrcBlend One

const float Letter = 1.0;
const float PaintedSprite = 2.0;
const float TextureSprite = 3.0;
const float FullTurn = 6.2831853;

uniform sampler2D _BaseMap;
uniform sampler2D _Glyphs;

VARYING vec2 uv;
VARYING vec4 places; // from the middle of the shape, and of the clip
flat VARYING vec4 colour;
flat VARYING vec4 halfSizes; // of the shape, and of the clip
flat VARYING vec4 style; // corner radius, ring width or swell, blur, sweep
flat VARYING vec2 kindAndClipRadius;

#ifdef VERTEX
void main() {
    uv = inUv0.xy;
    places = vec4(inUv1.xy, inPosition.xy - inUv3.xy);
    colour = vec4(inColour.rgb * inColour.a, inColour.a);
    halfSizes = vec4(inUv1.zw, inUv3.zw);
    style = inUv2;
    kindAndClipRadius = inUv0.zw;
    gl_Position = toClip(toWorld(inPosition));
}
#endif

#ifdef FRAGMENT
float depthInBox(vec2 place, vec2 halfSize, float radius) {
    vec2 corner = abs(place) - halfSize + radius;
    return radius - length(max(corner, 0.0)) - min(max(corner.x, corner.y), 0.0);
}

float cover(float depth, float softness) { return clamp(depth / softness + 0.5, 0.0, 1.0); }

float pixelSize(vec2 place) { return max(0.7071 * length(vec4(dFdx(place), dFdy(place))), 1e-9); }

float shapeCover(float pixel) {
    float depth = depthInBox(places.xy, halfSizes.xy, style.x);
    if (style.y > 0.0) depth = min(depth, style.y - depth);
    float covered = style.z > pixel ? smoothstep(-style.z, style.z, depth) : cover(depth, pixel);
#ifdef SWEEPING
    if (style.w < 1.0) {
        float turn = fract(atan(places.x, places.y) / FullTurn);
        float within = turn < style.w ? min(turn, style.w - turn) : -min(turn - style.w, 1.0 - turn);
        covered *= cover(within * FullTurn * length(places.xy), pixel);
    }
#endif
    return covered;
}

#ifdef BARE
// A wide area without edges or letters.
void main() {
    outColour = colour;
#ifdef HAS_BaseMap
    outColour *= texture(_BaseMap, uv, -0.5);
#endif
}
#else
void main() {
    float kind = kindAndClipRadius.x;
    float pixel = pixelSize(places.xy);
    float clipPixel = pixelSize(places.zw);
    outColour = colour;

#ifdef HAS_Glyphs
    if (kind == Letter) {
        // The smoothed edge must end within the field, or a small or far letter would show its quad.
        float softness = max(pixel, style.z);
        outColour *= cover(texture(_Glyphs, uv).r - 0.5 + min(style.y, 0.5 - softness / 2.0), softness);
    }
#endif
#ifdef HAS_BaseMap
    if (kind >= PaintedSprite) {
        vec4 texel = texture(_BaseMap, uv, -0.5);
        outColour *= kind == TextureSprite ? vec4(texel.rgb * texel.a, texel.a) : texel;
    }
#endif
    if (style.x >= 0.0) outColour *= shapeCover(pixel);
    if (kindAndClipRadius.y >= 0.0) outColour *= cover(depthInBox(places.zw, halfSizes.zw, kindAndClipRadius.y), clipPixel);
}
#endif
#endif
