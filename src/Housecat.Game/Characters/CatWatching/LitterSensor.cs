using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Turns the landings that the actor has seen into states that her actions can ask for.</summary>
public sealed class LitterSensor : ActorBaseSensor, IPunishReseter
{
    internal int _justLandedState;
    internal int _tooManyLandedState;

    private CatThrownObjectSensor _thrownSensor;

    public void Construct(CatThrownObjectSensor thrownSensor) => _thrownSensor = thrownSensor;

    public override void GetData(StateMap world)
    {
        world.TryAdd(_justLandedState, _thrownSensor.HasJustSeenLanding);
        world.TryAdd(_tooManyLandedState, _thrownSensor.IsTriggered);
    }

    public override void ResetSensor() => _thrownSensor.ResetSensor();
}
