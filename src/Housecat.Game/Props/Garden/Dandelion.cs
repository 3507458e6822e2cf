/*
 * Pushes a rigidbody about with a breeze made of noise, and blows the seed head away once it spins
 * faster than SpeedLimit. After the settling frames, OnFrame tests the speedometer first and then
 * adds the wind's impulse. Once blown, it does neither until DoBlow(false) restores the head.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Garden;

/// <summary>Sways in the breeze, and loses its seeds when it is swatted.</summary>
public sealed class Dandelion : Behaviour, IActivationHandler
{
    /// <summary>Frames for its joint to settle.</summary>
    private const int SettlingTicks = 60;

    /// <summary>
    /// Samples the noise at another place for the Z push, so that it does not simply copy the X
    /// push.
    /// </summary>
    private static readonly Vector2 CrosswindOffset = new(10f, -7f);

    /// <summary>Degrees a second; keep it above what the breeze does.</summary>
    [SetByContent]
    public float SpeedLimit = 0.1f;
    public Rigidbody Rigidbody;

    [SetByContent]
    public float WindSpeed = 0.1f;
    public float WindScale = 1f;

    [SetByContent]
    public float WindPower = 0.1f;

    internal Speedometer _speedometer;

    /// <summary>The seed head.</summary>
    internal SceneObject _visibleMesh;
    internal ParticleSystem _particleSystem;

    private AudioEventSystem _audioEventSystem;
    private bool _isBlown;
    private int _tickId;

    public event Action<Dandelion>? OnBlow;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnActivateObject() => Enabled = true;

    public void OnDeactivateObject() => Enabled = false;

    public void DoBlow(bool value)
    {
        // Calling with false brings the head back without effects, and calling with true twice
        // raises OnBlow once.
        _visibleMesh.SetActive(!value);
        (var wasBlown, _isBlown) = (_isBlown, value);
        if (wasBlown || !value)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.CartonTake, _particleSystem.SceneObject);
        _particleSystem.Play();
        OnBlow?.Invoke(this);
    }

    protected override void OnFrame()
    {
        // Swings made while the joint settles must not shed the seeds. The count is not reset, so
        // being switched off only pauses it.
        if (_tickId < SettlingTicks)
        {
            _tickId++;
            return;
        }
        if (_isBlown)
            return;
        if (_speedometer.WorldAngularSpeed > SpeedLimit)
            DoBlow(true);
        // Time moves the sampled point along both axes, which makes the gusts change for a plant
        // that stands still.
        var place = Transform.Position.XZ + new Vector2(Time.Now * WindSpeed);
        Rigidbody.AddForce(
            new Vector3(Gust(place), 0f, Gust(place + CrosswindOffset)) * WindPower * Time.DeltaTime,
            ForceMode.Impulse
        );
    }

    /// <summary>
    /// Taking off a half lets the push go either way: noise of 0.8 gives 0.3, and 0.2 gives -0.3.
    /// </summary>
    private float Gust(Vector2 place) => Noise.Perlin(WindScale * place.X, WindScale * place.Y) - 0.5f;
}
