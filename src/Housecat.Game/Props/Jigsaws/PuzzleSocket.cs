using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Jigsaws;

/// <summary>A place on a jigsaw board.</summary>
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
