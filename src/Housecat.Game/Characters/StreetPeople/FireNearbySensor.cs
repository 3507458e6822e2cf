/*
 * Remembers the latest heap lit near the actor and reports to the world state whether it is still
 * burning. Notice stores the heap when it is lit, and GetData looks at its flame afresh on each
 * call.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Fires;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>A heap is burning near the actor.</summary>
public sealed class FireNearbySensor : ActorBaseSensor
{
    /// <summary>Metres.</summary>
    private const float Alarming = 10f;

    internal int _fireNearbyState;

    private EnvironmentEventCollector _environmentEventCollector;
    private ActorRagdoll _ragdoll;

    /// <summary>The last heap that was lit near the actor.</summary>
    public Fireplace? Fire { get; private set; }

    public void Construct(EnvironmentEventCollector environmentEventCollector, ActorRagdoll ragdoll) =>
        (_environmentEventCollector, _ragdoll) = (environmentEventCollector, ragdoll);

    /// <summary>
    /// False while no heap has been noticed, and again once the remembered one has gone out.
    /// </summary>
    public override void GetData(StateMap world) => world.TryAdd(_fireNearbyState, Fire is { IsBurning: true });

    protected override void OnStart() => _environmentEventCollector.OnFireplaceFire += Notice;

    protected override void OnDestroy() => _environmentEventCollector.OnFireplaceFire -= Notice;

    private void Notice(Fireplace heap, bool isLit)
    {
        // Distance matters only at the moment of lighting: a heap lit 12 m away is not taken up if
        // the actor later walks to it. News of a heap going out is passed over, since GetData
        // checks the flame itself.
        if (isLit && Ground.Distance(heap.Transform.Position, _ragdoll.Rig.MovingBody.Position) < Alarming)
            Fire = heap;
    }
}
