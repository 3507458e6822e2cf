using Housecat.Engine.Scenes;
using Housecat.Game.Props.MouseGames;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when all the toy mice are brought home in time.</summary>
public sealed class TaskMouseGame : QuestTask
{
    /// <summary>Their home always matters, and a mouse until it is there.</summary>
    public override bool IsMissing(SceneObject hinted) => hinted.Get<MouseToy>() is not { IsInHole: true };

    protected override void ActivateTask() => _environmentEventCollector.OnMousesCatch += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnMousesCatch -= ActionTaskEnd;
}
