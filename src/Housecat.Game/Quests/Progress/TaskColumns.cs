namespace Housecat.Game.Quests.Progress;

/// <summary>The parallel lists of one group of tasks. Only story tasks can be doubled.</summary>
internal readonly record struct TaskColumns(
    List<string> Names,
    List<bool> Completed,
    List<int> Counts,
    List<bool>? Doubled = null
);
