// The cat's own paws. With COAT they get a tabby coat: uv.x runs from the top of the leg round to its underside,
// and uv.y along it, in metres from the wrist.
#define CUSTOM_SURFACE
#include "Toon.glsl"
#include "Hairs.glsl"

uniform float _Fade = 1.0;
uniform vec4 _CoatColour = vec4(0.96, 0.62, 0.28, 1.0);
uniform vec4 _StripeColour = vec4(0.82, 0.42, 0.16, 1.0);
uniform vec4 _SockColour = vec4(1.0, 0.94, 0.85, 1.0);

#ifdef FRAGMENT
vec3 coat() {
    float band = (uv.y - uv.x * uv.x * 0.02) / 0.03;
    float fringe = locks(uv.x * 15.0, floor(band) * 7.0);
    float stripe = inside(0.2 - uv.x * 0.24 - abs(fract(band) - 0.45 + fringe * 0.18)) * step(band, 0.0);
    vec3 fur = mix(_CoatColour.rgb, _StripeColour.rgb, stripe);

    float fray = locks(uv.x * 13.0 + 0.5, 3.0) * 0.007 + locks(uv.x * 34.0, 5.0) * 0.004;
    float sock = inside(uv.y - 0.031 + uv.x * 0.04 + fray);
    float belly = inside(uv.x - 0.74 + locks(uv.y * 110.0, 5.0) * 0.06);
    fur = mix(fur, _SockColour.rgb, max(sock, belly));

    return combed(fur, vec2(uv.x * 40.0, uv.y * 80.0));
}

void customSurface(inout Surface surface) {
    // Faded by leaving pixels out, so that the toes never show through one another.
    float threshold = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    if (surface.colour.a * _Fade <= threshold) discard;
    surface.colour.a = 1.0;
#ifdef COAT
    surface.colour.rgb *= coat();
#endif
}
#endif
