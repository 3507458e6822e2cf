using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI.Pointers;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Cat.PlayerInput;

/// <summary>
/// Works the on-screen controls from keyboard and mouse, and captures the pointer while the cat is in play.
/// </summary>
public sealed class DesktopControls : Component
{
    /// <summary>The turn for one pixel of mouse travel, at the middle of the sensitivity slider.</summary>
    public const float DegreesPerPixel = 0.12f;

    /// <summary>What works under a popup as well: the pause, and the watch.</summary>
    private static readonly string[] LastingActions = ["Escape", "Task"];

    /// <summary>
    /// The keys push the stick as a thumb would: that share of the way at once, and to the rim after so many seconds.
    /// </summary>
    private const float FirstPush = 0.3f;
    private const float PushTime = 0.35f;

    /// <summary>Seconds.</summary>
    private const float EarlyPressTime = 0.25f;

    private PCInputListener _inputListener;
    private PlayerMovement _playerMovement;
    private SceneLoadingService _sceneLoadingService;
    private VirtualPointer _look;
    private VirtualPointer _jump;
    private VirtualPointer _interact;
    private VirtualPointer _hit;
    private float _walksFor;
    private float _interactWaitsUntil;
    private bool _areKeysOff;

    private bool IsPlaying => Time.TimeScale > 0f && !Input.IsDialogOpen;

    /// <summary>In the dark after a load, the cat would walk off and turn round unseen.</summary>
    private bool SteersCat => IsPlaying && !_sceneLoadingService.IsSettling;

    public void Construct(
        PCInputListener inputListener,
        PlayerMovement playerMovement,
        SceneLoadingService sceneLoadingService
    )
    {
        _inputListener = inputListener;
        _playerMovement = playerMovement;
        _sceneLoadingService = sceneLoadingService;
    }

    protected override void OnWake() =>
        (_look, _jump, _interact, _hit) = (new(Runtime), new(Runtime), new(Runtime), new(Runtime));

    protected override void OnEnable()
    {
        Input.AfterUpdate += Feed;

        // Asked for at once, so that the pointer does not flash up between two scenes.
        UpdateCapture();
    }

    protected override void OnDisable()
    {
        Input.AfterUpdate -= Feed;
        Input.CapturesPointer = false;
        _inputListener._joystick.Push(Vector2.Zero);
        foreach (var pointer in new[] { _look, _jump, _interact, _hit })
            pointer.Release();
    }

    private void Feed()
    {
        UpdateCapture();
        UpdateKeyActions();
        var hasMouse = SteersCat && Input.CapturesPointer && Input.IsPointerCaptured;
        Walk(SteersCat ? KeyBindings.Walk.Read(Input) : Vector2.Zero);
        Hold(_jump, _inputListener.jumpButton, KeyBindings.Jump, SteersCat);
        HoldInteract();
        Hold(_hit, _inputListener.hitButton, KeyBindings.Swipe, hasMouse);
        Look(hasMouse);
    }

    private void Walk(Vector2 way)
    {
        _walksFor = way == Vector2.Zero ? 0f : _walksFor + Time.DeltaTime;
        _inputListener._joystick.Push(way * Scalar.Lerp(FirstPush, 1f, _walksFor / PushTime));
    }

    /// <summary>A close-up disables the movement, and so frees the pointer.</summary>
    private void UpdateCapture() =>
        Input.CapturesPointer = IsPlaying && _playerMovement.Enabled && !Input.IsHeld(KeyBindings.FreePointer);

    /// <summary>
    /// A menu or popup covers the on-screen buttons, but their keys would still throw, drop and type.
    /// </summary>
    private void UpdateKeyActions()
    {
        if (IsPlaying != _areKeysOff)
            return;

        _areKeysOff = !IsPlaying;
        if (_areKeysOff)
        {
            foreach (var action in _inputListener.playerControls.Actions)
                if (!LastingActions.Contains(action.Name))
                    action.Disable();
        }
        else
        {
            _inputListener.playerControls.Enable();
        }
    }

    /// <summary>Only a fresh press counts: the click that closes a menu must not swipe as well.</summary>
    private void Hold(VirtualPointer pointer, PanelButton button, Control control, bool isAllowed) =>
        pointer.Hold(
            button.SceneObject,
            isAllowed && (pointer.IsHolding ? Input.IsHeld(control) : Input.WasPressed(control))
        );

    /// <summary>A press waits a moment for something to come into reach, as a player's thumb is often early.</summary>
    private void HoldInteract()
    {
        if (SteersCat && Input.WasPressed(KeyBindings.Use))
            _interactWaitsUntil = Time.Now + EarlyPressTime;

        var isDown = _interact.IsHolding ? Input.IsHeld(KeyBindings.Use) : Time.Now < _interactWaitsUntil;
        if (!SteersCat || !isDown)
            _interact.Release();
        else if (_interact.Press(_inputListener.interactButton.SceneObject))
            _interactWaitsUntil = 0f;
    }

    private void Look(bool hasMouse)
    {
        if (!hasMouse)
            _look.Release();
        else if (Input.MouseDelta != Vector2.Zero && _look.Press(_inputListener.RotateButton.SceneObject))
            _look.Move(_playerMovement.View.DragToTurn(Input.MouseDelta * DegreesPerPixel) * Graphics.ScreenSize);
    }
}
