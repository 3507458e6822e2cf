/*
 * Numbers the mouse buttons; Control.Count relies on Middle being last.
 */
namespace Housecat.Engine.Input;

public enum MouseButton
{
    Left,
    Right,
    Middle,
}
