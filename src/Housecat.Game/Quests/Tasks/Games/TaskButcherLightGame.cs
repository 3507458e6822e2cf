namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when every bulb of the puzzle is lit.</summary>
public sealed class TaskButcherLightGame : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnButcherGameLightsCompleted += ActionTaskEnd;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnButcherGameLightsCompleted -= ActionTaskEnd;
}
