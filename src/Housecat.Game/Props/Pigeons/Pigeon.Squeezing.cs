using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pigeons;

// Squeezed, it squeaks, swells and lets go of one dropping.
public abstract partial class Pigeon
{
    private const float SqueezeSpeed = 10f;

    /// <summary>Blend shape 0 is the swelling.</summary>
    internal SkinnedMeshRenderer _renderer;
    internal ParticleSystem _particleSystem;
    internal Transform _shootingPoint;

    /// <summary>The scene's pool, unless it is set.</summary>
    internal PigeonPoopPool? _poopPool;

    /// <summary>Degrees by which a dropping may be turned about each axis.</summary>
    internal float _poopAngleRange = 60f;

    /// <summary>Metres a second.</summary>
    internal float _shootForce = 5f;
    internal float _maxBlendShapeValue = 40f;

    /// <summary>The squeeze, 0 to 1, at which it shoots. It must ease to half of this before the next.</summary>
    internal float _shootThreshold;

    private readonly LoopingSound _squishLoop = new();
    private float _pressValue;
    private float _shotAt = float.NegativeInfinity;
    private bool _wasShot;

    /// <summary>Seconds after a shot before it may squeak again.</summary>
    protected virtual float SqueakPause => 0f;

    private void Squeeze(float trigger)
    {
        if (trigger == 0f && _pressValue == 0f)
            return;
        _pressValue = trigger == 0f ? 0f : Scalar.MoveTowards(_pressValue, trigger, SqueezeSpeed * Time.DeltaTime);
        _renderer.SetBlendShapeWeight(0, _pressValue * _maxBlendShapeValue);
        if (_pressValue == 0f)
            _squishLoop.FadeOut();
        else if (!_wasShot && Time.Now >= _shotAt + SqueakPause)
            _squishLoop.Play(_audioEventSystem.PigeonSqueezeLoop, _surfaceMarker.Transform, _pressValue);

        if (_pressValue <= _shootThreshold / 2f)
            _wasShot = false;
        else if (_pressValue >= _shootThreshold && !_wasShot)
            Shoot();
    }

    private void Shoot()
    {
        (_wasShot, _shotAt) = (true, Time.Now);
        _squishLoop.FadeOut();
        _audioEventSystem.PlayOnObject(_audioEventSystem.FishTake, _surfaceMarker.SceneObject);
        _particleSystem.Play();

        var poop = (_poopPool ??= Scene.Require<PigeonPoopPool>()).GetPoop();
        poop.Transform.SetPose(
            _shootingPoint.Position,
            _shootingPoint.Rotation * Quaternion.Euler(Tumble(), Tumble(), Tumble())
        );
        poop.Init();
        (poop.Rigidbody.Velocity, poop.Rigidbody.AngularVelocity) = (
            _shootingPoint.Forward * _shootForce,
            Vector3.Zero
        );

        float Tumble() => Random.Range(-_poopAngleRange, _poopAngleRange);
    }
}
