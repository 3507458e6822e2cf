using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers;

/// <summary>
/// A lock or key made of rigid bodies: the lock holds its key by a joint, until that is pulled too hard.
/// </summary>
public sealed class RigidbodyAttacher : SearchingAttacher<RigidbodyAttacher>
{
    /// <summary>Whether a pull can take the key out.</summary>
    public bool IsKeyCanDettached = true;

    /// <summary>Whether a key in a paw or the mouth may be seated.</summary>
    public bool CanBeAttachedWhenGrabbed = true;

    public bool DropKeyOnAttach;

    /// <summary>A lock must have one.</summary>
    internal SixAxisJoint? joint;

    /// <summary>Seconds.</summary>
    internal float _attachDuration = 0.05f;

    /// <summary>Frees the joint while it holds no key; otherwise it then ties the lock to the world.</summary>
    internal bool setToFreeOnDettach;

    /// <summary>Newtons that tear the key out while a paw holds it.</summary>
    internal float _dettachForceOnGrab = 70f;

    /// <summary>Newtons that tear it out otherwise.</summary>
    internal float _dettachForceOnFree = 70f;

    private (AxisMotion X, AxisMotion Y, AxisMotion Z) _defaultLinearMotion;
    private (AxisMotion X, AxisMotion Y, AxisMotion Z) _defaultAngularMotion;

    public SixAxisJoint Joint => joint ??= Require<SixAxisJoint>();

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    /// <summary>The pull that last tore a key out.</summary>
    [Uncalled]
    public Vector3 JointForceOnDettach { get; private set; }

    private protected override float BlockSeconds => 0.5f;

    public void AttachKey()
    {
        if (KeyAttacher is { } key)
            Seat(key);
    }

    public void AttachKey(RigidbodyAttacher keyAttacher) => Offer(keyAttacher);

    /// <summary>Lets the key go if the joint is overloaded or a paw is pulling at it.</summary>
    public void TryDetachKey()
    {
        if (!IsKeyCanDettached || !IsKeyAttached || !IsKeyCanBeActioned || KeySurfaceMarker is not { } marker)
            return;

        var paw = marker.FirstTouchedSurfaceDetector;
        var limit = marker.IsGrabbed ? _dettachForceOnGrab : _dettachForceOnFree;
        if (Joint.CurrentForce.Length() <= limit && paw is not { IsPullingAway: true })
            return;

        JointForceOnDettach = Joint.CurrentForce;
        Joint.ConnectedBody = null;
        paw?.Grabber.Release();
        paw?.Grabber.Grab(SurfaceType.Dynamic, marker.SceneObject, 0f, null);
        DetachKey(isPermanent: false);
    }

    public void ChangeJointMotionToFree() => Joint.LinearMotion = Joint.AngularMotion = AxisMotion.Free;

    public void ChangeJointMotionToDefault()
    {
        (Joint.XMotion, Joint.YMotion, Joint.ZMotion) = _defaultLinearMotion;
        (Joint.AngularXMotion, Joint.AngularYMotion, Joint.AngularZMotion) = _defaultAngularMotion;
    }

    protected override void OnWake()
    {
        if (IsKey)
            return;

        _defaultLinearMotion = (Joint.XMotion, Joint.YMotion, Joint.ZMotion);
        _defaultAngularMotion = (Joint.AngularXMotion, Joint.AngularYMotion, Joint.AngularZMotion);
        if (setToFreeOnDettach)
            ChangeJointMotionToFree();
    }

    protected override void OnStart()
    {
        if (_isNeedAttachKeyOnStart)
            After(Wait.Frame, AttachKey);
    }

    private protected override void Poll()
    {
        TryAttachKey();
        TryDetachKey();
    }

    private protected override bool MayTake(RigidbodyAttacher key) =>
        Type == AttacherLogicType.LineCastBasedLock || !key.Marker.IsMouthGrabbed;

    private protected override void OnKeyInTrigger(RigidbodyAttacher key) => Choose(key);

    private protected override bool Seat(RigidbodyAttacher key)
    {
        if (!CanBeAttachedWhenGrabbed && (key.Marker.IsGrabbed || key.Marker.IsMouthGrabbed))
            return false;

        Move(key);
        return true;
    }

    private protected override void Unseat(RigidbodyAttacher key)
    {
        if (setToFreeOnDettach)
            ChangeJointMotionToFree();
        Joint.ConnectedBody = null;
    }

    private void Move(RigidbodyAttacher key)
    {
        if (DropKeyOnAttach)
            key.Marker.ReleaseFromPaws();
        if (setToFreeOnDettach)
            ChangeJointMotionToDefault();

        key.Marker.CanBeMouthGrabbed = false;
        var start = key.Transform.Position;
        var slide = Tweens.Progress(
            _attachDuration,
            t => key.Transform.Position = Vector3.LerpClamped(start, LockTransform.Position, t)
        );
        BeginMove(key)
            .Append(slide.Eased(Ease.InOutSine))
            .Join(key.Transform.TweenRotation(LockTransform.Rotation, _attachDuration).Eased(Ease.InOutSine))
            .OnComplete(() =>
            {
                Joint.ConnectedBody = key.Rigidbody;
                MarkSeated(key);
            });
        Block(isPermanent: false);
    }
}
