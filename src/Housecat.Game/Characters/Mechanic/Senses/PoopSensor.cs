/*
 * Listens for any dropping that hits and keeps where it started and landed for ObservePooped,
 * which resets the flag when it completes.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Pigeons;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>A pigeon's dropping has hit somebody, and he takes it personally.</summary>
public sealed class PoopSensor : ActorBaseSensor
{
    internal int _wasPoopedState;

    private bool _wasPooped;

    /// <summary>
    /// Both positions outlive a reset and mean something only after a first hit.
    /// </summary>
    public Vector3 SpawnPos { get; private set; }
    public Vector3 HitPos { get; private set; }

    public override void GetData(StateMap world) => world.TryAdd(_wasPoopedState, _wasPooped);

    public override void ResetSensor() => _wasPooped = false;

    protected override void OnEnable() => Poop.PoopHit += OnPoopHit;

    /// <summary>
    /// The event is static and would otherwise keep calling this sensor and hold it in memory.
    /// </summary>
    protected override void OnDisable() => Poop.PoopHit -= OnPoopHit;

    private void OnPoopHit(Vector3 startPos, Vector3 hitPos) =>
        (SpawnPos, HitPos, _wasPooped) = (startPos, hitPos, true);
}
