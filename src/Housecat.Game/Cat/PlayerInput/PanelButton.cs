/*
 * Turns pointer events into a press state and a drag for each frame. OnPointerDown makes one
 * pointer the active one, and while it holds the pad, events from others are ignored. OnDrag only
 * stores the newest position; OnFrame takes the difference from the previous frame's, which
 * PCInputListener reads as look input.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Game.Cat.PlayerInput;

/// <summary>An on-screen pad that one pointer at a time can press and drag.</summary>
[ExecutionOrder(CatFrame.Widgets)]
public sealed class PanelButton : Behaviour, IPressHandler, IDragHandler
{
    private int activePointerId;
    private Vector2 lastSavedDragPos;
    private Vector2 newPosFromDrag;

    public event Action<PointerEvent>? OnPress;

    [Uncalled]
    public event Action<PointerEvent>? OnUnpress;

    /// <summary>The drag since the last frame, where 1 is the screen's width or height.</summary>
    public Vector2 DragValue { get; private set; }

    public bool IsPressed { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsPressed)
            return;
        IsPressed = true;
        activePointerId = pointer.PointerId;
        OnPress?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsActive(pointer))
            return;
        // The pointer's id is kept after the release, so a drag end that arrives later from the
        // same pointer is still accepted.
        IsPressed = false;
        OnUnpress?.Invoke(pointer);
    }

    public void OnDragBegin(PointerEvent pointer) => RestartDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        if (IsActive(pointer))
            newPosFromDrag = InViewport(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => RestartDrag(pointer);

    protected override void OnFrame()
    {
        // A move from 0.40 to 0.45 gives 0.05; a frame without a drag event gives 0, as both
        // positions are then equal.
        DragValue = newPosFromDrag - lastSavedDragPos;
        lastSavedDragPos = newPosFromDrag;
    }

    protected override void OnDisable()
    {
        IsPressed = false;

        // A pad hidden in mid-drag would else report its last movement for ever.
        DragValue = Vector2.Zero;
        lastSavedDragPos = newPosFromDrag;
    }

    private bool IsActive(PointerEvent pointer) => pointer.PointerId == activePointerId;

    private Vector2 InViewport(PointerEvent pointer) => pointer.Position / Graphics.ScreenSize;

    private void RestartDrag(PointerEvent pointer)
    {
        if (!IsActive(pointer))
            return;
        DragValue = Vector2.Zero;
        // With both positions equal, the next OnFrame finds no movement, so a new drag doesn't
        // jump from where the last one ended.
        lastSavedDragPos = newPosFromDrag = InViewport(pointer);
    }
}
