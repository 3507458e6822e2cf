using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>
/// Takes along what lies in a vessel that the paw lifts, since a held prop collides with nothing. It falls out of one
/// that is tipped up.
/// </summary>
[ExecutionOrder(ObjectGrabber.Order + 1)]
public sealed class Contents : Behaviour
{
    /// <summary>Degrees.</summary>
    private const float Spills = 70f;

    /// <summary>Seconds until what was let go lies in the vessel again, or beside it.</summary>
    private const float LandingTime = 0.3f;

    /// <summary>Metres a second. Thrown faster than that, a vessel empties itself on the way.</summary>
    private const float ThrownSpeed = 2f;

    /// <summary>Of what leaves it then, as a share of the vessel's own speed.</summary>
    private const float Scatter = 0.3f;

    /// <summary>In the vessel's own space.</summary>
    internal Bounds _inside;

    private readonly List<Collider> _found = [];
    private readonly List<(SurfaceMarker Thing, Vector3 Position, Quaternion Rotation)> _carried = [];
    private GrabbableObject _vessel;
    private bool _isCarrying;

    /// <summary>Some of it may have fallen out.</summary>
    public event Action? OnLanded;

    /// <summary>Also for a moment after it was let go, until it lies somewhere.</summary>
    public bool IsAway { get; private set; }

    /// <summary>On its way to where it is put, the vessel collides with nothing either.</summary>
    private bool IsAloft =>
        _vessel.IsGrabbed
        || (_vessel.SurfaceMarker.Bodies is [{ IsDestroyed: false } body, ..] && body.ExcludedLayers == LayerMask.All);

    public bool Holds(SurfaceMarker thing) =>
        !thing.IsDestroyed && _inside.Contains(Transform.InverseTransformPoint(thing.Transform.Position));

    protected override void OnWake() => _vessel = Require<GrabbableObject>();

    protected override void OnEnable() => _vessel.OnGrabbed += Take;

    protected override void OnDisable()
    {
        _vessel.OnGrabbed -= Take;
        LetGo();
        IsAway = false;
    }

    protected override void OnLateFrame()
    {
        if (!_isCarrying)
            return;

        if (!IsAloft || Vector3.Angle(Transform.Up, Vector3.Up) > Spills)
        {
            LetGo();
            return;
        }

        _carried.RemoveAll(static each => !IsInPlay(each.Thing));
        foreach (var (thing, position, rotation) in _carried)
        {
            thing.Transform.SetPose(Transform.TransformPoint(position), Transform.Rotation * rotation);
            Settle(thing, Vector3.Zero);
        }
    }

    private void Take(GrabbableObject vessel)
    {
        LetGo();
        Physics.OverlapBox(
            Transform.TransformPoint(_inside.Centre),
            _inside.Extents,
            Transform.Rotation,
            _found,
            LayerMask.Of(GameLayers.Dynamic),
            QueryTriggers.Ignore
        );
        foreach (var collider in _found)
            if (
                collider.GetInParent<SurfaceMarker>() is { SurfaceRigidbodies.Length: > 0, IsGrabbed: false } thing
                && thing != vessel.SurfaceMarker
                && !_carried.Exists(each => each.Thing == thing)
                && Holds(thing)
            )
                Carry(thing);
        IsAway = _isCarrying = _carried.Count > 0;
    }

    private void Carry(SurfaceMarker thing)
    {
        SetAloft(thing, true);
        thing.Get<GrabbableObject>()?.HierarchyObjectsToLayer(GameLayers.Overlay);
        _carried.Add(
            (
                thing,
                Transform.InverseTransformPoint(thing.Transform.Position),
                Quaternion.Inverse(Transform.Rotation) * thing.Transform.Rotation
            )
        );
    }

    private void LetGo()
    {
        if (!_isCarrying)
            return;

        _isCarrying = false;
        var speed = _vessel.SurfaceMarker.Bodies is [{ IsDestroyed: false } body, ..] ? body.Velocity : Vector3.Zero;
        foreach (var (thing, _, _) in _carried)
        {
            if (!IsInPlay(thing))
                continue;
            thing.Get<GrabbableObject>()?.ResetHierarchyObjectsLayer();
            SetAloft(thing, false);
            Settle(thing, speed.Length() > ThrownSpeed ? speed + Scattered(speed.Length()) : speed);
        }
        _carried.Clear();
        After(LandingTime, Land);
    }

    private Vector3 Scattered(float speed) =>
        Quaternion.Euler(0f, Random.Range(0f, 360f), 0f) * new Vector3(0f, 1f, 1f) * (speed * Scatter);

    private void Land()
    {
        if (_isCarrying)
            return;
        IsAway = false;
        OnLanded?.Invoke();
    }

    /// <summary>It may have been eaten or cut up.</summary>
    private static bool IsInPlay(SurfaceMarker thing) =>
        thing is { IsDestroyed: false, IsActiveAndEnabled: true, SurfaceType: SurfaceType.Dynamic };

    private static void SetAloft(SurfaceMarker thing, bool isAloft)
    {
        foreach (var body in thing.SurfaceRigidbodies)
            (body.IsKinematic, body.ExcludedLayers) = (isAloft, isAloft ? LayerMask.All : LayerMask.None);
        if (thing.Get<GrabbableObject>() is { } loose)
            ObjectGrabber.UpdateBatchingObjectStatus(loose, canBatch: !isAloft);
    }

    private static void Settle(SurfaceMarker thing, Vector3 velocity)
    {
        foreach (var body in thing.SurfaceRigidbodies)
        {
            (body.Position, body.Rotation) = (body.Transform.Position, body.Transform.Rotation);
            (body.Velocity, body.AngularVelocity) = (velocity, Vector3.Zero);
        }
    }
}
