using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fires;

/// <summary>Where a cat burns its paws: it yelps and leaps aside, with its fur smoking.</summary>
public sealed class HotSpot : Behaviour
{
    /// <summary>Metres a second.</summary>
    private const float LeapUp = 2.3f;

    /// <summary>Metres from the edge at which it comes down, though the player steers against it.</summary>
    private const float Clearance = 0.25f;

    /// <summary>Seconds until it feels that it has landed in the fire again.</summary>
    private const float Numbness = 0.7f;

    /// <summary>Metres before and below the eyes.</summary>
    private static readonly Vector3 Nose = new(0f, -0.14f, 0.3f);

    /// <summary>Metres about this place, and up from it.</summary>
    internal float _radius;
    internal float _height;

    /// <summary>Only while that is on. Without it, for as long as this is there.</summary>
    internal HotArea? _heat;
    internal ParticleSystem _smoke;

    private PlayerMovement _cat;
    private AudioEventSystem _audioEventSystem;
    private float _feelsFrom;

    public void Construct(PlayerMovement cat, AudioEventSystem audioEventSystem) =>
        (_cat, _audioEventSystem) = (cat, audioEventSystem);

    protected override void OnPhysicsStep()
    {
        if (_heat is { IsActive: false } || Time.Now < _feelsFrom || !_cat.Enabled)
            return;

        var way = _cat.Transform.Position - Transform.Position;
        if (way.Y < -_height || way.Y > _height || way.XZ.Length() > _radius)
            return;

        _feelsFrom = Time.Now + Numbness;
        LeapFrom(way with { Y = 0f });
    }

    /// <summary>
    /// Whichever way the player steers, even across: a cat that is thrown back each time would hop on the spot.
    /// </summary>
    private void LeapFrom(Vector3 way)
    {
        var steered = _cat.Transform.TransformDirection(new(_cat.Stick.X, 0f, _cat.Stick.Y)).WithY(0f).Normalized;
        var aside =
            steered != Vector3.Zero ? steered
            : way.Normalized == Vector3.Zero ? -_cat.Transform.Forward
            : way.Normalized;
        var (along, edge) = (Vector3.Dot(way, aside), _radius + Clearance);
        var distance = MathF.Sqrt(MathF.Max(0f, along * along + edge * edge - way.LengthSquared())) - along;
        var flight = 2f * LeapUp / -Physics.Gravity.Y;
        _cat.Throw(aside * (distance / flight) + Vector3.Up * LeapUp);
        _audioEventSystem.PlayOnHead(_audioEventSystem.MeowHit, volume: 1f);
        _audioEventSystem.PlayOnObject(_audioEventSystem.BurnOut, SceneObject);
        _smoke.Transform.Position = _cat.camera.TransformPoint(Nose);
        _smoke.Play();
    }
}
