using Housecat.Engine.Timing;

namespace Housecat.Engine.Input;

/// <summary>Keys, mouse and touches as they stand in this frame, and the actions that listen to them.</summary>
public sealed class InputSystem
{
    private readonly HashSet<object> _freeingPointer = [];
    private readonly Runtime _runtime;
    private readonly List<InputEvent> _events = [];
    private readonly bool[] _isHeld = new bool[Control.Count];
    private readonly bool[] _hasChanged = new bool[Control.Count];
    private readonly TouchTracker _touches = new();
    private readonly List<InputAction> _actions = [];
    private readonly List<InputAction> _actionsToUpdate = [];

    internal InputSystem(Runtime runtime, IInputSource? source)
    {
        _runtime = runtime;
        Source = source ?? new ScriptedInput();
        runtime.Loop.On(FramePhase.Input, Update);
        runtime.Loop.On(FramePhase.ActionCallbacks, UpdateActions);
    }

    /// <summary>Raised once a frame, after the actions' callbacks.</summary>
    public event Action? AfterUpdate;

    /// <summary>A <see cref="ScriptedInput"/> when headless.</summary>
    public IInputSource Source { get; }

    /// <summary>Pixels from the bottom left. It stands still while the pointer is captured.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>Pixels moved in this frame, right and up, captured or not.</summary>
    public Vector2 MouseDelta { get; private set; }

    public ReadOnlySpan<Touch> Touches => _touches.Touches;

    public int TouchCount => Touches.Length;

    /// <summary>Asks for the pointer to be hidden and kept in the window, from the next frame on.</summary>
    public bool CapturesPointer { get; set; }

    /// <summary>Whether it is: the pointer is always free while the window lacks the focus.</summary>
    public bool IsPointerCaptured { get; private set; }

    /// <summary>Whether anything has called <see cref="FreePointerFor"/> and not yet stopped.</summary>
    public bool IsDialogOpen => _freeingPointer.Count > 0;

    /// <summary>Overrules <see cref="CapturesPointer"/>, for a dialog that the game knows nothing of.</summary>
    public void FreePointerFor(object dialog) => _freeingPointer.Add(dialog);

    public void StopFreeingPointerFor(object dialog) => _freeingPointer.Remove(dialog);

    public bool IsHeld(Control control) => _isHeld[control.Index];

    public bool WasPressed(Control control) => _hasChanged[control.Index] && IsHeld(control);

    public bool WasAnyPressed(ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
            if (WasPressed(key))
                return true;
        return false;
    }

    public bool WasReleased(Control control) => _hasChanged[control.Index] && !IsHeld(control);

    internal void Add(InputAction action) => _actions.Add(action);

    internal void Remove(InputAction action) => _actions.Remove(action);

    private void Update()
    {
        BeginFrame();
        Source.Poll(_events);
        ApplyEvents();
        UpdateCapture();
    }

    private void BeginFrame()
    {
        Array.Clear(_hasChanged);
        _touches.BeginFrame();
        MouseDelta = Vector2.Zero;
    }

    // A control changes once a frame at most, and later events wait: even the quickest tap is seen as held.
    private void ApplyEvents()
    {
        var applied = 0;
        while (applied < _events.Count && TryApply(_events[applied]))
            applied++;
        _events.RemoveRange(0, applied);
    }

    private bool TryApply(in InputEvent input)
    {
        switch (input.Kind)
        {
            case InputEventKind.Down or InputEventKind.Up:
                return TrySetHeld(input.Code, input.Kind == InputEventKind.Down);
            case InputEventKind.TouchAt:
                return _touches.TryPlace(input.Code, input.Vector);
            case InputEventKind.TouchEnded:
                return _touches.TryLift(input.Code);
            case InputEventKind.MouseAt:
                return TryPlaceMouse(input.Vector);
            case InputEventKind.MouseMoved:
                MouseDelta += input.Vector;
                break;
        }
        return true;
    }

    private bool TrySetHeld(int control, bool isHeld)
    {
        if (_isHeld[control] == isHeld)
            return true;
        if (_hasChanged[control])
            return false;

        _isHeld[control] = isHeld;
        _hasChanged[control] = true;
        return true;
    }

    // A press or release belongs to the place where it happened, so the pointer moves on in the next frame.
    private bool TryPlaceMouse(Vector2 position)
    {
        if (position != MousePosition && _hasChanged.AsSpan(Control.FirstMouseButton).Contains(true))
            return false;

        MousePosition = position;
        return true;
    }

    private void UpdateCapture()
    {
        var isCaptured = CapturesPointer && !IsDialogOpen && _runtime.Application.HasFocus;
        if (isCaptured == IsPointerCaptured)
            return;

        IsPointerCaptured = isCaptured;
        Source.SetPointerCaptured(isCaptured);

        // What was moved as a pointer must not turn the view.
        MouseDelta = Vector2.Zero;
    }

    private void UpdateActions()
    {
        // Callbacks enable and disable actions.
        _actionsToUpdate.AddRange(_actions);
        foreach (var action in _actionsToUpdate)
        {
            try
            {
                action.Update();
            }
            catch (Exception exception)
            {
                _runtime.Log.Exception(exception);
            }
        }
        _actionsToUpdate.Clear();
        AfterUpdate?.Invoke();
    }
}
