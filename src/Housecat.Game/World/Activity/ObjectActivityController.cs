using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Game.World.Activity;

/// <summary>Puts a prop to sleep when the cat is far away, and wakes it as it was when the cat comes near.</summary>
public sealed partial class ObjectActivityController : Behaviour
{
    /// <summary>Seconds for a new scene's props to settle.</summary>
    private const float StartUpTime = 3f;

    /// <summary>Others clear it while the prop must stay awake, as when it is held.</summary>
    public bool IsCatPresensDependent = true;

    /// <summary>Despite its name, setting this skips the sleep at the start of the scene.</summary>
    public bool IsMustBeDeactivatedOnStart;

    /// <summary>Wakes by the cat's wider area.</summary>
    public bool UseCatPrepareArea;

    /// <summary>Handlers outside the prop's own tree.</summary>
    internal Component[] associatedHandlers = [];

    private IActivationHandler[] _activityHandlerObjects = [];
    private IDeactivationBlocker[] _deactivationBlockers = [];
    private DistanceCheckSystem _distanceCheckSystem;
    private DistanceCheckAgent? _distanceCheckAgent;
    private Routine? _fallAsleepCoroutine;
    private Routine? _fallAsleepOnStartCoroutine;
    private int _presenceZonesCount;

    /// <summary>Awake.</summary>
    [NotCloned]
    public bool IsActive { get; set; } = true;

    [NotCloned]
    public bool IsCatNearby { get; set; }

    public bool IsWasOnStartForcedDeactivationCalled { get; private set; }

    private AreaFunction TargetWakeAreaType =>
        UseCatPrepareArea ? AreaFunction.CharacterPrepareToPresenceArea : AreaFunction.CharacterPresenceArea;

    private bool FollowsTheCat => IsCatPresensDependent && SceneObject.IsActiveInHierarchy;

    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    public void ActivateObject()
    {
        _fallAsleepCoroutine?.Stop();
        if (NeedToManipulatePhysicsBody)
            ActivateBodies();
        foreach (var handler in _activityHandlerObjects)
            if (!IsGone(handler))
                handler.OnActivateObject();
        IsActive = true;
    }

    /// <param name="isFirstRun">Sleeps at once, without waiting for blockers or for the bodies to rest.</param>
    /// <param name="force">Sleeps even a prop that does not follow the cat.</param>
    public void DeactivateObject(bool isFirstRun, bool force)
    {
        if (!(force ? SceneObject.IsActiveInHierarchy : FollowsTheCat))
            return;

        _fallAsleepCoroutine?.Stop();
        _fallAsleepCoroutine = StartRoutine(FallAsleep(isFirstRun));
    }

    public void DisableDeactivationCoroutines()
    {
        _fallAsleepOnStartCoroutine?.Stop();
        _fallAsleepCoroutine?.Stop();
    }

    // The count is kept whatever state the prop is in; a stale one would stop it from ever waking again.
    public void CheckCatInArea(DistanceCheckArea area)
    {
        if (area.AreaFunction != TargetWakeAreaType || _presenceZonesCount++ > 0 || !FollowsTheCat)
            return;

        IsCatNearby = true;
        DisableDeactivationCoroutines();
        if (!IsActive)
            ActivateObject();
    }

    public void CheckCatLeaveArea(DistanceCheckArea area)
    {
        if (area.AreaFunction != TargetWakeAreaType)
            return;

        _presenceZonesCount = Math.Max(0, _presenceZonesCount - 1);
        if (_presenceZonesCount == 0 && IsActive)
            DeactivateObject(isFirstRun: false, force: false);
    }

    protected override void OnWake()
    {
        GatherBodies();
        _activityHandlerObjects =
        [
            .. GetAllInChildren<IActivationHandler>().Union(associatedHandlers.OfType<IActivationHandler>()),
        ];
        _deactivationBlockers = GetAllInChildren<IDeactivationBlocker>();
        _distanceCheckAgent = Get<DistanceCheckAgent>();
    }

    protected override void OnEnable()
    {
        _fallAsleepOnStartCoroutine = After(StartUpTime, SleepIfCatIsAway);
        if (_distanceCheckAgent is null)
            return;

        // The cat may have come or gone while nobody was listening.
        _presenceZonesCount = _distanceCheckAgent.Areas.Count(area => area.AreaFunction == TargetWakeAreaType);
        IsCatNearby = _presenceZonesCount > 0;
        if (IsCatNearby && !IsActive && FollowsTheCat)
            ActivateObject();
        _distanceCheckAgent.OnAgentInArea += CheckCatInArea;
        _distanceCheckAgent.OnAgentLeaveArea += CheckCatLeaveArea;
    }

    protected override void OnDisable()
    {
        IsMustBeDeactivatedOnStart = false;
        _distanceCheckAgent?.OnAgentInArea -= CheckCatInArea;
        _distanceCheckAgent?.OnAgentLeaveArea -= CheckCatLeaveArea;
    }

    protected override void OnStart()
    {
        // Hosted elsewhere, so that switching the prop off meanwhile can't leave its links disabled.
        if (_articulationBodies.Length > 0)
            _distanceCheckSystem.StartRoutine(ResetArticulations());
    }

    private static bool IsGone(object part) => part is Component { IsDestroyed: true };

    private void SleepIfCatIsAway()
    {
        if (!IsMustBeDeactivatedOnStart && !IsCatNearby)
            DeactivateObject(isFirstRun: true, force: false);
    }

    private IEnumerator<Wait> FallAsleep(bool isFirstRun)
    {
        IsCatNearby = false;
        if (!isFirstRun)
        {
            foreach (var blocker in _deactivationBlockers)
                while (!IsGone(blocker) && !blocker.IsCanBeDeactivated())
                    yield return Wait.Frame;
            while (!AreBodiesAtRest())
                yield return Wait.Frame;
        }

        foreach (var handler in _activityHandlerObjects)
            if (!IsGone(handler))
                handler.OnDeactivateObject();
        if (NeedToManipulatePhysicsBody)
            DeactivateBodies();

        IsWasOnStartForcedDeactivationCalled |= isFirstRun;
        IsActive = false;
    }
}
