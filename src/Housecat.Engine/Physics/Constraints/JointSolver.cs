using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>The one constraint behind every joint and link: six coordinates of end B as seen from end A.</summary>
internal sealed partial class JointSolver
{
    public const int AxisCount = 6;

    private readonly JointAxis[] _axes = new JointAxis[AxisCount];
    private JointConstraint? _constraint;
    private Simulation? _simulation;
    private int _twistAxis;

    public JointEnd A { get; set; } = new(null, Frame.Identity);

    public JointEnd B { get; set; } = new(null, Frame.Identity);

    /// <summary>Three linear, then three angular.</summary>
    public ReadOnlySpan<JointAxis> Axes => _axes;

    /// <summary>If set, the angular drives take the shortest way to this, rather than each to its own target.</summary>
    public Quaternion? TargetRotation { get; set; }

    /// <summary>Scales how readily each body gives way to this joint.</summary>
    public (float A, float B) Give { get; set; } = (1f, 1f);

    /// <summary>The share of the load on the joint that resists its motion.</summary>
    public float Friction { get; set; }

    public (float Linear, float Angular) MaxSpeed { get; set; } = (float.PositiveInfinity, float.PositiveInfinity);

    /// <summary>The last twist, which tells how many whole turns the next one includes.</summary>
    public float Twist { get; set; }

    public bool IsConnected => _constraint is { IsValid: true };

    public int TwistAxis => _twistAxis;

    /// <summary>What B did to A on average over the last step in which they were awake, in newtons.</summary>
    public Vector3 Force => _loadSeconds > 0f ? -_linearLoad / (_loadSeconds * Units.PerMetre) : Vector3.Zero;

    public Vector3 Torque => _loadSeconds > 0f ? -_angularLoad / (_loadSeconds * Units.PerSquareMetre) : Vector3.Zero;

    private RigidBody BodyA => _constraint!.Body1;

    private RigidBody BodyB => _constraint!.Body2;

    public void SetAxes(ReadOnlySpan<JointAxis> axes)
    {
        for (var i = 0; i < AxisCount; i++)
            if (axes[i].Motion != _axes[i].Motion)
                ForgetImpulses();
        axes.CopyTo(_axes);

        // A lone free angle is made the twist, so that it may go all the way round.
        var twistAxis = (axes[3].IsLocked, axes[4].IsLocked, axes[5].IsLocked) switch
        {
            (true, false, true) => 1,
            (true, true, false) => 2,
            _ => 0,
        };
        if (twistAxis != _twistAxis)
            (_twistAxis, Twist) = (twistAxis, 0f);
    }

    /// <summary>An end whose body is disabled is held where its transform is.</summary>
    public void Connect(Simulation simulation)
    {
        var a = A.Body?.Native ?? simulation.World.NullBody;
        var b = B.Body?.Native ?? simulation.World.NullBody;
        if (IsConnected && BodyA == a && BodyB == b)
            return;

        Disconnect();
        if (a == b)
            return;

        _simulation = simulation;
        _constraint = simulation.World.CreateConstraint<JointConstraint>(a, b);
        _constraint.Bind(this);
        Wake();
    }

    public void Disconnect()
    {
        if (IsConnected)
        {
            Wake();
            _simulation!.World.Remove(_constraint!);
        }

        (_constraint, _loadSeconds) = (null, 0f);
        ForgetImpulses();
    }

    public void Wake()
    {
        if (A.Body is { IsDynamic: true } a)
            a.WakeUp();
        if (B.Body is { IsDynamic: true } b)
            b.WakeUp();
    }

    public JointPose Measure() => Measure(B.InWorld.RelativeTo(A.InWorld));

    public JointPose Measure(Frame relative)
    {
        var pose = JointPose.Of(relative, _twistAxis, _axes[3 + _twistAxis].IsLocked ? 0f : Twist);
        Twist = pose.Angles[_twistAxis];
        return pose;
    }

    /// <summary>How fast B moves and turns, in A's frame.</summary>
    public (Vector3 Linear, Vector3 Angular) MeasureVelocity()
    {
        if (!IsConnected)
            return default;

        var (toBase, anchor) = (A.InWorld.Rotation.Inverted, B.InWorld.Position);
        return (
            toBase * (BodyB.VelocityAt(anchor) - BodyA.VelocityAt(anchor)),
            toBase * (BodyB.Angular - BodyA.Angular)
        );
    }
}
