/*
 * Names an axis by a number, 0 to 2, that also indexes vector components.
 */
namespace Housecat.Engine.Physics;

public enum Axis
{
    X,
    Y,
    Z,
}
