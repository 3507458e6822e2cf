/*
 * Each update routes the mouse and then each touch through a hit test into that pointer's own
 * state, which calls the interface handlers. One lead pointer then goes on to the colliders, with
 * no position where something solid covers the scene. Pointer states last between updates, because
 * presses, drags and hovers span frames.
 */
using Housecat.Engine.Input;

namespace Housecat.Engine.UI.Pointers;

/// <summary>Hands the mouse and each finger to the interface and, where that lets them through, to colliders.</summary>
internal sealed class PointerRouter(Runtime runtime, InterfaceSystem system)
{
    private readonly PointerState _mouse = new(PointerEvent.MouseId);
    private readonly Dictionary<int, PointerState> _fingers = [];
    private readonly ColliderPointer _colliders = new(runtime);

    public void Update()
    {
        var input = runtime.Input;
        var lead = UpdateMouse(input);
        for (var i = 0; i < input.TouchCount; i++)
        {
            var finger = UpdateFinger(input.Touches[i]);
            // The first touch replaces the mouse as lead, so colliders follow one pointer at a
            // time.
            if (i == 0)
                lead = finger;
        }

        _colliders.Update(lead.ScenePoint, lead.WentDown, lead.IsDown);
    }

    private Reach UpdateMouse(InputSystem input)
    {
        if (input.IsPointerCaptured)
        {
            // With no hit, a held press ends without a click.
            _mouse.Release(hit: null);
            _mouse.Hover(hit: null);
            return default;
        }

        return Route(_mouse, input.MousePosition, input.WasPressed(MouseButton.Left), input.IsHeld(MouseButton.Left));
    }

    private Reach UpdateFinger(Touch touch)
    {
        if (!_fingers.TryGetValue(touch.Id, out var finger))
            _fingers[touch.Id] = finger = new PointerState(touch.Id);

        var reach = Route(finger, touch.Position, touch.Phase == TouchPhase.Began, touch.Phase != TouchPhase.Ended);
        if (reach.IsDown)
            return reach;

        // Route has already released the finger; the hover must end before its state is forgotten.
        finger.Hover(hit: null);
        _fingers.Remove(touch.Id);
        return default;
    }

    private Reach Route(PointerState pointer, Vector2 position, bool wentDown, bool isDown)
    {
        var hit = HitTest.Find(system.Canvases, position);
        // Moving comes first, since hovering and pressing report the stored position and a press
        // measures its drag from there.
        pointer.MoveTo(position);
        pointer.Hover(hit);
        if (wentDown)
            pointer.Press(hit);
        else if (!isDown)
            pointer.Release(hit);

        return new Reach(hit is not null && HitTest.IsSolid(hit) ? null : position, wentDown, isDown);
    }

    /// <param name="ScenePoint">Where the pointer gets through to the scene, if it does.</param>
    private readonly record struct Reach(Vector2? ScenePoint, bool WentDown, bool IsDown);
}
