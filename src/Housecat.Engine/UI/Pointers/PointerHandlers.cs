namespace Housecat.Engine.UI.Pointers;

/// <summary>A component that takes the pointer over the whole of its object's panel, drawn or not.</summary>
public interface IPointerHandler;

/// <summary>Hears of a press on it, and of that pointer's release wherever it happens.</summary>
public interface IPressHandler : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Hears when a pointer comes over it and leaves.</summary>
public interface IHoverHandler : IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerExit(PointerEvent pointer) { }
}

/// <summary>Follows a pointer that was pressed on it or on one of its children.</summary>
public interface IDragHandler : IPointerHandler
{
    /// <summary>The pointer is given where it was before the first movement, which follows at once.</summary>
    void OnDragBegin(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer) { }
}
