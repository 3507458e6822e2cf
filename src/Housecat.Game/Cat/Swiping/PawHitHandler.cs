using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Swiping;

/// <summary>Plays the paw's swipes, which push things along its own forward direction, and its throws.</summary>
public sealed partial class PawHitHandler : Behaviour
{
    /// <summary>The share of a swipe's force that is left when a light tool makes it.</summary>
    private const float LightToolMultiplier = 0.25f;

    /// <summary>Metres from the eyes.</summary>
    private const float SwipeRange = 1f;

    /// <summary>The paw that props hear as hitting them.</summary>
    internal SurfaceDetector _surfaceDetector;

    internal Transform simpleHitSpherePoint;

    /// <summary>Metres.</summary>
    internal float simpleHitRadius;

    internal LayerMask simpleHitLayer;

    /// <summary>The impulse, in newton seconds, given to a body of one kilogram.</summary>
    [SetByContent]
    internal float simpleHitForce = 3f;

    /// <summary>The least and the greatest mass that the impulse is divided by. Both must be set above zero.</summary>
    internal Vector2 minMaxMassThrowInfluence;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float simpleHitDuration = 0.2f;

    /// <summary>The share of the swipe that passes before it lands.</summary>
    internal float forceHitOnDuration;

    private readonly List<Collider> _overlaps = [];
    private PawHitInteractor _hitInteractor;
    private ObjectInteractor _objectInteractor;
    private PlayerAnimator _playerAnimator;
    private AudioEventSystem _audioEventSystem;
    private Routine? _swipe;

    private ObjectGrabInteractor? GrabInteractor => _objectInteractor.GetInteractor<ObjectGrabInteractor>();

    /// <summary>As a swipe lands, also one in the air: the middle and the radius of what it reaches.</summary>
    public event Action<Vector3, float>? OnSwipe;

    private GrabbableObject? Held =>
        GrabInteractor?.RightGrabber.GrabbedObject is { IsDestroyed: false } held ? held : null;

    public void Construct(
        PawHitInteractor hitInteractor,
        ObjectInteractor objectInteractor,
        PlayerAnimator playerAnimator,
        AudioEventSystem audioEventSystem
    ) =>
        (_hitInteractor, _objectInteractor, _playerAnimator, _audioEventSystem) = (
            hitInteractor,
            objectInteractor,
            playerAnimator,
            audioEventSystem
        );

    /// <summary>Ignored while a swipe is under way.</summary>
    public void SimpleHit(float forceMultiplier)
    {
        if (_swipe is { IsDone: false })
            return;
        _playerAnimator.HitAnimation();
        _audioEventSystem.PlayOnObject(_audioEventSystem.PawSwipe, SceneObject);
        _swipe = StartRoutine(Swipe(forceMultiplier));
    }

    public void OnStartHit() => Held?.Get<IHitHandable>()?.OnStartHit();

    public void OnHit() => Held?.Get<IHitHandable>()?.OnHit();

    public void OnEndHit() => Held?.Get<IHitHandable>()?.OnEndHit();

    /// <summary>Strikes everything within the paw's reach, each thing once.</summary>
    public void SimpleForceHit(float forceMultiplier)
    {
        OnSwipe?.Invoke(simpleHitSpherePoint.Position, simpleHitRadius);
        Physics.OverlapSphere(
            simpleHitSpherePoint.Position,
            simpleHitRadius,
            _overlaps,
            simpleHitLayer,
            QueryTriggers.Ignore
        );
        var struck = new List<SurfaceMarker>();
        SurfaceMarkers.CollectDistinct(_overlaps, struck);
        foreach (var marker in struck)
            Strike(marker, Transform.Forward * simpleHitForce * forceMultiplier);
    }

    protected override void OnEnable()
    {
        _hitInteractor.OnSimpleHit += OnHitPressed;
        _hitInteractor.OnThrowHit += OnThrowPressed;
    }

    protected override void OnDisable()
    {
        _hitInteractor.OnSimpleHit -= OnHitPressed;
        _hitInteractor.OnThrowHit -= OnThrowPressed;
    }

    private void OnHitPressed() => SimpleHit(1f);

    private IEnumerator<Wait> Swipe(float forceMultiplier)
    {
        var windUp = simpleHitDuration * Scalar.Clamp01(forceHitOnDuration);
        OnStartHit();
        yield return Wait.Seconds(windUp);

        OnHit();
        SimpleForceHit(
            Held?.Get<UniqueHitAnimation>() is { PhysicForceOnHit: false } ? LightToolMultiplier : forceMultiplier
        );
        yield return Wait.Seconds(simpleHitDuration - windUp);

        OnEndHit();
    }

    private void Strike(SurfaceMarker marker, Vector3 force)
    {
        marker.Get<IHitInteractable>()?.OnHitInteract();
        marker.TouchForOneFrame(_surfaceDetector);
        if (marker.Bodies is not [{ IsDestroyed: false } body, ..])
            return;

        if (marker.Get<IHitInteractable>() is InteractableObject { IsControl: true } && !IsDeadAhead(marker))
            return;

        var mass = Math.Clamp(body.Mass, minMaxMassThrowInfluence.X, minMaxMassThrowInfluence.Y);
        body.AddForce(force / mass, ForceMode.Impulse);
    }

    /// <summary>A paw is wider than a button: of several side by side it presses only this one.</summary>
    private bool IsDeadAhead(SurfaceMarker marker) =>
        Graphics.MainCamera?.Gaze is { } gaze
        && Physics.Raycast(gaze, out var ahead, SwipeRange, simpleHitLayer, QueryTriggers.Ignore)
        && ahead.Collider.GetInParent<SurfaceMarker>() == marker;
}
