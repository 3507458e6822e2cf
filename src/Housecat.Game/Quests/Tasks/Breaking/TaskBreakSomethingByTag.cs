using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Finds what is to be broken by tag.</summary>
public sealed class TaskBreakSomethingByTag : BreakingTask
{
    internal Type[] _breakableTypeTags = [];

    protected override List<Breakable> FindTargets() => SceneLookups.Tagged<Breakable>(_breakableTypeTags);
}
