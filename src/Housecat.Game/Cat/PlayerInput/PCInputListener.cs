/*
 * Gathers the on-screen joystick, the pads and the named key actions into values to read each
 * frame and events to subscribe to. OnWake ties handlers to the actions and builds the table of
 * pad handlers. OnEnable and OnDisable work through what OnWake collected, so it has to have run
 * first. OnFrame copies held state into MoveInput, LookInput and HitInput, while presses go out at
 * once as events.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Game.Cat.PlayerInput;

/// <summary>
/// The scene's one source of input: the on-screen controls and the key actions, as values and events.
/// </summary>
[ExecutionOrder(CatFrame.Listener)]
public sealed class PCInputListener : Behaviour
{
    /// <summary>The look input of a drag across the whole screen in one frame.</summary>
    public const float LookPerScreen = 1000f;

    private const int Digits = 10;

    /// <summary>
    /// Pairs an action's name with the key that OnButtonPressed reports for it. The two need not
    /// match: Enter goes out as KeypadEnter, Quit as Q.
    /// </summary>
    private static readonly (string Action, Key Code)[] KeyActions =
    [
        ("Enter", Key.KeypadEnter),
        ("Escape", Key.Escape),
        ("ArrowUp", Key.UpArrow),
        ("ArrowDown", Key.DownArrow),
        ("ArrowLeft", Key.LeftArrow),
        ("ArrowRight", Key.RightArrow),
        ("Comma", Key.Comma),
        ("Backspace", Key.Backspace),
        ("Quit", Key.Q),
    ];

    internal InputActionMap playerControls;
    internal Joystick _joystick;
    internal PanelButton jumpButton;
    internal PanelButton interactButton;
    internal PanelButton hitButton;
    internal PanelButton throwButton;
    internal PanelButton rotateButton;
    internal PanelButton closeButton;
    internal PanelButton menuButton;
    internal PanelButton tasksButton;

    private readonly List<InputAction> _actions = [];
    /// <summary>
    /// Keeps the very delegates that OnEnable adds, because OnDisable has to take off the same
    /// ones; a lambda written anew there would remove nothing.
    /// </summary>
    private (PanelButton Button, Action<PointerEvent> Press)[] _buttons = [];

    public event Action? OnJumpPressed;

    public event Action? OnInteractPressed;

    public event Action? OnHitPressed;

    public event Action? OnThrowPressed;

    public event Action<int>? OnNumberPressed;

    public event Action<Key>? OnButtonPressed;

    public Vector2 MoveInput { get; private set; }

    /// <summary>This frame's drag of the look pad; see <see cref="LookPerScreen"/>.</summary>
    public Vector2 LookInput { get; private set; }

    /// <summary>The cat always sprints.</summary>
    public float SprintInput { get; private set; }

    public float HitInput { get; private set; }

    /// <summary>No control feeds it. What is held down asks <see cref="IsInteractHeld"/>.</summary>
    [Uncalled]
    public float InteractInput => 0f;

    public bool IsInteractHeld => interactButton.IsPressed;

    [Uncalled]
    public float TaskInput { get; private set; }

    public PanelButton RotateButton => rotateButton;

    [Uncalled]
    public PanelButton TasksButton => tasksButton;

    protected override void OnWake()
    {
        foreach (var (action, code) in KeyActions)
            Listen(action, _ => PressKey(code));
        // Actions named 0 to 9. Each turn of the loop captures its own digit, so the handler of
        // action 7 reports 7.
        foreach (var digit in Enumerable.Range(0, Digits))
            Listen($"{digit}", _ => OnNumberPressed?.Invoke(digit));
        Listen("F", _ => OnThrowPressed?.Invoke());
        Listen("Task", PressTask).Cancelled += _ => TaskInput = 0f;

        // The rotate pad is left out, as OnFrame reads its drag and no press is taken from it. The
        // close, menu and tasks pads report the same keys as the Quit, Escape and Task actions, so
        // subscribers handle both alike.
        _buttons =
        [
            (jumpButton, _ => OnJumpPressed?.Invoke()),
            (interactButton, _ => OnInteractPressed?.Invoke()),
            (hitButton, _ => OnHitPressed?.Invoke()),
            (throwButton, _ => OnThrowPressed?.Invoke()),
            (closeButton, _ => OnButtonPressed?.Invoke(Key.Q)),
            (menuButton, _ => OnButtonPressed?.Invoke(Key.Escape)),
            (tasksButton, _ => OnButtonPressed?.Invoke(Key.Tab)),
        ];
    }

    protected override void OnEnable()
    {
        foreach (var action in _actions)
            action.Enable();
        foreach (var (button, press) in _buttons)
            button.OnPress += press;
    }

    protected override void OnDisable()
    {
        foreach (var action in _actions)
            action.Disable();
        foreach (var (button, press) in _buttons)
            button.OnPress -= press;
    }

    protected override void OnFrame()
    {
        MoveInput = _joystick.Direction;
        // DragValue is a share of the screen, so a drag over a quarter of its width in one frame
        // gives 0.25 * 1000 = 250.
        LookInput = rotateButton.DragValue * LookPerScreen;
        HitInput = hitButton.IsPressed ? 1f : 0f;
        SprintInput = 1f;
    }

    private InputAction Listen(string name, Action<InputAction> performed)
    {
        var action = playerControls[name];
        action.Performed += performed;
        _actions.Add(action);
        return action;
    }

    private void PressKey(Key key)
    {
        // Enter is held back while MenuKeys reports it as taken; other keys pass without that
        // check.
        if (key != Key.KeypadEnter || !MenuKeys.IsEnterTaken(Runtime))
            OnButtonPressed?.Invoke(key);
    }

    private void PressTask(InputAction action)
    {
        // Set before the event, so that a subscriber to Tab already reads the new value.
        TaskInput = action.Value;
        OnButtonPressed?.Invoke(Key.Tab);
    }
}
