/*
 * Runs a pigeon that either hops between two perches or goes limp in the cat's paws.
 * OnAgentInAreaChange records whether the cat is near, and OnFrame calls FlyAway once the pigeon
 * also sees it. FlyAway builds the flight from tweens, and its completion swaps the perches and
 * allows the next flight. FeelTouch, called by the surface marker, stops any flight and hands the
 * body over to physics. _isChasedAway is set from take-off or touch and holds back further
 * flights, while WasTouched does the same for as long as the pigeon is limp.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Pigeons;

/// <summary>
/// Hops to its other perch when it sees the cat. Touched from behind, it goes limp and can be carried off.
/// </summary>
public abstract partial class Pigeon : AreaListener
{
    /// <summary>The cosine beyond which the cat is behind it.</summary>
    private const float BlindSpot = -0.5f;
    private const float FlightHeight = 1f;

    // Seconds.
    private const float AnimationFade = 0.1f;
    private const float TurnTime = 1f;
    private const float TakeOffTime = 0.25f;
    private const float LandingTime = 1f;

    /// <summary>Where it watches for the cat.</summary>
    internal DistanceCheckArea _area;
    internal SurfaceMarker _surfaceMarker;
    internal Animator _animator;

    /// <summary>Kinematic until it is touched.</summary>
    internal Rigidbody[] _rb;
    internal Collider[] _colliders = [];
    internal Transform _initialPoint;
    internal Transform _targetPoint;

    /// <summary>Metres a second.</summary>
    [SetByContent]
    internal float _flySpeed = 1f;

    private readonly LoopingSound _idleLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Sequence? _flySequence;
    private Tween? _turn;
    private bool _isChasedAway;
    private bool _isCatNearby;
    /// <summary>
    /// Flipped only when a flight completes, so a flight cut short leaves it naming the perch last
    /// left.
    /// </summary>
    private bool _isInInitialPosition = true;

    /// <summary>At each take-off, and at a touch that it did not see coming.</summary>
    public event Action? WasChasedAWay;

    public bool WasTouched { get; set; }

    [Uncalled]
    public Collider[] Colliders => _colliders;

    [Uncalled]
    public SurfaceMarker SurfaceMarker => _surfaceMarker;

    /// <summary>The marker whose paws squeeze it, while it is held.</summary>
    protected virtual SurfaceMarker? HeldMarker => _surfaceMarker.IsGrabbed ? _surfaceMarker : null;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Restores the animated, untouched state where the pigeon is; it doesn't move it back to a
    /// perch.
    /// </summary>
    [Uncalled]
    public void ResetLogic()
    {
        _isChasedAway = false;
        SetLimp(false);
    }

    public void FlyAway()
    {
        _isChasedAway = true;
        WasChasedAWay?.Invoke();
        StopFlying();
        _animator.CrossFade("TakeOff", AnimationFade);
        _audioEventSystem.PlayOnObject(_audioEventSystem.PigeonFlyAway, _surfaceMarker.SceneObject);

        var (body, perch) = (_surfaceMarker.Transform, _isInInitialPosition ? _targetPoint : _initialPoint);
        // Perches 3 m apart at 1 m/s give a flight of 3 s, wherever the body is at take-off.
        var duration = Vector3.Distance(_initialPoint.Position, _targetPoint.Position) / _flySpeed;
        // The target is put at the body's own height, so the pigeon turns level instead of
        // pitching. This tween is outside the sequence and doesn't share its take-off delay, which
        // is why StopFlying has two to kill.
        _turn = body.TweenLookAt(perch.Position.WithY(body.Position.Y), TurnTime);
        _flySequence = Tweens
            .Sequence()
            .Append(EaseFlight(body.TweenJump(perch.Position, FlightHeight, jumps: 1, duration)))
            .InsertCallback(MathF.Max(0f, duration - LandingTime), () => _animator.CrossFade("Land", AnimationFade))
            .Insert(duration / 2f, body.TweenRotation(perch.Rotation, duration / 2f))
            .Delayed(TakeOffTime)
            .OnComplete(() => (_isChasedAway, _isInInitialPosition) = (false, !_isInInitialPosition))
            .For(this);
    }

    protected abstract Tween EaseFlight(Tween flight);

    protected virtual void FeelTouch(SurfaceDetector paw, SurfaceMarker marker)
    {
        // Must come first: a running flight would go on moving a body that physics now owns.
        StopFlying();
        SetLimp(true);

        // A carried body is held still until it is put down.
        if (paw.Grabber.IsCarrying && paw.Grabber.GrabbedObject == marker.SceneObject)
            marker.Get<Rigidbody>()?.IsKinematic = true;
        // A touch during a flight raises no second event, as the take-off has already raised one.
        if (_isChasedAway)
            return;
        _isChasedAway = true;
        WasChasedAWay?.Invoke();
    }

    protected override void OnWake()
    {
        _surfaceMarker.CanBeMouthGrabbed = false;
        _surfaceMarker.OnSurfaceTouch += FeelTouch;
    }

    protected override void OnFrame()
    {
        // With no held marker the squeeze is 0, which lets the swelling go.
        Squeeze(HeldMarker?.Squeeze ?? 0f);
        if (_isCatNearby && !WasTouched && !_isChasedAway && SeesCat())
            FlyAway();
    }

    protected sealed override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _area || !Carries(agent, SurfaceType.Player))
            return;
        _isCatNearby = entered;
        if (entered && !WasTouched)
            _idleLoop.Play(_audioEventSystem.PigeonIdleLoop, _surfaceMarker.Transform);
        else
            _idleLoop.FadeOut();
    }

    private bool SeesCat()
    {
        var body = _surfaceMarker.Transform;
        // A cosine of -0.5 is 120 degrees, so it sees that far to either side of its forward
        // direction and misses the cat in the remaining 120 degrees behind. Without a main camera
        // it sees nothing.
        return Graphics.MainCamera is { } eye
            && Vector3.Dot((eye.Transform.Position - body.Position).Normalized, body.Forward) > BlindSpot;
    }

    private void StopFlying()
    {
        _flySequence?.Kill();
        _turn?.Kill();
    }

    private void SetLimp(bool isLimp)
    {
        // Limpness switches these together: the animator must be off while the bodies are
        // simulated, or both would pose the same limbs.
        WasTouched = _surfaceMarker.CanBeMouthGrabbed = isLimp;
        _animator.Enabled = !isLimp;
        foreach (var body in _rb)
            body.IsKinematic = !isLimp;
    }
}
