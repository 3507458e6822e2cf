using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Ends when less than a share of the lawn is left standing.</summary>
public sealed class TaskLawnCutter : QuestTask
{
    internal float MinPercent = 0.5f;

    protected override void ActivateTask() => _environmentEventCollector.OnLawnCutterCut += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnLawnCutterCut -= Check;

    private void Check(LawnMoverCutter cutter)
    {
        if (cutter.PercentAlive >= MinPercent)
            return;

        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
