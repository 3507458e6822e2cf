using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Surfaces;

/// <summary>
/// On the trigger of water, or of whatever is as wet: drops fly up where a thing falls in, and where the cat wades or
/// strikes it.
/// </summary>
public sealed class WaterDrops : Behaviour
{
    /// <summary>Metres a second. What comes in more slowly only sinks.</summary>
    private const float LeastSpeed = 0.6f;

    private const float DropsForSpeed = 7f;
    private const int Most = 24;

    /// <summary>Seconds in which the other colliders of the same thing follow it.</summary>
    private const double Between = 0.1;

    internal ParticleSystem _drops;

    /// <summary>Metres from its origin up to its surface.</summary>
    [SetByContent]
    internal float _level;

    private double _nextSplash;

    public void Fly(int count, Vector3 from) => _drops.Emit(count, from);

    protected override void OnTriggerEnter(Collider other)
    {
        if (Time.Now < _nextSplash || other.Rigidbody is not { IsKinematic: false } body)
            return;

        var speed = body.Velocity.Length();
        if (speed < LeastSpeed)
            return;

        _nextSplash = Time.Now + Between;
        Fly(Math.Min((int)(speed * DropsForSpeed), Most), body.Position with { Y = Transform.Position.Y + _level });
    }
}
