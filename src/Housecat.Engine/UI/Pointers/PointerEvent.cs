using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Pointers;

/// <summary>A pointer at one moment.</summary>
/// <param name="PointerId">A touch's id; negative for the mouse and for virtual pointers.</param>
/// <param name="Position">Pixels from the bottom-left corner of the screen.</param>
/// <param name="Ray">Through the pointer towards the canvas, for <see cref="Panel.TryGetLocalPoint"/>.</param>
/// <param name="IsClick">On release: the pointer is still on what it pressed, and nothing took the press over.</param>
public readonly record struct PointerEvent(int PointerId, Vector2 Position, Ray Ray = default, bool IsClick = false)
{
    public const int MouseId = -1;
}
