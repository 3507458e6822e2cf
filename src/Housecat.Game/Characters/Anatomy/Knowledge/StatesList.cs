namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>The named states of one kind of actor.</summary>
public sealed class StatesList
{
    public List<StateDescription> states { get; init; } = [];

    /// <summary>An index has to fit in a byte.</summary>
    [Uncalled]
    public bool CheckLength() => states.Count < byte.MaxValue;

    /// <summary>Appends a nameless state with the next index, in the category and group of the last.</summary>
    [Uncalled]
    public StateDescription AddNewDescription()
    {
        var last = states.LastOrDefault();
        states.Add(new("", last?.category ?? 0, last?.group ?? 0, (byte)states.Count));
        return states[^1];
    }
}
