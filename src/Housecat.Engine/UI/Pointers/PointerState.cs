using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Pointers;

/// <summary>What one pointer is over, has pressed and drags. It turns the pointer's moves into handler calls.</summary>
internal sealed class PointerState(int id)
{
    /// <summary>Pixels that a press on a child may wander before the parent takes it over as a drag.</summary>
    private const float DragThreshold = 10;

    private SceneObject? _hovered;
    private SceneObject? _pressed;
    private SceneObject? _dragged;
    private Canvas? _canvas;
    private Vector2 _pressedAt;
    private bool _isDragging;

    public Vector2 Position { get; private set; }

    public void Hover(SceneObject? hit)
    {
        var target = Handlers.Nearest<IHoverHandler>(hit);
        if (target == _hovered)
            return;

        Handlers.Call<IHoverHandler>(_hovered, EventAt(Position), static (h, e) => h.OnPointerExit(e));
        Handlers.Call<IHoverHandler>(_hovered = target, EventAt(Position), static (h, e) => h.OnPointerEnter(e));
    }

    public void Press(SceneObject? hit)
    {
        _canvas = hit?.GetInParent<Canvas>();
        _pressed = Handlers.Nearest<IPressHandler>(hit);
        _dragged = Handlers.Nearest<IDragHandler>(hit);
        _pressedAt = Position;
        Handlers.Call<IPressHandler>(_pressed, EventAt(Position), static (h, e) => h.OnPointerDown(e));
    }

    public void MoveTo(Vector2 position)
    {
        if (position == Position)
            return;

        Position = position;
        if (_dragged is null)
            return;

        var takesOver = _pressed is not null && _pressed != _dragged;
        if (!_isDragging && (!takesOver || Vector2.Distance(position, _pressedAt) >= DragThreshold))
        {
            if (takesOver)
                EndPress(isClick: false);
            _isDragging = true;
            Handlers.Call<IDragHandler>(_dragged, EventAt(_pressedAt), static (h, e) => h.OnDragBegin(e));
        }

        if (_isDragging)
            Handlers.Call<IDragHandler>(_dragged, EventAt(position), static (h, e) => h.OnDrag(e));
    }

    /// <summary>Lifts the pointer over an object; over none, the press ends without a click.</summary>
    public void Release(SceneObject? hit)
    {
        // The drag ends first: a handler that follows one pointer forgets it when that is lifted.
        if (_isDragging)
            Handlers.Call<IDragHandler>(_dragged, EventAt(Position), static (h, e) => h.OnDragEnd(e));
        _isDragging = false;
        _dragged = null;
        EndPress(isClick: Handlers.Nearest<IPressHandler>(hit) == _pressed);
        _canvas = null;
    }

    private void EndPress(bool isClick)
    {
        var pressed = _pressed;
        _pressed = null;
        Handlers.Call<IPressHandler>(
            pressed,
            EventAt(Position) with
            {
                IsClick = isClick,
            },
            static (h, e) => h.OnPointerUp(e)
        );
    }

    private PointerEvent EventAt(Vector2 position) => new(id, position, HitTest.RayTo(_canvas, position));
}
