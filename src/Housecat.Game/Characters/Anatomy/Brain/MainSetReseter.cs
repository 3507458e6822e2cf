/*
 * Hooks onto completion of the brain's set 0 and then clears the plan, the blackboard's list and
 * the sensors together, so that none carries over what the others have forgotten.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>Starts the actor's day afresh each time its first action set reaches its goals.</summary>
public sealed class MainSetReseter : ActorModule
{
    private ActorBlackboard _blackboard;
    private IResetableSensor[] _sensors = [];

    public void Construct(ActorAI brain, ActorBlackboard blackboard, IResetableSensor[] sensors)
    {
        _blackboard = blackboard;
        _sensors = sensors;
        // The brain must have its planners by now; without a set 0 it only logs a warning.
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
