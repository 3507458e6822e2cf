using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Computers;

/// <summary>
/// Clicks with its left button. A tap on the monitor also brings the cursor there, and double-clicks.
/// </summary>
public sealed class ComputerMouse : Behaviour
{
    /// <summary>Metres.</summary>
    private const float LaserRange = 0.015f;

    private const float SmallestMoveSquared = 1e-10f;
    private const float PressedCursorScale = 0.8f;

    // Seconds.
    private const float PressTime = 0.05f;
    private const float CursorScaleTime = 0.1f;
    private const float DoubleClickTime = 0.2f;

    /// <summary>How far the cursor goes from the origin of its parent.</summary>
    private static readonly Vector2 CursorRange = new(0.455f, 0.22f);

    /// <summary>Units of the screen for a metre on the mat.</summary>
    private const float CursorSpeed = 4f;

    internal Transform _cursor;

    /// <summary>Looks down from under the mouse for the mat.</summary>
    internal Transform _laser;

    internal ButtonAngular left;

    /// <summary>
    /// Follows the mouse. Its parent is the mat: right on that is right on the screen, and forward is up.
    /// </summary>
    internal Transform _mouseArea;

    internal FakeComputerScreenPosition _fakeComputerScreenPosition;

    private AudioEventSystem _audioEventSystem;
    private PCInputListener? _inputListener;
    private PawTrigger _trigger;
    private Routine? _firstClick;
    private Vector3 _cursorBaseSize;
    private Vector3 _previousPosition;
    private bool _isMouseMove;

    /// <summary>Once at the start of each movement.</summary>
    public event Action? OnMouseMoved;

    public event Action? OnMouseClick;
    public event Action? OnMouseDoubleClick;

    public bool IsOnFloor { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem, PCInputListener? inputListener) =>
        (_audioEventSystem, _inputListener) = (audioEventSystem, inputListener);

    protected override void OnWake()
    {
        _trigger = new(Require<SurfaceMarker>(), PressTriggerHandler);
        (_cursorBaseSize, _previousPosition) = (_cursor.LocalScale, _cursor.LocalPosition);
    }

    protected override void OnEnable()
    {
        _trigger.Listen();
        left.OnStateChanged += PhysicMouseClick;
        _inputListener?.OnHitPressed += PressTriggerHandler;
        _fakeComputerScreenPosition.OnScreenTouched += MovePanelOnOnPress;
    }

    protected override void OnDisable()
    {
        _trigger.StopListening();
        left.OnStateChanged -= PhysicMouseClick;
        _inputListener?.OnHitPressed -= PressTriggerHandler;
        _fakeComputerScreenPosition.OnScreenTouched -= MovePanelOnOnPress;
    }

    protected override void OnFrame()
    {
        IsOnFloor = Physics.Raycast(_laser.Position, -_laser.Up, out _, LaserRange);
        var before = _mouseArea.LocalPosition;
        _mouseArea.SetPose(Transform.Position, Transform.Rotation);
        if (IsOnFloor)
        {
            var slide = (_mouseArea.LocalPosition - before) * CursorSpeed;
            PlaceCursor(_cursor.LocalPosition.AsVector2() + new Vector2(slide.X, slide.Z));
            var wasMoving = _isMouseMove;
            _isMouseMove = Vector3.DistanceSquared(_cursor.LocalPosition, _previousPosition) >= SmallestMoveSquared;
            if (_isMouseMove && !wasMoving)
                OnMouseMoved?.Invoke();
        }
        _previousPosition = _cursor.LocalPosition;
    }

    private void PressTriggerHandler()
    {
        left.SetButtonPress();
        Tweens.After(PressTime, left.SetButtonRelease).For(this);
    }

    private void PhysicMouseClick(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            Click();
        _cursor.TweenScale(_cursorBaseSize * (state == 1 ? PressedCursorScale : 1f), CursorScaleTime);
        var click = state == 1 ? _audioEventSystem.MouseButtonPush : _audioEventSystem.MouseButtonRelease;
        _audioEventSystem.PlayOnObject(click, SceneObject);
    }

    private void Click()
    {
        OnMouseClick?.Invoke();
        if (_firstClick is { IsDone: false })
            OnMouseDoubleClick?.Invoke();
        else
            _firstClick = After(DoubleClickTime, static () => { });
    }

    /// <summary>The click waits until the arrow has found what lies at the new place.</summary>
    private void MovePanelOnOnPress(Vector3 point)
    {
        PlaceCursor(_cursor.Parent!.InverseTransformPoint(point).AsVector2());
        After(Wait.Frame, () => OnMouseDoubleClick?.Invoke());
    }

    private void PlaceCursor(Vector2 place) =>
        _cursor.LocalPosition = new(Vector2.Clamp(place, -CursorRange, CursorRange), _cursor.LocalPosition.Z);
}
