using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Testing.Game;

/// <summary>What an actor is doing, by the names of the rows in its action tables.</summary>
public static class Plans
{
    public static string? RunningRow(this ActorPlanner planner) =>
        planner.GetLatestPlan().FirstOrDefault(action => action.Status == ActionStatus.Running)?.SceneObject.Name;

    public static string? RunningRow(this ActorAI brain, string set) =>
        brain.SceneObject.Container.ResolveAll<ActorPlanner>().First(planner => planner.Name == set).RunningRow();
}
