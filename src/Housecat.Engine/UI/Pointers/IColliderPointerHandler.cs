namespace Housecat.Engine.UI.Pointers;

/// <summary>A component on an object with a collider that hears of the pointer, as the main camera sees it.</summary>
public interface IColliderPointerHandler
{
    void OnPointerEnter() { }

    /// <summary>Every frame, the first included.</summary>
    void OnPointerOver() { }

    void OnPointerDown() { }

    void OnPointerExit() { }

    /// <summary>The press that began on the collider ended, wherever the pointer is now.</summary>
    void OnPointerUp() { }
}
