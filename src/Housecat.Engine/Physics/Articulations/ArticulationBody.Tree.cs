using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Articulations;

// The solver moves each link as a body of its own. A link's transform, though, is always placed from its parent's and
// the joint's coordinates, so whatever slack the solver leaves is never seen.
public sealed partial class ArticulationBody
{
    /// <summary>
    /// A link this few freedoms from an immovable root ignores scenery: its limits say where it may go, and a drawer
    /// that brushes the floor would only stick.
    /// </summary>
    private const int MostGuidedFreedoms = 2;

    private readonly JointSolver _joint = new();
    private readonly List<ArticulationBody> _children = [];
    private ArticulationBody? _parent;
    private ArticulationBody? _root;
    private int _freedomsFromRoot;

    /// <summary>Where the link was last put, relative to its parent.</summary>
    private Frame _placement;

    public bool IsRoot => Parent is null;

    /// <summary>The nearest enabled link above it.</summary>
    public ArticulationBody? Parent
    {
        get
        {
            for (var above = SceneObject.Parent; above is not null; above = above.Parent)
                if (above.Get<ArticulationBody>() is { Enabled: true, IsDestroyed: false } link)
                    return link;
            return null;
        }
    }

    public ArticulationBody Root => Parent?.Root ?? this;

    private protected override MotionType Motion => IsHeldStill ? MotionType.Static : MotionType.Dynamic;

    /// <summary>A link fixed to something immovable is as good a base for further links as that is.</summary>
    private bool IsHeldStill =>
        _parent is null ? IsImmovable : JointType == ArticulationJointType.Fixed && _parent.IsHeldStill;

    /// <summary>Moves a root, and its whole tree with it, at once. Does nothing to any other link.</summary>
    public void TeleportRoot(Vector3 position, Quaternion rotation)
    {
        if (!IsRoot)
            return;

        Transform.SetPose(position, rotation);
        MarkChanged();
        ApplyPendingChanges();
    }

    internal override bool PassesThrough(PhysicsBody? other) =>
        other is null
            ? _root is { IsDynamic: false } && _freedomsFromRoot <= MostGuidedFreedoms
            : (other is ArticulationBody link && link._root == _root) || base.PassesThrough(other);

    internal override void RaiseSolverMass(float mass)
    {
        base.RaiseSolverMass(mass);
        _parent?.RaiseSolverMass(mass);
    }

    protected override void OnDisable()
    {
        foreach (var child in _children)
            child.MarkChanged();
        base.OnDisable();
        Adopt(null);
    }

    private protected override void OnTransformWritten(bool forStep) => MarkChanged();

    private protected override void Refresh()
    {
        var parent = Parent is { Native: not null } live ? live : null;
        var isNewJoint = parent != _parent || !_joint.IsConnected;
        if (parent != _parent)
            Adopt(parent);

        ApplyMotion();
        if (parent is null)
            Teleport();
        else
            Join(parent, isNewJoint);

        var root = parent?._root ?? this;
        _freedomsFromRoot = parent is null ? 0 : parent._freedomsFromRoot + CountFreedoms();
        if (root != _root)
        {
            _root = root;
            ReviewContacts();
        }

        foreach (var child in _children)
            child.MarkChanged();
    }

    private protected override void WriteBack()
    {
        if (_parent is null)
        {
            base.WriteBack();
            return;
        }

        _pose = _joint.Measure();
        (_linearRate, _angularRate) = _joint.MeasureVelocity();
        WriteTransform(PlaceByCoordinates());
    }

    private void Adopt(ArticulationBody? parent)
    {
        _joint.Disconnect();
        _joint.A = new(null, Frame.Identity);
        _parent?._children.Remove(this);
        _parent = parent;
        _parent?._children.Add(this);
        MarkUnweighed();
    }

    private void Join(ArticulationBody parent, bool isNewJoint)
    {
        var placement = Frame.Of(Transform).RelativeTo(Frame.Of(parent.Transform));
        var wasMoved = placement.IsFinite && !placement.IsCloseTo(_placement);
        ConfigureJoint();
        SettleAnchors(parent, isNewJoint, wasMoved);
        _joint.Twist = _pose.Angles[_joint.TwistAxis];
        if (wasMoved && !_isPosed)
            _pose = _joint.Measure((placement * _joint.B.Offset).RelativeTo(_joint.A.Offset));

        _isPosed = false;
        PlaceByCoordinates().ApplyTo(Transform);
        Teleport();
        _joint.Connect(Simulation);

        var (axes, anchor) = (_joint.A.InWorld.Rotation, _joint.B.InWorld.Position);
        var spin = axes * _angularRate;
        var (own, above) = (Native!, parent.Native!);
        own.Angular = above.Angular + spin;
        own.Linear = above.VelocityAt(own.Centre) + axes * _linearRate + Vector3.Cross(spin, own.Centre - anchor);
    }

    /// <summary>Drops whatever the joint's type does not allow, and returns the link's place in the world.</summary>
    private Frame PlaceByCoordinates()
    {
        var (linear, angular) = (FreeAxes(0), FreeAxes(3));
        _pose = new(_pose.Offset * linear, _pose.Angles * angular, _joint.TwistAxis);
        (_linearRate, _angularRate) = (_linearRate * linear, _angularRate * angular);
        _placement = _joint.A.Offset * _pose.ToFrame() * _joint.B.Offset.Inverted;
        return Frame.Of(_parent!.Transform) * _placement;
    }

    private Vector3 FreeAxes(int first) =>
        new(
            _joint.Axes[first].IsLocked ? 0f : 1f,
            _joint.Axes[first + 1].IsLocked ? 0f : 1f,
            _joint.Axes[first + 2].IsLocked ? 0f : 1f
        );

    private ArticulationBody ApplyPendingChanges()
    {
        if (Native is not null)
            Simulation.Scene.ApplyChanges();
        return this;
    }
}
