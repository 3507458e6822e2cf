/*
 * Latches a flag when a hit on the ragdoll fells the actor, and writes it to the world state under
 * the wasFallen key.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>Remembers, until it is reset, that the actor was knocked over.</summary>
public sealed class GrannyWasFallenSensor : ActorBaseSensor
{
    internal int wasFallen;

    private ActorRagdoll _grannyRagdoll;
    private bool _wasFallen;

    public void Construct(ActorRagdoll ragdoll) => _grannyRagdoll = ragdoll;

    public override void GetData(StateMap world) => world.TryAdd(wasFallen, _wasFallen);

    public override void ResetSensor() => _wasFallen = false;

    /// <summary>
    /// A later hit that passes false leaves an earlier true standing.
    /// </summary>
    protected override void OnStart() => _grannyRagdoll.OnBodyWasHitted += fell => _wasFallen |= fell;
}
