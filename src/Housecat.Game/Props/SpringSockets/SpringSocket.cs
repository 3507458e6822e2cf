using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Activity;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.SpringSockets;

/// <summary>Draws a plug of its type in on springs, and lets it go once it has been pulled far enough out.</summary>
public sealed partial class SpringSocket : Behaviour, IActivationHandler
{
    public enum SocketType
    {
        Pigeon = 0,
        Hydrant = 1,
        Plant = 2,
        WaterPistolMag = 3,
        BucketLidSmall = 4,
        BucketLidLarge = 5,
        Pipe = 6,
    }

    public SocketType Type;

    /// <summary>Metres.</summary>
    public float DetachDistance = 0.15f;

    /// <summary>Scales the springs, over the share of that distance that the plug is out.</summary>
    public Curve DetachCurve = Curve.Constant(1f);

    /// <summary>
    /// A plug pushed past its seat, along the attach point's forward axis, meets stiffer springs and stays in.
    /// </summary>
    public bool LimitPullingIn = true;

    public float PullingInForce = 1000f;
    public float SpringLinear = 3000f;
    public float DamperLinear = 100f;

    [SetByContent]
    public float SpringAngular = 1000f;

    [SetByContent]
    public float DamperAngular = 30f;

    /// <summary>Those that must not collide with a plugged plug's.</summary>
    public Collider[] IgnoreColliders = [];

    internal SpringPlug? _attachOnStart;

    private PersistentUpdateService _persistenceUpdateService;

    /// <summary>True for plugging, false for releasing.</summary>
    public event Action<SpringSocket, SpringPlug, bool>? OnBeforePlug;

    public event Action<SpringSocket, SpringPlug, bool>? OnPlug;

    /// <summary>The plug slides along its Z axis.</summary>
    public SixAxisJoint Joint => field ??= Require<SixAxisJoint>();

    /// <summary>Its own transform, unless set.</summary>
    public Transform AttachPoint
    {
        get => field ??= Transform;
        set;
    }

    public bool IsPlugged { get; private set; }

    /// <summary>Kept after a release, until that plug has left the search sphere.</summary>
    public SpringPlug? AttachedPlug { get; private set; }

    private UpdateHandle Updates => field ??= _persistenceUpdateService.CreateUpdateHandle(this);

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _persistenceUpdateService = persistentUpdateService;

    /// <param name="teleportToTarget">Seats it at once; otherwise the springs pull it in.</param>
    /// <param name="teleportReverse">Moves the socket to the plug instead.</param>
    public void Plug(SpringPlug plug, bool teleportToTarget, bool teleportReverse)
    {
        plug.Socket?.Unplug();
        Unplug();

        OnBeforePlug?.Invoke(this, plug, true);
        Physics.IgnoreCollisions(IgnoreColliders, plug.IgnoreColliders);

        // The joint takes the pose in which it is connected for its rest.
        var (moved, anchor, target) = teleportReverse
            ? (Transform, AttachPoint, plug.AttachPoint)
            : (plug.Body.Transform, plug.AttachPoint, AttachPoint);
        var (position, rotation) = (moved.Position, moved.Rotation);
        moved.AlignTransformByAnchorSet(anchor, target);
        Joint.ConnectedBody = plug.Body;
        if (!teleportToTarget)
            moved.SetPose(position, rotation);

        Joint.XMotion = Joint.YMotion = AxisMotion.Locked;
        Joint.UsesSlerpDrive = true;
        ScaleSprings(1f);
        AttachedPlug = plug;
        Report(plug, isPlugged: true);
    }

    public void Unplug()
    {
        if (!IsPlugged || AttachedPlug is not { } plug)
            return;

        OnBeforePlug?.Invoke(this, plug, false);
        Joint.ConnectedBody = null;
        Joint.LinearDrive = Joint.SlerpDrive = new(0f, 0f);
        Joint.LinearMotion = Joint.AngularMotion = AxisMotion.Free;
        Physics.IgnoreCollisions(IgnoreColliders, plug.IgnoreColliders, ignore: false);
        Report(plug, isPlugged: false);
    }

    public void OnActivateObject()
    {
        if (IsActiveAndEnabled)
            Updates.Start(PersistentUpdateType.Regular, Check);
    }

    public void OnDeactivateObject() => Updates.Stop(PersistentUpdateType.Regular);

    protected override void OnEnable() => OnActivateObject();

    protected override void OnDisable() => OnDeactivateObject();

    protected override void OnStart()
    {
        if (_attachOnStart is not null && _attachOnStart.Socket != this)
            Plug(_attachOnStart, teleportToTarget: false, teleportReverse: false);
    }

    private void Report(SpringPlug plug, bool isPlugged)
    {
        IsPlugged = isPlugged;
        OnPlug?.Invoke(this, plug, isPlugged);
        plug.UpdateState(this, isPlugged);
    }

    private void Check()
    {
        if (IsPlugged)
            Hold(AttachedPlug!);
        else
            Search();
    }

    private void Hold(SpringPlug plug)
    {
        var offset = plug.AttachPoint.Position - AttachPoint.Position;
        var share = Scalar.Clamp01(offset.Length() / DetachDistance);
        var isPushedIn = LimitPullingIn && Vector3.Dot(offset, AttachPoint.Forward) > 0f;
        ScaleSprings(isPushedIn ? share * PullingInForce : DetachCurve.Evaluate(share));
        if (plug.IsDestroyed || (!isPushedIn && offset.Length() > DetachDistance))
            Unplug();
    }

    private void ScaleSprings(float factor)
    {
        Joint.LinearDrive = new(SpringLinear * factor, DamperLinear);
        Joint.SlerpDrive = new(SpringAngular * factor, DamperAngular);
    }
}
