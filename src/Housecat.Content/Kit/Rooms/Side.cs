namespace Housecat.Content.Kit.Rooms;

/// <summary>North is +Z and east is +X. Each is a quarter turn clockwise from the one before.</summary>
public enum Side
{
    North,
    East,
    South,
    West,
}
