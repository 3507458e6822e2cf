using Housecat.Engine.Maths;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>A control that one pointer at a time can press, and that shows when it is pointed at or pressed.</summary>
public abstract class Widget : UiElement, IPressHandler, IHoverHandler
{
    private const float HoverShade = 0.94f;
    private const float PressShade = 0.82f;

    private int? _pressedBy;
    private bool _isHovered;

    /// <summary>When false it is dimmed and ignores the pointer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>The graphic that darkens under the pointer.</summary>
    public Graphic? TargetGraphic
    {
        get;
        set
        {
            field?.Shade = Colour.White;
            field = value;
            Reshade();
        }
    }

    /// <summary>Whether it is active and both it and the groups above it allow its use.</summary>
    public bool IsUsable => Interactable && IsActiveAndEnabled && UiGroup.AllowsInteraction(SceneObject);

    public bool IsPressed => _pressedBy is not null;

    /// <summary>The size it is drawn at. Its transform and the area that takes the pointer stay as they are.</summary>
    internal virtual float DrawnScale => 1;

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        if (IsPressed || !IsUsable)
            return;

        _pressedBy = pointer.PointerId;
        Reshade();
        OnPressed(pointer);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer)
    {
        if (!IsPressedBy(pointer))
            return;

        _pressedBy = null;
        Reshade();
        OnReleased(pointer);
    }

    void IHoverHandler.OnPointerEnter(PointerEvent pointer)
    {
        _isHovered = IsUsable;
        Reshade();
    }

    void IHoverHandler.OnPointerExit(PointerEvent pointer)
    {
        _isHovered = false;
        Reshade();
    }

    protected bool IsPressedBy(PointerEvent pointer) => _pressedBy == pointer.PointerId;

    protected virtual void OnPressed(PointerEvent pointer) { }

    protected virtual void OnReleased(PointerEvent pointer) { }

    protected override void OnDisable()
    {
        _pressedBy = null;
        _isHovered = false;
        Reshade();
    }

    private void Reshade()
    {
        var shade =
            IsPressed ? PressShade
            : _isHovered ? HoverShade
            : 1;
        TargetGraphic?.Shade = new Colour(shade, shade, shade, 1);
    }
}
