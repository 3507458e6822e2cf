using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>A listener for a set's completed plan that makes it start over with a clean blackboard.</summary>
public sealed class PlanReset : Component
{
    private ActorBlackboard _blackboard;

    public void Construct(ActorBlackboard blackboard) => _blackboard = blackboard;

    public void ResetPlan(ActorPlanner planner)
    {
        planner.ResetPlan();
        _blackboard.ResetList();
    }
}
