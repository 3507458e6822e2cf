/*
 * Tells the left controller from the right, with fixed numbers.
 */
namespace Housecat.Game.Application.Startup;

public enum VRController
{
    Left = 0,
    Right = 1,
}
