using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Finds what is to be broken by name.</summary>
public sealed class TaskBreakSomething : BreakingTask
{
    internal string[] _breakableNames = [];

    protected override List<Breakable> FindTargets() =>
        SceneLookups.Named<Breakable>(_breakableNames, includeInactive: true);
}
