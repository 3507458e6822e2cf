using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>An action is under way. It lets one that uses up its own precondition run to its end.</summary>
public sealed class RunningActionSensor : ActorBaseSensor
{
    internal int _state;
    internal ActorAction _action;

    public override void GetData(StateMap world) => world.TryAdd(_state, _action.Status == ActionStatus.Running);
}
