/*
 * Keeps the share of lawn still standing from the cutter's latest report, and finishes once it
 * falls below MinPercent.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Ends when less than a share of the lawn is left standing.</summary>
public sealed class TaskLawnCutter : QuestTask
{
    internal float MinPercent = 0.5f;

    private float _alive = 1f;

    /// <summary>
    /// Runs backwards from 1: with MinPercent at 0.5, a share of 0.75 gives 0.5.
    /// </summary>
    public override float? Progress => Scalar.InverseLerp(1f, MinPercent, _alive);

    public override void Init()
    {
        base.Init();
        _alive = 1f;
    }

    protected override void ActivateTask() => _environmentEventCollector.OnLawnCutterCut += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnLawnCutterCut -= Check;

    private void Check(LawnMoverCutter cutter)
    {
        _alive = cutter.PercentAlive;
        // A share equal to MinPercent still leaves the task open.
        if (_alive >= MinPercent)
            return;

        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
