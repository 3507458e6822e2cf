using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Mechanisms.Attachers;

namespace Housecat.Game.Machines.Puzzles;

/// <summary>Where a piece or a socket belongs in a picture puzzle.</summary>
public abstract class PuzzlePlace : Component, IPuzzleTag
{
    /// <summary>The row.</summary>
    internal int raw;

    /// <summary>A power of ten.</summary>
    internal int mapValue;

    internal int coloumn;

    /// <summary>The highest column.</summary>
    internal int totalColoumns = 7;

    public int Raw => raw;
    public int MaskValue => mapValue;
    public int Coloumn => coloumn;
}

public sealed class PuzzlePanel : PuzzlePlace;

public sealed class PuzzleSocket : PuzzlePlace
{
    /// <summary>Works its column out from its mask.</summary>
    public void CalculateMapStep() =>
        coloumn = Math.Abs((mapValue < 10 ? 0 : $"{mapValue}".Length - 1) - totalColoumns);

    /// <summary>Gives its place to the piece that its lock accepts.</summary>
    public void PasteToPuzzle()
    {
        var panel = Require<ArticulationAttacher>().Keys[0].Require<PuzzlePanel>();
        (panel.raw, panel.mapValue, panel.coloumn) = (raw, mapValue, coloumn);
    }
}
