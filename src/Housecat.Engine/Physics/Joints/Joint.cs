using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Joints;

/// <summary>
/// Ties the body on its object to another, or to the world. The two are taken to be at rest in the pose they have when
/// the joint is enabled, or when its connected body, an anchor or an axis is set.
/// </summary>
public abstract class Joint : Component
{
    private Vector3 _connectedAnchor;
    private PhysicsBody? _own;
    private PhysicsBody? _other;
    private bool _isChanged;
    private bool _isBroken;

    private protected Joint() { }

    /// <summary>The body on its object; a rigid body is added if there is none.</summary>
    public PhysicsBody Body => Get<PhysicsBody>() ?? SceneObject.Add<Rigidbody>();

    /// <summary>None is the world. The joint lets go while that body's object is inactive or destroyed.</summary>
    public PhysicsBody? ConnectedBody
    {
        get;
        set => Rejoin(ref field, value);
    }

    /// <summary>In the local space of its own object.</summary>
    public Vector3 Anchor
    {
        get;
        set => Rejoin(ref field, value);
    }

    /// <summary>Whether the connected anchor is put where the anchor is.</summary>
    public bool HasAutomaticConnectedAnchor
    {
        get;
        set => Rejoin(ref field, value);
    } = true;

    /// <summary>In the connected body's local space, or in the world. Overwritten while it is automatic.</summary>
    public Vector3 ConnectedAnchor
    {
        get => _connectedAnchor;
        set
        {
            _connectedAnchor = value;
            if (HasAutomaticConnectedAnchor || !IsActiveAndEnabled)
                return;

            OtherEnd = OtherEnd with { Offset = OtherEnd.Offset with { Position = ConnectedOffset() } };
            Solver.Wake();
        }
    }

    /// <summary>The joint's X axis, in the local space of its own object.</summary>
    public Vector3 Axis
    {
        get;
        set => Rejoin(ref field, value);
    } = Vector3.Right;

    /// <summary>Whether the two bodies still collide with each other.</summary>
    public bool AllowsCollision
    {
        get;
        set
        {
            field = value;
            _own?.ReviewContacts();
        }
    }

    /// <summary>Newtons. Beyond it <c>OnJointBreak</c> is raised and the joint destroyed.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>Scales how readily its own body gives way to the joint; at 0 the joint cannot move it.</summary>
    public float MassScale
    {
        get;
        set => Change(ref field, MathF.Max(0f, value));
    } = 1f;

    public float ConnectedMassScale
    {
        get;
        set => Change(ref field, MathF.Max(0f, value));
    } = 1f;

    /// <summary>
    /// How hard, and which way, the held body pulled on its holder during the last step. A hinge's own body is the one
    /// held; any other joint's is the holder.
    /// </summary>
    public Vector3 CurrentForce => _isBroken ? BreakingForce : Solver.Force;

    public Vector3 CurrentTorque => Solver.Torque;

    private protected JointSolver Solver { get; } = new();

    private protected virtual bool IsHolder => true;

    private protected virtual Vector3 UpAxis => Vector3.Up;

    private Vector3 BreakingForce { get; set; }

    private Simulation Simulation => Runtime.Physics.Simulation;

    private JointEnd OwnEnd
    {
        set => _ = IsHolder ? Solver.A = value : Solver.B = value;
    }

    private JointEnd OtherEnd
    {
        get => IsHolder ? Solver.B : Solver.A;
        set => _ = IsHolder ? Solver.B = value : Solver.A = value;
    }

    internal bool KeepsApart(PhysicsBody body, PhysicsBody? other) =>
        !AllowsCollision && !_isBroken && other is not null && body == _own && other == _other;

    internal void MarkChanged()
    {
        if (_isChanged || !IsActiveAndEnabled)
            return;

        _isChanged = true;
        Simulation.Scene.ChangedJoints.Add(this);
    }

    internal void ApplyChanges()
    {
        _isChanged = false;
        if (IsActiveAndEnabled && !_isBroken && IsThere(_own) && IsThere(_other))
            Solver.Connect(Simulation);
        else
            Solver.Disconnect();
    }

    internal void BreakIfOverloaded()
    {
        if (!Solver.IsConnected || (Solver.Force.Length() <= BreakForce && Solver.Torque.Length() <= BreakTorque))
            return;

        (BreakingForce, _isBroken) = (Solver.Force, true);
        Solver.Disconnect();
        Runtime.Physics.Events.AddBroken(this);
    }

    protected override void OnEnable()
    {
        Simulation.Joints.Add(this);
        Join();
        Configure();
    }

    protected override void OnDisable()
    {
        Simulation.Joints.RemoveUnordered(this);
        Leave();
    }

    private protected abstract void Describe(Span<JointAxis> axes);

    private protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        if (IsActiveAndEnabled)
            Configure();
    }

    private protected void Rejoin<T>(ref T setting, T value)
    {
        setting = value;
        if (IsActiveAndEnabled)
            Join();
    }

    private static bool IsThere(PhysicsBody? body) =>
        body is null or { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true };

    private void Configure()
    {
        Span<JointAxis> axes = stackalloc JointAxis[JointSolver.AxisCount];
        Describe(axes);
        Solver.SetAxes(axes);
        Solver.Give = IsHolder ? (MassScale, ConnectedMassScale) : (ConnectedMassScale, MassScale);
        Solver.Wake();
    }

    private void Join()
    {
        if (_own != Body || _other != ConnectedBody)
        {
            Leave();
            (_own, _other) = (Body, ConnectedBody);
            _own.Joints.Add(this);
            _other?.Joints.Add(this);
            _own.ReviewContacts();
        }

        var own = Frame.Within(Transform, Anchor, AxesRotation());
        var inWorld = Frame.Of(Transform) * own;
        var other = _other is null ? inWorld : inWorld.RelativeTo(Frame.Of(_other.Transform));
        if (HasAutomaticConnectedAnchor)
        {
            var anchor = Transform.TransformPoint(Anchor);
            _connectedAnchor = _other?.Transform.InverseTransformPoint(anchor) ?? anchor;
        }
        else
        {
            other = other with { Position = ConnectedOffset() };
        }

        (OwnEnd, OtherEnd, Solver.Twist) = (new(_own, own), new(_other, other), 0f);
        Solver.Wake();
        MarkChanged();
    }

    private void Leave()
    {
        Solver.Disconnect();
        _own?.Joints.Remove(this);
        _other?.Joints.Remove(this);
        (_own, _other) = (null, null);
    }

    private Vector3 ConnectedOffset() =>
        _connectedAnchor * (_other?.Transform.LossyScale ?? Vector3.One) * Units.PerMetre;

    private Quaternion AxesRotation()
    {
        var right = Axis == Vector3.Zero ? Vector3.Right : Axis.Normalized;
        var forward = Vector3.Cross(right, UpAxis).Normalized;
        if (forward == Vector3.Zero)
            forward = right.Perpendicular;
        return Quaternion.LookRotation(forward, Vector3.Cross(forward, right));
    }
}
