using Housecat.Engine.Maths;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>A value from 0 at its left edge to 1 at its right.</summary>
public sealed class Slider : Widget, IDragHandler
{
    /// <summary>Raised by the pointer and by code alike.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Filled up to the value.</summary>
    public Image? Bar { get; init; }

    /// <summary>Anchored at the value.</summary>
    public Panel? Handle { get; init; }

    public float Value
    {
        get;
        set
        {
            var previous = field;
            field = Scalar.Clamp01(value);
            Bar?.FillAmount = field;
            Handle?.AnchorMin = Handle.AnchorMax = new Vector2(field, 0.5f);
            if (field != previous)
                ValueChanged?.Invoke(field);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsPressedBy(pointer) && IsUsable && Panel.TryGetLocalPoint(pointer.Ray, out var point))
            Value = Scalar.InverseLerp(Panel.Rect.Min.X, Panel.Rect.Max.X, point.X);
    }

    protected override void OnPressed(PointerEvent pointer) => OnDrag(pointer);
}
