namespace Housecat.Engine.Input;

/// <summary>A keyboard, mouse and touch screen worked by code. What it does arrives in the next frame.</summary>
public sealed class ScriptedInput : IInputSource
{
    private readonly List<InputEvent> _pending = [];
    private Vector2 _mousePosition;

    public bool IsPointerCaptured { get; private set; }

    public void Press(Control control) => _pending.Add(InputEvent.Down(control));

    public void Release(Control control) => _pending.Add(InputEvent.Up(control));

    /// <summary>Holds the control for one frame.</summary>
    public void Tap(Control control)
    {
        Press(control);
        Release(control);
    }

    public void MoveMouseTo(Vector2 position) => MoveMouseBy(position - _mousePosition);

    public void MoveMouseBy(Vector2 delta)
    {
        _pending.Add(InputEvent.MouseMoved(delta));
        if (IsPointerCaptured)
            return;

        _mousePosition += delta;
        _pending.Add(InputEvent.MouseAt(_mousePosition));
    }

    /// <summary>Takes two frames: the left button goes down in the first and up in the second.</summary>
    public void Click(Vector2 position)
    {
        MoveMouseTo(position);
        Tap(MouseButton.Left);
    }

    public void TouchDown(int id, Vector2 position) => _pending.Add(InputEvent.TouchAt(id, position));

    public void TouchMove(int id, Vector2 position) => TouchDown(id, position);

    public void TouchUp(int id) => _pending.Add(InputEvent.TouchEnded(id));

    void IInputSource.Poll(List<InputEvent> events)
    {
        events.AddRange(_pending);
        _pending.Clear();
    }

    void IInputSource.SetPointerCaptured(bool isCaptured) => IsPointerCaptured = isCaptured;
}
