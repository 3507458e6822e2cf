using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>An on-screen stick, moved by a pointer or by code.</summary>
public sealed class Joystick : Widget, IDragHandler
{
    private Vector2 _dragged;
    private Vector2 _pushed;

    public Panel? Handle { get; init; }

    /// <summary>The share of the radius within which the stick counts as centred.</summary>
    public float DeadZone { get; set; } = 0.1f;

    /// <summary>The share of the radius that the handle travels.</summary>
    public float HandleRange { get; set; } = 0.6f;

    /// <summary>Of length 1 at most, and zero while the stick is not usable.</summary>
    public Vector2 Direction
    {
        get
        {
            var direction = IsPressed ? _dragged : _pushed;
            var length = direction.Length();
            return length > DeadZone && IsUsable ? direction / MathF.Max(length, 1) : Vector2.Zero;
        }
    }

    private Vector2 Radius => Panel.Size / 2;

    /// <summary>Holds the stick this way until the next push. A pointer on the stick takes precedence.</summary>
    public void Push(Vector2 direction) => _pushed = direction;

    public void OnDrag(PointerEvent pointer)
    {
        if (IsPressedBy(pointer) && Panel.TryGetLocalPoint(pointer.Ray, out var point))
            _dragged = (point - Panel.Rect.Centre) / Radius;
    }

    protected override void OnPressed(PointerEvent pointer) => OnDrag(pointer);

    protected override void OnLateFrame() => Handle?.AnchoredPosition = Direction * Radius * HandleRange;
}
