using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.CatHoles;

/// <summary>A cat-sized way out. Once a key sits in its lock, its doors slide open as the cat comes near.</summary>
public sealed partial class TransitionHole : TransitionAction
{
    /// <summary>Seconds for which the curtain plays on behind doors that have shut.</summary>
    private const float CurtainLinger = 2f;

    /// <summary>The level part of the dot product of the cat's gaze with the way to the hole.</summary>
    private const float LeastFacing = 0.6f;

    /// <summary>The doors are open just while the cat looks this way, key or no key.</summary>
    public bool UseViewCheck;

    /// <summary>Entering it takes the cat away.</summary>
    internal DistanceCheckArea _transitionArea;

    internal DistanceCheckArea _openDoorArea;
    internal ArticulationAttacher _attacher;
    internal SlideDoor _leftDoor;
    internal SlideDoor _rightDoor;

    /// <summary>The seated key slides with the first renderer in this one.</summary>
    internal SlideDoor _doorWithLock;

    internal ParticleSystem _doorVFX;

    /// <summary>There only while the way is locked.</summary>
    internal SceneObject? _lockedFront;

    private DistanceCheckSystem _distanceCheckSystem;
    private GlobalRenderingManager _globalRenderingManager;
    private Locomotion _locomotion;
    private DepthRenderingFeature? _depthFeature;
    private Routine? _stoppingCurtain;

    /// <summary>A key sits in the lock.</summary>
    public bool IsAcessible
    {
        get;
        private set
        {
            field = value;
            _lockedFront?.SetActive(!value);
        }
    }

    public bool IsDoorOpened { get; private set; }

    public bool IsCatNearby { get; private set; }

    private bool IsInView
    {
        get
        {
            var head = _locomotion.Rig.Head;
            var way = (Transform.Position - head.Position).Normalized;
            return Vector3.Dot(way with { Y = 0f }, head.Forward with { Y = 0f }) > LeastFacing;
        }
    }

    public void Construct(
        DistanceCheckSystem distanceCheckSystem,
        GlobalRenderingManager globalRenderingManager,
        Locomotion locomotion
    ) =>
        (_distanceCheckSystem, _globalRenderingManager, _locomotion) = (
            distanceCheckSystem,
            globalRenderingManager,
            locomotion
        );

    [Uncalled]
    public void ChangeTransitScene(SceneType sceneType) => _transitToScene = sceneType;

    protected override void OnWake()
    {
        SplitLabel();
        foreach (var renderer in _doorVFX.GetAllInChildren<Renderer>())
            SphereClipping.Apply(renderer.Materials, _doorVFX.Transform.Position);
    }

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += OnAgentEntered;
        _distanceCheckSystem.OnAgentLeaveArea += OnAgentLeft;
        _attacher.OnChildAttached += Unlock;
        _attacher.OnChildDetached += Lock;
    }

    protected override void OnDisable()
    {
        _distanceCheckSystem.OnAgentInArea -= OnAgentEntered;
        _distanceCheckSystem.OnAgentLeaveArea -= OnAgentLeft;
        _attacher.OnChildAttached -= Unlock;
        _attacher.OnChildDetached -= Lock;
    }

    protected override void OnFrame()
    {
        if (!UseViewCheck || IsInView == IsDoorOpened)
            return;

        if (IsDoorOpened)
            CloseDoors();
        else
            OpenDoors();
    }

    private static bool IsCat(DistanceCheckAgent agent) =>
        agent.Get<SurfaceMarker>() is { SurfaceType: SurfaceType.Player };

    /// <summary>A baked key is only a part of the door's looks, and waking it must not give it its body back.</summary>
    private static void SetBaked(ArticulationAttacher key, bool isBaked)
    {
        key.Enabled = key.ArticulationBody.Enabled = !isBaked;
        key.Marker.SurfaceColliders.FirstOrDefault()?.Enabled = !isBaked;
        key.activityController?.NeedToManipulatePhysicsBody = !isBaked;
    }

    private void Unlock(ArticulationAttacher key)
    {
        IsAcessible = true;
        IsCatNearby = Scene
            .FindAll<DistanceCheckAgent>()
            .Any(agent => IsCat(agent) && agent.Areas.Contains(_openDoorArea));
        if (IsCatNearby && !IsDoorOpened)
            OpenDoors();
        SetBaked(key, true);
        key.Transform.SetParent((_doorWithLock.GetInChildren<Renderer>() ?? (Component)_doorWithLock).Transform);
    }

    private void Lock(ArticulationAttacher key)
    {
        IsAcessible = false;
        SetBaked(key, false);
        if (IsDoorOpened)
            CloseDoors();
    }

    private void OnAgentEntered(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (!IsAcessible || !IsCat(agent))
            return;

        if (area == _transitionArea)
            ActivateTransition();
        if (area != _openDoorArea)
            return;

        IsCatNearby = true;
        OpenDoors();
    }

    private void OnAgentLeft(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (area != _openDoorArea || !IsCat(agent))
            return;

        IsCatNearby = false;
        CloseDoors();
    }

    private void OpenDoors()
    {
        if (UseViewCheck && !IsInView)
            return;

        _stoppingCurtain?.Stop();
        _depthFeature ??= _globalRenderingManager.GetRenderFeature<DepthRenderingFeature>();
        _depthFeature?.RegisterDepthUsage(this);
        _doorVFX.Play();
        _leftDoor.OpenDoor();
        _rightDoor.OpenDoor();
        IsDoorOpened = true;
    }

    private void CloseDoors()
    {
        _stoppingCurtain?.Stop();
        _leftDoor.CloseDoor();
        _rightDoor.CloseDoor();
        _stoppingCurtain = After(CurtainLinger, StopCurtain);
        IsDoorOpened = false;
    }

    private void StopCurtain()
    {
        _doorVFX.StopAndClear();
        _depthFeature?.UnregisterDepthUsage(this);
    }
}
