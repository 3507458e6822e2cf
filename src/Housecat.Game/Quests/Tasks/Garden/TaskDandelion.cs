/*
 * Adds one to the count for each dandelion reported blown while the task is active.
 */
using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts dandelions that lose their seeds.</summary>
public sealed class TaskDandelion : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnDandelionBlow += Count;

    protected override void DeactivateTask() => _environmentEventCollector.OnDandelionBlow -= Count;

    /// <summary>
    /// The flower is taken only to fit the event's signature.
    /// </summary>
    private void Count(Dandelion flower) => CountOne();
}
