/*
 * Passes each broken prop to the inherited CountIfMatches while active, and the subclasses supply
 * the targets by name or by tag. The reset flag decides whether the count survives an activation
 * or a call to EraseData.
 */
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Game.Quests.Tasks.Common;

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
        // With the flag set, a count of 2 out of 3 drops to 0 on the next activation, so all three
        // must be broken again.
        ResetIfAsked();
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnBreakableBreak -= CountIfMatches;

    private void ResetIfAsked()
    {
        if (ResetProgressOnReload)
            SubTaskCompletedCount = 0;
    }
}

public sealed class TaskBreakSomething : BreakingTask
{
    internal string[] _breakableNames = [];

    /// <summary>
    /// Inactive objects are included, so a prop that is hidden at lookup can still be a target.
    /// </summary>
    protected override List<Breakable> FindTargets() =>
        SceneLookups.Named<Breakable>(_breakableNames, includeInactive: true);
}

public sealed class TaskBreakSomethingByTag : BreakingTask
{
    internal Type[] _breakableTypeTags = [];

    protected override List<Breakable> FindTargets() => SceneLookups.Tagged<Breakable>(_breakableTypeTags);
}
