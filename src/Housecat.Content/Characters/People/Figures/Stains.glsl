// Paint and water that somebody was splashed with. The mask's red, green and blue are paint; its alpha is where it is wet.
#ifdef FRAGMENT
uniform sampler2D _Mask2;
uniform float _Damp;

#ifdef HAS_Mask2
void stain(inout Surface surface) {
    const vec3 Wet = vec3(0.6, 0.64, 0.74);
    vec4 mark = rounded(_Mask2, uv);
    float ragged = 0.09 * (sin(uv.x * 310.0 + 2.0 * sin(uv.y * 170.0)) + sin(uv.y * 270.0 + 2.0 * sin(uv.x * 190.0)));

    float wet = softStep(0.35, 0.6, mark.a + ragged) * _Damp;
    surface.colour.rgb *= mix(vec3(1.0), Wet, wet);

    // What runs thin at a blot's rim is seen as its own shade, not as black.
    float thickness = max(mark.r, max(mark.g, mark.b));
    float paint = softStep(0.3, 0.42, thickness + ragged);
    surface.colour.rgb = mix(surface.colour.rgb, mark.rgb * (0.46 / max(thickness, 0.1) + 0.49), paint);

    float glint = dot(surface.normal, normalize(toLight + normalize(toEye)));
    surface.emission += softStep(0.95, 0.985, glint) * 0.3 * max(wet, 0.6 * paint);
}
#endif
#endif
