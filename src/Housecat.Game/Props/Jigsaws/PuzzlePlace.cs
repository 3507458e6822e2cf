using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Jigsaws;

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
