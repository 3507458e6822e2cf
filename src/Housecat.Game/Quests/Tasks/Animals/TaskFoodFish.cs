namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Ends a little after fish food has reached the water, so that the player sees the fish come.</summary>
public sealed class TaskFoodFish : QuestTask
{
    private const float WatchingSeconds = 3f;

    protected override void ActivateTask() => _environmentEventCollector.OnFoodFish += ActionFoodFish;

    protected override void DeactivateTask() => _environmentEventCollector.OnFoodFish -= ActionFoodFish;

    private void ActionFoodFish() => After(WatchingSeconds, ActionTaskEnd);
}
