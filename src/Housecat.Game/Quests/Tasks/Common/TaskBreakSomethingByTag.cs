using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Game.Quests.Tasks.Common;

/// <summary>Finds what is to be broken by tag.</summary>
public sealed class TaskBreakSomethingByTag : BreakingTask
{
    internal Type[] _breakableTypeTags = [];

    protected override List<Breakable> FindTargets() => SceneLookups.Tagged<Breakable>(_breakableTypeTags);
}
