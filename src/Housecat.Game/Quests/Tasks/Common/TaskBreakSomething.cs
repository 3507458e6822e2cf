using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Game.Quests.Tasks.Common;

/// <summary>Finds what is to be broken by name.</summary>
public sealed class TaskBreakSomething : BreakingTask
{
    internal string[] _breakableNames = [];

    protected override List<Breakable> FindTargets() =>
        SceneLookups.Named<Breakable>(_breakableNames, includeInactive: true);
}
