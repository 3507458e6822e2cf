using Housecat.Engine.Scenes;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Game.Props.Computers;

/// <summary>Something that is worked with the pointer during a close-up. Its object needs a collider.</summary>
public abstract class MouseDownInteractable : Behaviour, IColliderPointerHandler
{
    public virtual void OnMouseTouchEnter() { }

    public virtual void OnMouseTouch() { }

    /// <summary>The pointer left, or the press ended.</summary>
    public virtual void OnMouseUntouch() { }

    public virtual void OnPointerOver() { }

    void IColliderPointerHandler.OnPointerEnter() => OnMouseTouchEnter();

    void IColliderPointerHandler.OnPointerDown() => OnMouseTouch();

    void IColliderPointerHandler.OnPointerExit() => OnMouseUntouch();

    void IColliderPointerHandler.OnPointerUp() => OnMouseUntouch();
}
