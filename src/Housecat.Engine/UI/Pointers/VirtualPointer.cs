using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Pointers;

/// <summary>
/// A finger worked by code, so that a key can hold an on-screen control. It reaches a control that is covered, but not
/// one that is hidden or that its group has deadened.
/// </summary>
public sealed class VirtualPointer(Runtime runtime)
{
    private readonly PointerState _state = new(runtime.Interface.NextVirtualPointerId());
    private SceneObject? _target;
    private bool _wasDown;

    /// <summary>Whether it holds a control at present.</summary>
    public bool IsHolding => _target is not null;

    /// <summary>Call it every frame with the key's state: only a fresh press of the key presses the control.</summary>
    public void Hold(SceneObject target, bool isDown)
    {
        if (_target is not null && (!isDown || _target != target || !IsReachable(target)))
            Release();
        if (isDown && !_wasDown)
            Press(target);
        _wasDown = isDown;
    }

    /// <summary>Presses the middle of a control, unless it holds it already. False if that cannot be reached.</summary>
    public bool Press(SceneObject target)
    {
        if (_target == target && IsReachable(target))
            return true;

        Release();
        if (!IsReachable(target))
            return false;

        _target = target;
        _state.MoveTo(target.Require<Panel>().ScreenCentre);
        _state.Press(target);
        return true;
    }

    /// <summary>Drags by so many pixels; it may leave the screen.</summary>
    public void Move(Vector2 delta) => _state.MoveTo(_state.Position + delta);

    public void Release()
    {
        if (_target is not { } target)
            return;

        _target = null;
        _state.Release(IsReachable(target) ? target : null);
    }

    private static bool IsReachable(SceneObject target) => target.IsActiveInHierarchy && UiGroup.AllowsPointer(target);
}
