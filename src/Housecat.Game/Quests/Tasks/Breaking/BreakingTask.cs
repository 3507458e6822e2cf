/*
 * Hands each breakage to CountIfMatches, with Kind telling which sort of thing is wanted. If
 * ResetProgressOnReload is set, the count returns to 0 both when the task starts and when its data
 * is erased; otherwise neither step touches it.
 */
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Counts the things that break.</summary>
public abstract class BreakingTask : MatchingTask<Breakable>
{
    internal InteractionObject _breakable;

    /// <summary>It must all be done in one visit.</summary>
    internal bool ResetProgressOnReload;

    protected override InteractionObject Kind => _breakable;

    public override void EraseData()
    {
        base.EraseData();
        ResetIfAsked();
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnBreakableBreak += CountIfMatches;
        ResetIfAsked();
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnBreakableBreak -= CountIfMatches;

    private void ResetIfAsked()
    {
        if (ResetProgressOnReload)
            SubTaskCompletedCount = 0;
    }
}
