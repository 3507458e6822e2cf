/*
 * Turns the height of a pulled handle into a state index, and rattles while it moves. A grab wakes
 * the rope; a release clamps the handle and puts the rope back to sleep, which makes its body
 * kinematic. While it is awake, Poll steps the state toward the nearest notch and a fixed update
 * keeps the handle between its limits. While it sleeps, a state change moves the handle to the
 * notch instead. All of this rests on the limits and the step that OnStart measures.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Updates;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Ropes;

/// <summary>A pull rope's handle: the further down, the higher its state. It stays wherever it is let go.</summary>
public sealed class Rope : PolledController
{
    /// <summary>For each metre moved in a frame.</summary>
    private const float RattleVolume = 50f;

    public bool IsSleeping;

    /// <summary>Metres from where the handle starts.</summary>
    [SetByContent]
    internal float _lowerLimit = -60f;

    /// <summary>Metres from where the handle starts.</summary>
    [SetByContent]
    internal float _upperLimit = 60f;

    internal int _numOfStates = 2;
    internal int _stateOnStart;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Rigidbody _rb;
    private SurfaceMarker _surfaceMarker;
    private float _lowerLimitPos;
    private float _upperLimitPos;
    private float _step;
    private float _lastJointPosition;

    public int StateIndex => _stateIndex;

    /// <summary>0 at the top, 1 at the bottom.</summary>
    public float DragProgress { get; private set; }

    /// <summary>Metres moved in the last frame, either way.</summary>
    public float Delta { get; private set; }

    private float Height
    {
        get => Transform.Position.Y;
        set => _rb.Position = Transform.Position.WithY(value);
    }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void SetSleeping(bool isSleeping) => IsSleeping = _rb.IsKinematic = isSleeping;

    public override void ChangeStateController(int stateIndex)
    {
        // Awake, the handle is left to the paw, as Poll calls this for a handle that has already
        // been pulled toward the new notch.
        if (IsSleeping)
            PlaceAt(stateIndex);
        base.ChangeStateController(stateIndex);
    }

    /// <summary>Follows a twin rope, without an event.</summary>
    public void ChangeCopyRopeState(int state)
    {
        PlaceAt(state);
        _stateIndex = state;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _surfaceMarker = Require<SurfaceMarker>();
        _rb = Require<Rigidbody>();
    }

    protected override void OnStart()
    {
        (_lowerLimitPos, _upperLimitPos) = (Height + _lowerLimit, Height + _upperLimit);
        // The notches split the travel evenly: limits of -0.6 and 0 with four states put them 0.2
        // metres apart. It takes at least two states, or this divides by zero, and limits that do
        // not both lie on one side of the start.
        _step = (MathF.Abs(_lowerLimit) + MathF.Abs(_upperLimit)) / (_numOfStates - 1);
        // Has to come first, because the next call places the handle only on a sleeping rope.
        SetSleeping(true);
        ChangeStateController(_stateOnStart);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartUpdates(PersistentUpdateType.Fixed, KeepWithinLimits);
        _surfaceMarker.OnSurfaceGrab += OnGrab;
        _surfaceMarker.OnSurfaceRelease += OnRelease;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopUpdates(PersistentUpdateType.Fixed);
        _surfaceMarker.OnSurfaceGrab -= OnGrab;
        _surfaceMarker.OnSurfaceRelease -= OnRelease;
        _audioLoop.FadeOut();
    }

    protected override void Poll()
    {
        if (IsSleeping)
        {
            _audioLoop.FadeOut();
            return;
        }

        var height = Height;
        // Positive when the handle hangs below the notch of its state. With a step of 0.2, state 1
        // gives way to state 2 once the handle is more than 0.1 below its notch. One poll moves
        // one state, so a fast pull catches up over several.
        var belowNotch = HeightOf(_stateIndex) - height;
        if (_stateIndex + 1 < _numOfStates && belowNotch > _step / 2f)
            ChangeStateController(_stateIndex + 1);
        else if (_stateIndex > 0 && belowNotch < -_step / 2f)
            ChangeStateController(_stateIndex - 1);

        Delta = MathF.Abs(height - _lastJointPosition);
        if (Delta == 0f)
            _audioLoop.FadeOut();
        else
            _audioLoop.Play(_audioEventSystem.RollerChainLoop, Transform, Scalar.Clamp01(Delta * RattleVolume));

        _lastJointPosition = height;
        DragProgress = Scalar.InverseLerp(_upperLimitPos, _lowerLimitPos, height);
    }

    private float HeightOf(int state) => _upperLimitPos - _step * state;

    private void PlaceAt(int state)
    {
        // The last position moves along, so that Poll does not take the jump for a pull and
        // rattle.
        Height = _lastJointPosition = HeightOf(state);
        // Four states give 0, 0.5, 0.75 and 1.
        DragProgress = state == 0 ? 0f : (state + 1f) / _numOfStates;
    }

    private void KeepWithinLimits()
    {
        if (IsSleeping || (Height >= _lowerLimitPos && Height <= _upperLimitPos))
            return;

        _rb.Velocity = Vector3.Zero;
        Height = Scalar.Clamp(Height, _lowerLimitPos, _upperLimitPos);
    }

    private void OnGrab(SurfaceDetector paw, SurfaceMarker marker) => SetSleeping(false);

    private void OnRelease(SurfaceDetector paw, SurfaceMarker marker)
    {
        // Has to come before the sleep, since it does nothing on a sleeping rope.
        KeepWithinLimits();
        SetSleeping(true);
    }
}
