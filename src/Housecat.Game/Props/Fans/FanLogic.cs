/*
 * Keeps a propeller's speed moving towards the one its switch asks for. Switch only records the
 * state and turns the wind on or off; OnFrame changes the speed, turns the propeller and sets the
 * loop's level from the same value, so sound and motion stay together.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fans;

/// <summary>Spins up while its switch is on and runs down when it is off, humming with its speed.</summary>
public sealed class FanLogic : Behaviour
{
    // Degrees a second, each second.
    private const float SpinUp = 750f;
    private const float RunDown = 500f;

    internal PhysicController _controller;
    internal Transform _propeller;
    internal ParticleSystem _windFX;

    /// <summary>Degrees a second.</summary>
    [SetByContent]
    internal float _propellerMaxSpeed = 10f;

    private readonly LoopingSound _fanLoop = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isActive;
    private float _propellerCurrentSpeed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => _controller.OnStateChanged += Switch;

    protected override void OnDisable()
    {
        _controller.OnStateChanged -= Switch;
        _fanLoop.FadeOut();
    }

    protected override void OnFrame()
    {
        // Both tests are needed: a fan just switched on still has zero speed, and one just
        // switched off still has to run down.
        if (_propellerCurrentSpeed == 0f && !_isActive)
        {
            _fanLoop.FadeOut();
            return;
        }
        var (target, rate) = _isActive ? (_propellerMaxSpeed, SpinUp) : (0f, RunDown);
        // Steps by a fixed rate and stops exactly at the target, which lets the zero test above
        // succeed. A top speed of 1500 would take 2 seconds to reach and 3 to lose.
        _propellerCurrentSpeed = Scalar.MoveTowards(_propellerCurrentSpeed, target, rate * Time.DeltaTime);
        _propeller.Rotate(Vector3.Back * _propellerCurrentSpeed * Time.DeltaTime);
        // The level is the share of top speed, from 0 to 1, so the top speed must be above zero.
        _fanLoop.Play(_audioEventSystem.FanLoop, _propeller, _propellerCurrentSpeed / _propellerMaxSpeed);
    }

    private void Switch(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        // State 1 alone means on; any other state lets the fan run down.
        _isActive = state == 1;
        _windFX.Switch(_isActive);
    }
}
