using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Takes the body off a prop at rest, so that the cat can stand on it, and gives it a new one at a paw's touch.
/// </summary>
public sealed class DynamicFreezer : Behaviour
{
    /// <summary>Metres a second.</summary>
    private const float StoppedSpeed = 0.001f;

    /// <summary>Seconds that a new body has to get moving.</summary>
    private const float StopGraceSeconds = 0.1f;

    /// <summary>Works with a rigid body. That is also so unless only an articulation body is set.</summary>
    public bool IsRigidbody;

    /// <summary>While the cat touches this, the prop stays frozen.</summary>
    internal SurfaceMarker _platformSurfaceMarker;

    internal Rigidbody? _rigidbody;
    internal ArticulationBody? _articulationBody;

    /// <summary>A paw's touch on any of these gives the body back.</summary>
    internal List<SurfaceMarker> _surfaceMarkers = [];

    internal List<ArticulationBody> _childArticulationBodies = [];
    internal CenterOfMassSetter? _centerOfMassSetter;

    /// <summary>Kilograms.</summary>
    internal float _weight = 100f;

    internal float _linearDamping = 0.05f;

    /// <summary>
    /// Freezes when the body falls asleep; otherwise when the speedometer on its object reads nothing.
    /// </summary>
    internal bool _isFreezeOnSleeping = true;

    private ChildJointSettings? _childJointSettings;
    private Speedometer? _speedometer;

    public event Action? OnSleeping;
    public event Action? OnStop;

    public bool IsFreezed { get; private set; }

    public bool IsSleeping { get; private set; }

    public bool IsStopped { get; private set; }

    private PhysicsBody? Body => (PhysicsBody?)_rigidbody ?? _articulationBody;

    public void Freeze()
    {
        Body?.DestroyNow();
        (_rigidbody, _articulationBody, IsFreezed) = (null, null, true);
        if (!IsRigidbody)
            _childArticulationBodies.ForEach(static link => link.IsImmovable = true);
        RefreshMarkers();
    }

    public void Unfreeze(SurfaceDetector? detector, SurfaceMarker? marker)
    {
        if (_platformSurfaceMarker.IsBodyTuched || _platformSurfaceMarker.IsPawTuched || Body is not null)
            return;

        if (IsRigidbody)
            _rigidbody = SceneObject.Add(new Rigidbody { Mass = _weight });
        else
            RestoreArticulation();
        _centerOfMassSetter?.SetCenterOfMassPosition();
        RefreshMarkers();

        IsFreezed = IsSleeping = false;
        After(StopGraceSeconds, () => IsStopped = false);
    }

    protected override void OnWake()
    {
        _speedometer = Get<Speedometer>();
        IsRigidbody |= _rigidbody is not null || _articulationBody is null;
        if (IsRigidbody)
            _articulationBody = null;
        else if (_childArticulationBodies is [var first, ..])
            _childJointSettings = ChildJointSettings.Of(first);
    }

    protected override void OnEnable() => _surfaceMarkers.ForEach(marker => marker.OnSurfaceTouch += Unfreeze);

    protected override void OnDisable() => _surfaceMarkers.ForEach(marker => marker.OnSurfaceTouch -= Unfreeze);

    protected override void OnStart() => Unfreeze(null, null);

    protected override void OnFrame()
    {
        if (!IsSleeping && Body is { IsSleeping: true })
        {
            IsSleeping = true;
            Report(OnSleeping, freezes: _isFreezeOnSleeping);
        }

        if (!IsStopped && _speedometer?.WorldLinearSpeed < StoppedSpeed)
        {
            IsStopped = true;
            Report(OnStop, freezes: !_isFreezeOnSleeping);
        }
    }

    private void Report(Action? listeners, bool freezes)
    {
        if (freezes)
            Freeze();
        listeners?.Invoke();
    }

    private void RestoreArticulation()
    {
        _articulationBody = SceneObject.Add(new ArticulationBody { Mass = _weight, LinearDrag = _linearDamping });
        foreach (var link in _childArticulationBodies)
        {
            link.IsImmovable = false;
            _childJointSettings?.ApplyTo(link);
        }
    }

    /// <summary>Or a swipe would push the body that is gone.</summary>
    private void RefreshMarkers() => Get<SurfaceMarker>()?.RefreshBodies();
}
