namespace Housecat.Engine.Input;

/// <summary>A named thing the player can do, and the controls that do it. It is deaf until enabled.</summary>
public sealed class InputAction(string name, params Control[] controls)
{
    private readonly Control[] _controls = controls;
    private DirectionKeys? _directions;
    private InputSystem? _input;

    /// <summary>Raised when the value changes to something other than zero: for a button, at the press.</summary>
    public event Action<InputAction>? Performed;

    /// <summary>Raised when the value returns to zero, also because the action was disabled.</summary>
    public event Action<InputAction>? Cancelled;

    public string Name { get; } = name;

    public bool IsEnabled => _input is not null;

    /// <summary>Of length 1 at most. A button's value lies along X.</summary>
    public Vector2 Vector { get; private set; }

    /// <summary>1 while a button is held, else 0.</summary>
    public float Value => Vector.Length();

    public bool IsPressed => Vector != Vector2.Zero;

    /// <summary>An action whose <see cref="Vector"/> is steered by four keys.</summary>
    public static InputAction Stick(string name, Key up, Key down, Key left, Key right) =>
        new(name) { _directions = new DirectionKeys(up, down, left, right) };

    /// <summary>
    /// Starts listening to the current runtime's input. A button that is already down must be pressed again.
    /// </summary>
    public void Enable()
    {
        if (IsEnabled)
            return;

        _input = Runtime.Current.Input;
        _input.Add(this);
    }

    public void Disable()
    {
        _input?.Remove(this);
        _input = null;
        Change(Vector2.Zero);
    }

    internal void Update()
    {
        if (_input is not null)
            Change(_directions?.Read(_input) ?? ReadButton(_input));
    }

    private Vector2 ReadButton(InputSystem input)
    {
        foreach (var control in _controls)
            if (IsPressed ? input.IsHeld(control) : input.WasPressed(control))
                return Vector2.UnitX;
        return Vector2.Zero;
    }

    private void Change(Vector2 vector)
    {
        if (vector == Vector)
            return;

        Vector = vector;
        (IsPressed ? Performed : Cancelled)?.Invoke(this);
    }
}
