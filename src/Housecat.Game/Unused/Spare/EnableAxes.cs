namespace Housecat.Game.Unused.Spare;

/// <summary>The world axes along which a drive acts.</summary>
public sealed record EnableAxes(bool X = true, bool Y = true, bool Z = true)
{
    public bool One => X || Y || Z;
}
