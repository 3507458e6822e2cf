/*
 * Holds the fish's life, weight and surroundings. Paws and the water don't change its state
 * directly: they write TargetEnvironmentState, and ApplyRequests, run by the update handle while
 * the fish is enabled, carries the wish out in ChangeEnvironment. That sets gravity, damping and
 * sounds for the new surroundings and starts the wagging. Movement wishes go the same way through
 * ChangeMoveState. Construct must come before OnEnable, which uses the handle, and OnWake fills
 * the bodies and markers that the rest relies on.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Updates;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Foods;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Aquariums;

/// <summary>A jointed fish that swims in water, flaps in air, goes stiff in a paw and dies when it is cooked.</summary>
public sealed partial class AquariumFish : Behaviour, IActivationHandler
{
    /// <summary>Seconds after a scene load before it takes note of where it is.</summary>
    private const float SettlingSeconds = 1f;
    private const float LinearDampingInAir = 0.05f;
    private const float AngularDampingInAir = 1f;
    private const float BrakeDelayPerSpeed = 0.1f;
    private const float LeastBrakeDelay = 0.1f;
    private const float BrakeDamping = 10f;
    private const float BrakeSeconds = 1f;

    /// <summary>
    /// The wish, where CurrentFishEnvironmentState is the fact. A later wish replaces one that has
    /// not been carried out yet.
    /// </summary>
    public FishEnvironmentState TargetEnvironmentState;

    internal float _linearDampingInWater;
    internal float _angularDampingInWater;

    /// <summary>Kilograms in all.</summary>
    internal float _weight;

    private UpdateHandle _updateHandle;
    private ArticulationBody _root;
    private SurfaceMarker[] _surfaceMarkers = [];
    private Speedometer _speedometer;
    private Food _food;
    private AudioPlayerDynamic? _knocks;
    private Tween? _brake;

    public bool IsAlive { get; private set; }
    public FishEnvironmentState CurrentFishEnvironmentState { get; private set; }
    public ArticulationBody[] Bodies { get; private set; } = [];

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    public void SetStateInPaw(SurfaceDetector sensor, SurfaceMarker marker) => Request(FishEnvironmentState.InPaw);

    public void SetStateInAir(SurfaceDetector sensor, SurfaceMarker marker) => Request(FishEnvironmentState.InAir);

    /// <summary>
    /// IsAlive goes first, so that a later change of surroundings starts no wagging. Focus is
    /// stopped because its end would replace the None asked for here with RandomMove.
    /// </summary>
    public void KillFish()
    {
        IsAlive = false;
        Stiffen();
        _focusOnTargetCoroutine?.Stop();
        TargetMoveState = FishMoveState.None;
    }

    public void SetDamping(float linear, float angular)
    {
        foreach (var body in Bodies)
            (body.LinearDrag, body.AngularDrag) = (linear, angular);
    }

    /// <summary>
    /// Spreads the weight evenly over the joints: 0.3 kilograms on six bodies makes 0.05 each.
    /// </summary>
    public void OnActivateObject()
    {
        foreach (var body in Bodies)
            body.Mass = _weight / Bodies.Length;
    }

    /// <summary>
    /// Puts the whole weight on the first body, until the next activation spreads it again. Needs
    /// at least one body.
    /// </summary>
    public void OnDeactivateObject() => Bodies[0].Mass = _weight;

    protected override void OnWake()
    {
        (_root, _food, _speedometer) = (Require<ArticulationBody>(), Require<Food>(), Require<Speedometer>());
        _surfaceMarkers = GetAllInChildren<SurfaceMarker>();
        _knocks = Get<AudioPlayerDynamic>();
        Bodies = GetAllInChildren<ArticulationBody>();
        // Gives the base speeds as a pace until the first change of state sets another.
        SetPace(1f, 1f);
    }

    protected override void OnEnable()
    {
        _food.OnStartCook += KillFish;
        _updateHandle.Start(PersistentUpdateType.Regular, ApplyRequests);
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab += SetStateInPaw;
            marker.OnSurfaceRelease += SetStateInAir;
        }
    }

    protected override void OnDisable()
    {
        _food.OnStartCook -= KillFish;
        _updateHandle.Stop(PersistentUpdateType.Regular);
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab -= SetStateInPaw;
            marker.OnSurfaceRelease -= SetStateInAir;
        }
    }

    protected override void OnStart()
    {
        // Must be set before a state is applied, since the swimming states and the wagging ask for
        // it.
        IsAlive = true;
        StartRoutine(Swim());
        StartRoutine(Gulp());
        StartRoutine(FlickFins());
        StartRoutine(TrailVeil());
    }

    /// <summary>
    /// A wish for the state that the fish is in already changes nothing.
    /// </summary>
    private void Request(FishEnvironmentState state)
    {
        if (CurrentFishEnvironmentState != state)
            TargetEnvironmentState = state;
    }

    private void ApplyRequests()
    {
        // A wish made while the scene settles is kept and carried out once the second is over.
        // Movement wishes don't wait.
        if (TargetEnvironmentState != CurrentFishEnvironmentState && Time.SinceSceneLoad >= SettlingSeconds)
            ChangeEnvironment();
        if (TargetMoveState != CurrentFishMoveState)
            ChangeMoveState();
    }

    private void ChangeEnvironment()
    {
        var isInWater = TargetEnvironmentState == FishEnvironmentState.InWater;
        // A fish in the air that a paw still holds by any of its markers is not let into the
        // water. The wish stays in place, so this is tried again at each update until the paw lets
        // go.
        if (
            isInWater
            && CurrentFishEnvironmentState == FishEnvironmentState.InAir
            && Array.Exists(_surfaceMarkers, static marker => marker.IsGrabbed)
        )
            return;

        // Set only after the check above, because a state that equals the wish would end the
        // retries.
        CurrentFishEnvironmentState = TargetEnvironmentState;
        foreach (var body in Bodies)
            body.UsesGravity = !isInWater;

        // It may brush against the glass, but doesn't slap it.
        _knocks?.Enabled = !isInWater;

        // A brake left running would give a fish that has been taken out the water's damping.
        _brake?.Kill();
        Stiffen();
        if (isInWater)
            EnterWater();
        else
            SetDamping(LinearDampingInAir, AngularDampingInAir);
        // In a paw, or once dead, it starts no wagging and stays as Stiffen left it.
        if (IsAlive && CurrentFishEnvironmentState is FishEnvironmentState.InWater or FishEnvironmentState.InAir)
            _movementCoroutine = StartRoutine(Wag(isInWater));
    }

    /// <summary>
    /// Slows a fish that plunges in. After a delay both dampings run from the linear water value to
    /// 10 within a second, and then the water's own pair is put back. The delay grows with speed,
    /// so that a fast fish gets deeper first: 3 metres a second waits 0.3 seconds, and anything up
    /// to 1 waits 0.1.
    /// </summary>
    private void EnterWater()
    {
        SetDamping(_linearDampingInWater, _angularDampingInWater);
        _brake = Tweens
            .Value(_linearDampingInWater, BrakeDamping, BrakeSeconds, damping => SetDamping(damping, damping))
            .Delayed(MathF.Max(BrakeDelayPerSpeed * _speedometer.WorldLinearSpeed, LeastBrakeDelay))
            .OnComplete(() => SetDamping(_linearDampingInWater, _angularDampingInWater))
            .For(this);
    }
}
