/*
 * On waking, sets the lifetime loss in the particle system's collision settings to 1 and keeps
 * their other values; a system without such settings is left alone.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Ends each of its particles that hits something.</summary>
public sealed class TriggerTop : Component
{
    internal ParticleSystem _particleSystem;

    protected override void OnWake()
    {
        if (_particleSystem.Collision is { } collision)
            _particleSystem.Collision = collision with { LifetimeLoss = 1f };
    }
}
