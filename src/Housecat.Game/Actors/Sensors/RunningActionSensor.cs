using Housecat.Game.Actors.Actions;
using Housecat.Game.Actors.States;

namespace Housecat.Game.Actors.Sensors;

/// <summary>An action is under way. It lets one that uses up its own precondition run to its end.</summary>
public sealed class RunningActionSensor : ActorBaseSensor
{
    internal int _state;
    internal ActorAction _action;

    public override void GetData(StateMap world) => world.TryAdd(_state, _action.Status == ActionStatus.Running);
}
