using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Joints;

/// <summary>
/// Locks, limits or drives each of six axes. The axes are fixed to its own body, and limits and targets describe the
/// connected body as seen from there: to move its own body one way, give a target the other way.
/// </summary>
public sealed class SixAxisJoint : Joint
{
    /// <summary>The joint's Y axis, in the local space of its own object.</summary>
    public Vector3 SecondaryAxis
    {
        get;
        set => Rejoin(ref field, value);
    } = Vector3.Up;

    public AxisMotion XMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion YMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion ZMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion AngularXMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion AngularYMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    public AxisMotion AngularZMotion
    {
        get;
        set => Change(ref field, value);
    } = AxisMotion.Free;

    /// <summary>Metres either way along each limited axis.</summary>
    public float LinearLimit
    {
        get;
        set => Change(ref field, value);
    }

    public JointLimits AngularXLimits
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Degrees either way.</summary>
    public float AngularYLimit
    {
        get;
        set => Change(ref field, value);
    }

    public float AngularZLimit
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive XDrive
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive YDrive
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive ZDrive
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive AngularXDrive
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive AngularYZDrive
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether the one slerp drive takes the place of the two angular drives.</summary>
    public bool UsesSlerpDrive
    {
        get;
        set => Change(ref field, value);
    }

    public JointDrive SlerpDrive
    {
        get;
        set => Change(ref field, value);
    }

    public Vector3 TargetPosition
    {
        get;
        set => Change(ref field, value);
    }

    public Vector3 TargetVelocity
    {
        get;
        set => Change(ref field, value);
    }

    public Quaternion TargetRotation
    {
        get;
        set => Change(ref field, value);
    } = Quaternion.Identity;

    /// <summary>Radians a second.</summary>
    public Vector3 TargetAngularVelocity
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Sets all three linear motions; reads that of X.</summary>
    [NotCloned]
    public AxisMotion LinearMotion
    {
        get => XMotion;
        set => XMotion = YMotion = ZMotion = value;
    }

    /// <summary>Sets all three angular motions; reads that of X.</summary>
    [NotCloned]
    public AxisMotion AngularMotion
    {
        get => AngularXMotion;
        set => AngularXMotion = AngularYMotion = AngularZMotion = value;
    }

    /// <summary>Sets all three linear drives; reads that of X.</summary>
    [NotCloned]
    public JointDrive LinearDrive
    {
        get => XDrive;
        set => XDrive = YDrive = ZDrive = value;
    }

    private protected override Vector3 UpAxis => SecondaryAxis;

    private protected override void Describe(Span<JointAxis> axes)
    {
        axes[0] = Linear(0, XMotion, XDrive);
        axes[1] = Linear(1, YMotion, YDrive);
        axes[2] = Linear(2, ZMotion, ZDrive);
        axes[3] = Angular(0, AngularXMotion, AngularXLimits, AngularXDrive);
        axes[4] = Angular(1, AngularYMotion, new(-AngularYLimit, AngularYLimit), AngularYZDrive);
        axes[5] = Angular(2, AngularZMotion, new(-AngularZLimit, AngularZLimit), AngularYZDrive);
        Solver.TargetRotation = TargetRotation.Normalized;
    }

    /// <summary>An axis with no room at all is steadier as a locked one.</summary>
    private static JointAxis Driven(
        AxisMotion motion,
        float lower,
        float upper,
        JointDrive drive,
        float gainUnit,
        float forceUnit
    ) =>
        new(motion == AxisMotion.Limited && lower == 0f && upper == 0f ? AxisMotion.Locked : motion, lower, upper)
        {
            Stiffness = drive.Spring * (drive.IgnoresMass ? 1f : gainUnit),
            Damping = drive.Damper * (drive.IgnoresMass ? 1f : gainUnit),
            MaxForce = drive.MaxForce * forceUnit,
            IgnoresMass = drive.IgnoresMass,
        };

    private JointAxis Linear(int axis, AxisMotion motion, JointDrive drive) =>
        Driven(motion, -LinearLimit * Units.PerMetre, LinearLimit * Units.PerMetre, drive, 1f, Units.PerMetre) with
        {
            Target = TargetPosition[axis] * Units.PerMetre,
            TargetVelocity = TargetVelocity[axis] * Units.PerMetre,
        };

    private JointAxis Angular(int axis, AxisMotion motion, JointLimits limits, JointDrive drive) =>
        Driven(
            motion,
            limits.Min * Scalar.DegToRad,
            limits.Max * Scalar.DegToRad,
            UsesSlerpDrive ? SlerpDrive : drive,
            Units.PerSquareMetre,
            Units.PerSquareMetre
        ) with
        {
            TargetVelocity = TargetAngularVelocity[axis],
        };
}
