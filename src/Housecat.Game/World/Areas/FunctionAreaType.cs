/*
 * Tells which FunctionalArea holds a prop; None clears that mark.
 */
namespace Housecat.Game.World.Areas;

public enum FunctionAreaType
{
    None = 0,
    HotArea = 1,
    MagnetArea = 2,
    TrashCanArea = 100,
    BlenderArea = 101,
    FreezeArea = 102,
}
