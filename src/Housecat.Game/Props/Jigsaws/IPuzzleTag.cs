using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Jigsaws;

/// <summary>A piece or a socket of a picture puzzle, whose rows are saved as eight decimal digits each.</summary>
public interface IPuzzleTag : ITag
{
    /// <summary>The row.</summary>
    int Raw { get; }

    /// <summary>0 is the leftmost digit.</summary>
    int Coloumn { get; }

    /// <summary>The value of a 1 in that column.</summary>
    int MaskValue { get; }
}
