uniform float _AnimationSpeed = 1000.0; // 1000 means at once
uniform float _ActivateTime;
uniform float _ActivateState; // 1 switching on, 0 switching off

vec4 faded(vec4 colour) {
    float progress = _AnimationSpeed >= 1000.0 ? 1.0 : clamp((time - _ActivateTime) * _AnimationSpeed, 0.0, 1.0);
    return vec4(colour.rgb, colour.a * mix(1.0 - progress, progress, _ActivateState));
}
