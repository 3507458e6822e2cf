using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Lets the training dummy be broken, and ends when it is.</summary>
public sealed class TaskDestroyDummy : QuestTask
{
    protected override void ActivateTask()
    {
        Scene.Find<TrainingDummyLogic>()?.AllowDummyDestroy();
        _environmentEventCollector.OnDummyDestroyed += ActionTaskEnd;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnDummyDestroyed -= ActionTaskEnd;
}
