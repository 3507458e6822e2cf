/*
 * Tells the left controller from the right by a fixed number.
 */
namespace Housecat.Game.Cat.Paws;

public enum VRController
{
    Left = 0,
    Right = 1,
}
