/*
 * Turns the blender's state into what is seen: rotor spin, waves, fill level and colour. Animate
 * runs once a frame, after any fruit has been popped, and moves each shown value towards its
 * target before writing it to the material. VolumeTarget and _colorTarget are the real amounts;
 * _volume and _color trail behind them.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Drinks;

// The rotor, and the juice as it is shown.
public sealed partial class LiquidBlender
{
    /// <summary>Seconds.</summary>
    internal float WavesStartTime = 1f;
    internal float WavesStopTime = 4f;
    internal float VolumeIncreaseTime = 1f;
    internal float ColorIncreaseTime = 1f;
    internal float RotorStartTime = 0.01f;
    internal float RotorStopTime = 2f;

    internal float WavesMax = 0.4f;
    internal float BlendPower = 3f;

    /// <summary>Turns about its forward axis.</summary>
    internal Transform Rotor;

    /// <summary>Degrees a second.</summary>
    [SetByContent]
    internal float RotorRotationSpeed = 1f;

    private Material _material;
    private float _volume;
    private Colour _color;
    private float _wavesPower;
    private float _rotorSpeed;

    /// <summary>
    /// Only ever raises the waves, and only when there is juice; the falling is left to Animate.
    /// Bodies moving in the jar call it with their speed, the blending rotor with BlendPower.
    /// </summary>
    private void ProcessWaves(float power)
    {
        if (VolumeTarget > 0f && power > _wavesPower)
            _wavesPower = Scalar.Clamp01(_wavesPower + Time.FixedDeltaTime * (power - _wavesPower) / WavesStartTime);
    }

    private void Animate(bool isBlending)
    {
        var seconds = Time.DeltaTime;
        _wavesPower = Scalar.Clamp01(_wavesPower - seconds / WavesStopTime);
        if (isBlending)
            ProcessWaves(BlendPower);
        // The negative stop time turns the step into a subtraction. With these defaults the rotor
        // is at full speed after 0.01 seconds and takes 2 seconds to stop.
        _rotorSpeed = Scalar.Clamp01(_rotorSpeed + seconds / (isBlending ? RotorStartTime : -RotorStopTime));
        if (_rotorSpeed > 0f)
            Rotor.Rotate(Vector3.Forward * (_rotorSpeed * RotorRotationSpeed * seconds));

        // Covers a share of the gap that is left, so the level slows as it nears the target: a 0.1
        // second frame takes it from 0 to 0.05 when the target is 0.5.
        _volume = Scalar.Lerp(_volume, VolumeTarget, seconds / VolumeIncreaseTime);
        _color = Colour.Lerp(_color, _colorTarget, seconds / ColorIncreaseTime).WithAlpha(1f);
        _material.SetFloat(MugShader.Waves, WavesMax * _wavesPower);
        _material.SetFloat(MugShader.Progress, _volume);
        _material.SetColour(MugShader.Colour, _color);
    }
}
