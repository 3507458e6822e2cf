using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Articulations;

/// <summary>
/// A link in a tree of jointed bodies that follows the transform hierarchy. Its joint ties it to the nearest enabled
/// link above it; one that has none is a root, and free. The links of a tree never collide with each other.
/// </summary>
public sealed partial class ArticulationBody : PhysicsBody
{
    public ArticulationBody() => LinearDrag = 0.05f;

    /// <summary>Only a root can be. It stays where its transform is put.</summary>
    public bool IsImmovable
    {
        get;
        set => Rebuild(ref field, value);
    }

    public ArticulationJointType JointType
    {
        get;
        set => Rebuild(ref field, value);
    }

    /// <summary>Along X, for a prismatic joint.</summary>
    public AxisMotion XMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion YMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion ZMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    /// <summary>About X, for a revolute or spherical joint.</summary>
    public AxisMotion TwistMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion SwingYMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion SwingZMotion
    {
        get;
        set => Rebuild(ref field, value);
    } = AxisMotion.Free;

    /// <summary>Along or about X. A limit that is moved past the link pushes it.</summary>
    public ArticulationDrive XDrive
    {
        get;
        set => Retune(ref field, value);
    } = new();

    public ArticulationDrive YDrive
    {
        get;
        set => Retune(ref field, value);
    } = new();

    public ArticulationDrive ZDrive
    {
        get;
        set => Retune(ref field, value);
    } = new();

    /// <summary>
    /// The share of the load on the joint that resists its motion, in a bearing a tenth of the link's size.
    /// </summary>
    public float JointFriction
    {
        get;
        set => Retune(ref field, value);
    } = 0.05f;

    /// <summary>Metres or radians a second.</summary>
    public float MaxJointVelocity
    {
        get;
        set => Retune(ref field, value);
    } = 50f;

    private protected override float LeastGyrationRadius =>
        _parent is null ? base.LeastGyrationRadius : 0.02f * Units.PerMetre;

    /// <summary>A button's whole travel is less than a free body moves as it falls asleep.</summary>
    private protected override float RestingShare => _parent is null ? base.RestingShare : 0.02f;

    public ArticulationDrive GetDrive(Axis axis) =>
        axis switch
        {
            Axis.X => XDrive,
            Axis.Y => YDrive,
            _ => ZDrive,
        };

    public void SetDrive(Axis axis, ArticulationDrive drive) =>
        _ = axis switch
        {
            Axis.X => XDrive = drive,
            Axis.Y => YDrive = drive,
            _ => ZDrive = drive,
        };

    public void SetDriveTarget(Axis axis, float target) => SetDrive(axis, GetDrive(axis) with { Target = target });

    public void SetDriveLimits(Axis axis, float lower, float upper) =>
        SetDrive(axis, GetDrive(axis) with { LowerLimit = lower, UpperLimit = upper });

    /// <summary>Of the six axes, three linear and then three angular.</summary>
    private AxisMotion MotionOf(int axis) =>
        (JointType, axis) switch
        {
            (ArticulationJointType.Prismatic, 0) => XMotion,
            (ArticulationJointType.Prismatic, 1) when XMotion == AxisMotion.Locked => YMotion,
            (ArticulationJointType.Prismatic, 2) when (XMotion, YMotion) is (AxisMotion.Locked, AxisMotion.Locked) =>
                ZMotion,
            (ArticulationJointType.Revolute or ArticulationJointType.Spherical, 3) => TwistMotion,
            (ArticulationJointType.Spherical, 4) => SwingYMotion,
            (ArticulationJointType.Spherical, 5) => SwingZMotion,
            _ => AxisMotion.Locked,
        };

    private void ConfigureJoint()
    {
        Span<JointAxis> axes = stackalloc JointAxis[JointSolver.AxisCount];
        for (var i = 0; i < axes.Length; i++)
            axes[i] = GetDrive((Axis)(i % 3)).ToAxis(MotionOf(i), isAngular: i >= 3);
        _joint.SetAxes(axes);
        _joint.Friction = JointFriction;
        _joint.MaxSpeed = (MaxJointVelocity * Units.PerMetre, MaxJointVelocity);
    }

    private void Retune<T>(ref T setting, T value)
        where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;

        setting = value;
        ConfigureJoint();
        if (_parent is not null)
            WakeUp();
    }

    private void Rebuild<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        MarkChanged();
        WakeUp();
    }
}
