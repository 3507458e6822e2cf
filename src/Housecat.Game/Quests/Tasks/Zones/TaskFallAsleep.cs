using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Ends when the cat drops off, to wake in Granny's house.</summary>
public sealed class TaskFallAsleep : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnTransitionActivated += CheckFallAsleep;

    protected override void DeactivateTask() => _environmentEventCollector.OnTransitionActivated -= CheckFallAsleep;

    private void CheckFallAsleep(SceneType destination) => EndIf(destination == SceneType.GrannyHouseScene);
}
