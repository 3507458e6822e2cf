/*
 * Drives a toy about by small physics impulses. Two routines share IsEnabled: Drive runs from the
 * start and calls Steer only while the flag is set, and RunUntilCaught, begun afresh by EnableToy,
 * clears it through DisableToy once a paw touches the mouse. Steer picks a target, asks
 * IsBackingOff whether the mouse is stuck, and gives it a push. TeleportToHole brings the mouse
 * home, even out of a paw or a mouth.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.MouseGames;

/// <summary>A clockwork mouse that drives about until a paw touches it.</summary>
public sealed class MouseToy : Behaviour
{
    // Metres.
    private const float RoamRadius = 4f;
    private const float ArrivalDistance = 0.3f;

    /// <summary>Degrees.</summary>
    private const float StraightEnough = 10f;

    // Seconds.
    private const float HeadStart = 2f;
    private const float PushInterval = 0.05f;
    private const float ShortestErrand = 3f;
    private const float LongestErrand = 5f;
    private const float PatienceWhenStuck = 0.6f;
    private const float ReversingTime = 0.7f;

    /// <summary>Metres. One that gets no further is stuck.</summary>
    private const float Progress = 0.05f;

    internal ArrowMarker _arrowMarker;
    internal CenterOfMassSetter centerOfMassSetter;

    /// <summary>The impulse of one push forwards, in newton seconds.</summary>
    internal float _moveSpeed;

    /// <summary>The impulse of one push round, in newton metre seconds.</summary>
    internal float _rotationSpeed;

    private readonly LoopingSound _engineLoop = new();
    private AudioEventSystem _audioEventSystem;
    private ObjectInteractor? _objectInteractor;
    private SurfaceMarker _surfaceMarker;
    private GrabbableObject _grabbableObject;
    private Routine? _run;
    private float _floorLevel;
    /// <summary>
    /// A moment on the Time.Now clock. It starts at 0, so the first call of Steer chooses a target
    /// at once.
    /// </summary>
    private float _nextTargetAt;
    private Vector3 _lastPlace;
    private float _leftLastPlaceAt;
    private float _reversesUntil;

    /// <summary>It drives, and waits to be caught.</summary>
    public bool IsEnabled { get; set; }

    public bool IsInHole { get; set; }

    public bool IsMoving { get; private set; }
    public Vector3 MoveTergetPosition { get; private set; }
    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    public void Construct(AudioEventSystem audioEventSystem, ObjectInteractor? objectInteractor) =>
        (_audioEventSystem, _objectInteractor) = (audioEventSystem, objectInteractor);

    public void EnableToy()
    {
        IsEnabled = true;
        _arrowMarker.EnableArrow();
        _engineLoop.Play(_audioEventSystem.MouseToyEngineLoop, Transform);
        _run?.Stop();
        _run = StartRoutine(RunUntilCaught());
        centerOfMassSetter.SetCenterOfMassPosition();
    }

    public void DisableToy()
    {
        // RunUntilCaught also ends by calling this and so stops itself, which cuts nothing short
        // as it has no steps left.
        _run?.Stop();
        _engineLoop.FadeOut();
        _arrowMarker.DisableArrow();
        IsEnabled = IsMoving = false;
    }

    public void TeleportToHole(MouseHole hole)
    {
        // The paw and the mouth have to let go before the move, or they would still hold the
        // mouse.
        if (_grabbableObject.IsGrabbed)
            _objectInteractor?.GetInteractor<ObjectGrabInteractor>()?.EmptyInteract();
        GetInChildren<MouthAttach>()?.ForceMouthRelease();
        Rigidbody.Velocity = Rigidbody.AngularVelocity = Vector3.Zero;
        Require<DissolveTeleporter>().Teleport(hole.Transform);
    }

    /// <summary>Whether it may be picked up.</summary>
    public bool InteractBlock() => !IsInHole;

    protected override void OnWake()
    {
        _surfaceMarker = Require<SurfaceMarker>();
        _grabbableObject = Require<GrabbableObject>();
        _floorLevel = Transform.Position.Y;
    }

    protected override void OnEnable() => _grabbableObject.InteractBlockers.Add(InteractBlock);

    protected override void OnDisable()
    {
        _grabbableObject.InteractBlockers.Remove(InteractBlock);
        _engineLoop.Stop();
    }

    protected override void OnStart() => StartRoutine(Drive());

    private IEnumerator<Wait> RunUntilCaught()
    {
        // Touches are not looked at during the head start; a paw still on the mouse when it ends
        // stops it at once.
        yield return Wait.Seconds(HeadStart);
        while (!_surfaceMarker.IsPawTuched)
            yield return Wait.Frame;
        DisableToy();
    }

    private IEnumerator<Wait> Drive()
    {
        while (true)
        {
            // A push is followed by 0.05 s and then one more frame, so there are fewer than 20
            // pushes a second. Without a push, Steer is tried again on the next frame.
            if (IsEnabled && Steer())
                yield return Wait.Seconds(PushInterval);
            yield return Wait.Frame;
        }
    }

    /// <summary>Pushes it towards its target, or finds it another if it is there.</summary>
    private bool Steer()
    {
        if (Time.Now >= _nextTargetAt)
        {
            _nextTargetAt = Time.Now + Random.Range(ShortestErrand, LongestErrand);
            ChooseTarget();
        }
        var (way, forward) = ((MoveTergetPosition - Transform.Position) with { Y = 0f }, Transform.Forward);
        IsMoving = way.Length() > ArrivalDistance;
        if (!IsMoving)
        {
            ChooseTarget();
            return false;
        }
        if (IsBackingOff())
        {
            // Turning while it reverses leaves the mouse facing another way, so that it does not
            // drive straight back into the same obstacle.
            Rigidbody.AddForce(forward * -_moveSpeed, ForceMode.Impulse);
            Rigidbody.AddTorque(Vector3.Up * _rotationSpeed, ForceMode.Impulse);
            return true;
        }
        if (Vector3.Angle(forward, way) > StraightEnough)
        {
            // The sign of the cross product's Y gives the side. Facing (0, 0, 1) with the target
            // along (1, 0, 0), it is 1 × 1 − 0 × 0 = 1, a positive turn about up. A target
            // straight behind gives 0 and takes the negative turn.
            var isToTheRight = way.X * forward.Z - way.Z * forward.X > 0f;
            Rigidbody.AddTorque(Vector3.Up * (isToTheRight ? _rotationSpeed : -_rotationSpeed), ForceMode.Impulse);
        }
        Rigidbody.AddForce(forward * _moveSpeed, ForceMode.Impulse);
        return true;
    }

    /// <summary>It reverses out of a corner in which it has got stuck.</summary>
    private bool IsBackingOff()
    {
        if (Time.Now < _reversesUntil)
            return true;
        if (Vector3.Distance(Transform.Position, _lastPlace) > Progress)
            (_lastPlace, _leftLastPlaceAt) = (Transform.Position, Time.Now);
        if (Time.Now - _leftLastPlaceAt < PatienceWhenStuck)
            return false;
        // Both times lie ahead, so patience is counted from the end of the reversing. Stuck at 10
        // s, the mouse backs off until 10.7 s and cannot be found stuck again before 11.3 s.
        _leftLastPlaceAt = _reversesUntil = Time.Now + ReversingTime;
        return true;
    }

    /// <summary>
    /// The point is taken round the mouse's present place, not its starting place, so over several
    /// errands it can stray further than RoamRadius from where it began.
    /// </summary>
    private void ChooseTarget() =>
        MoveTergetPosition = Transform.TransformPoint(Random.InsideUnitSphere * RoamRadius) with { Y = _floorLevel };
}
