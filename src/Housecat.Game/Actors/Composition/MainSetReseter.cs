using Housecat.Game.Actors.Planning;
using Housecat.Game.Actors.Sensors;
using Housecat.Game.Actors.States;

namespace Housecat.Game.Actors.Composition;

/// <summary>Starts the actor's day afresh each time its first action set reaches its goals.</summary>
public sealed class MainSetReseter : ActorModule
{
    private ActorBlackboard _blackboard;
    private IResetableSensor[] _sensors = [];

    public void Construct(ActorAI brain, ActorBlackboard blackboard, IResetableSensor[] sensors)
    {
        _blackboard = blackboard;
        _sensors = sensors;
        brain.AddOnCompleteAction(0, ResetPlan);
    }

    public void ResetPlan(ActorPlanner planner)
    {
        planner.ResetPlan();
        _blackboard.ResetList();
        foreach (var sensor in _sensors)
            sensor.ResetSensor();
    }
}
