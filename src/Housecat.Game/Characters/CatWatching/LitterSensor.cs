using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Turns the landings that the actor has seen or felt into states that her actions can ask for.</summary>
public sealed class LitterSensor : ActorBaseSensor, IPunishReseter
{
    internal int justLandedState;
    internal int tooManyLandedState;

    private CatThrownObjectSensor _thrownSensor;
    private ActorRagdoll _ragdoll;

    public void Construct(CatThrownObjectSensor thrownSensor, ActorRagdoll ragdoll) =>
        (_thrownSensor, _ragdoll) = (thrownSensor, ragdoll);

    public override void GetData(StateMap world)
    {
        world.TryAdd(justLandedState, _thrownSensor.HasJustSeenLanding);
        world.TryAdd(tooManyLandedState, _thrownSensor.IsTriggered);
    }

    public override void ResetSensor() => _thrownSensor.ResetSensor();

    protected override void OnStart() => _ragdoll.OnStruck += _thrownSensor.NoticeStrike;

    protected override void OnDestroy() => _ragdoll.OnStruck -= _thrownSensor.NoticeStrike;
}
