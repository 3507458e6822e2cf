using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// A socket that holds by a joint, and lets go when that is pulled hard enough in the right direction.
/// </summary>
public sealed class SocketJoint : SocketBase
{
    internal Rigidbody _rigidbody;

    /// <summary>Otherwise the held thing's weight is moved to the attach point, so that it has no leverage.</summary>
    internal bool _isFixedJoint;

    /// <summary>Its forward axis is the way out; without one, the attach point's.</summary>
    internal Transform? _breakForward;

    /// <summary>The dot product of a pull with the way out must be more than this.</summary>
    internal float _breakAngle;

    private readonly Dictionary<Socketable, Joint> _joints = [];

    internal override bool HoldsByJoint => true;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (CanUnattach && IsOverloaded())
            ForceUnattach(dueToDisabling: false);
    }

    protected override void Hover(Socketable socketable)
    {
        Log.Info("Hover");
        base.Hover(socketable);
    }

    protected override void Unhover(Socketable socketable)
    {
        Log.Info("Unhover");
        base.Unhover(socketable);
    }

    protected override void Attach(Socketable socketable, bool force)
    {
        if (Holds(socketable))
            return;

        Log.Info("Attach");
        socketable.OnAttachAnimationEnd += AddJoint;
        base.Attach(socketable, force);
    }

    protected override void Unattach(Socketable socketable, bool force)
    {
        if (!Holds(socketable) || (socketable.NeedForceToUnattach && !force))
            return;

        Log.Info("Unattach");
        if (_joints.Remove(socketable, out var joint))
        {
            joint.Enabled = false;
            joint.Destroy();
            socketable.Rigidbody.ResetCentreOfMass();
        }

        base.Unattach(socketable, force);
    }

    private bool IsOverloaded()
    {
        var wayOut = (_breakForward ?? _attachPoint).Forward;
        foreach (var (socketable, joint) in _joints)
        {
            var pull = joint.CurrentForce;
            if (
                socketable.BreakForce > 0f
                && pull.Length() > socketable.BreakForce
                && Vector3.Dot(pull.Normalized, wayOut) > _breakAngle
            )
                return true;
        }

        return false;
    }

    private void AddJoint(Socketable socketable)
    {
        socketable.OnAttachAnimationEnd -= AddJoint;
        if (!Holds(socketable) || _joints.ContainsKey(socketable))
            return;

        Log.Info("AddJoint");
        Place(socketable);

        // The animation left it kinematic, and no joint can carry that.
        var body = socketable.Rigidbody;
        body.IsKinematic = false;
        _joints[socketable] = _rigidbody.SceneObject.Add(
            _isFixedJoint ? new FixedJoint { ConnectedBody = body } : JoinAtAttachPoint(body)
        );
    }

    private Joint JoinAtAttachPoint(Rigidbody body)
    {
        var point = _attachPoint.Position;
        body.CentreOfMass = body.Transform.InverseTransformDirection(point - body.Transform.Position);
        return new SixAxisJoint
        {
            ConnectedBody = body,
            Anchor = _rigidbody.Transform.InverseTransformPoint(point),
            LinearMotion = AxisMotion.Locked,
            AngularMotion = AxisMotion.Locked,
        };
    }
}
