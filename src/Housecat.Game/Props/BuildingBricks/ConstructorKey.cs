using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.BuildingBricks;

/// <summary>A point of a building piece that feels for another piece's lock along its up axis.</summary>
public sealed class ConstructorKey : Component
{
    /// <summary>Metres.</summary>
    public float Lenght;
}
