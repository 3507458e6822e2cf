using System.Runtime.CompilerServices;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Content.Characters.Minds;

/// <summary>Numbers the facts of one kind of actor, and keeps their names for the state dump.</summary>
public sealed class FactBook
{
    /// <param name="basis">Facts that it shares with other kinds, and numbers on from.</param>
    public FactBook(FactBook? basis = null) => Names.states.AddRange(basis?.Names.states ?? []);

    public StatesList Names { get; } = new();

    /// <summary>Numbered from 1, which leaves key 0 to the modules whose reports nobody has asked for.</summary>
    public Fact Add(
        StateCategory category,
        StateFieldType type = StateFieldType.Bool,
        [CallerMemberName] string name = ""
    )
    {
        var state = new StateDescription(name, (byte)category, group: 0, (byte)(Names.states.Count + 1), type);
        Names.states.Add(state);
        return new(state.Pack());
    }
}
