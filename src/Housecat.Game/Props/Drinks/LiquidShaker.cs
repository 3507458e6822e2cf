/*
 * Derives one wave strength, from 0 to 1, from how abruptly the mug's motion changes, and writes
 * it to the liquid's material. Each frame compares the body's velocities with those kept from the
 * frame before, so a steady speed makes no waves. Pouring comes in through SetWaves, which
 * WaterMag calls whenever its volume is set.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Drinks;

/// <summary>Makes waves in a mug that is shaken or poured into.</summary>
public sealed class LiquidShaker : Behaviour
{
    internal Rigidbody Rigidbody;
    internal Renderer Renderer;

    /// <summary>Seconds.</summary>
    internal float WavesStartTime = 1f;
    internal float WavesStopTime = 4f;
    internal float AccelerationSensitivity = 1f;
    internal float AngularAccelerationSensitivity = 1f;
    internal float WavesMax = 0.4f;

    private Material _material;
    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private float _manualPower;
    private float _wavesPower;

    /// <summary>Lasts for one frame.</summary>
    public void SetWaves(float power) => _manualPower = power;

    protected override void OnStart() => _material = Renderer.Material;

    protected override void OnFrame()
    {
        var jolt = Vector3.Distance(Rigidbody.Velocity, _velocity) * AccelerationSensitivity;
        var twist = Vector3.Distance(Rigidbody.AngularVelocity, _angularVelocity) * AngularAccelerationSensitivity;
        // The strongest of the three causes counts, not their sum. With waves at 0.1, a jolt of
        // 0.5 gives a change of 0.4, which raises them by 0.4 a second; with no cause at all the
        // change is -0.1, which the longer stop time slows to 0.025 a second.
        var change = MathF.Max(MathF.Max(jolt, twist), _manualPower) - _wavesPower;
        _wavesPower = Scalar.Clamp01(
            _wavesPower + change / (change > 0f ? WavesStartTime : WavesStopTime) * Time.DeltaTime
        );
        _material.SetFloat(MugShader.Waves, _wavesPower * WavesMax);
        (_velocity, _angularVelocity, _manualPower) = (Rigidbody.Velocity, Rigidbody.AngularVelocity, 0f);
    }
}
