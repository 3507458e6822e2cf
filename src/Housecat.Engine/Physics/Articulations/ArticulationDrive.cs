using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Articulations;

public enum ArticulationDriveType
{
    /// <summary>A spring and damper.</summary>
    Force,

    /// <summary>The same, whatever the mass.</summary>
    Acceleration,

    /// <summary>Goes straight to the target, as fast as the force limit allows.</summary>
    Target,

    /// <summary>Keeps the target velocity, as well as the force limit allows.</summary>
    Velocity,
}

/// <summary>
/// The limits and drive of one axis of a link; change it with <c>link.XDrive = link.XDrive with { ... }</c>. Limits and
/// targets are in metres or degrees, stiffness and damping per metre or per radian.
/// </summary>
public record struct ArticulationDrive()
{
    public float LowerLimit { get; set; }

    public float UpperLimit { get; set; }

    public float Stiffness { get; set; }

    public float Damping { get; set; }

    public float ForceLimit { get; set; } = float.MaxValue;

    public float Target { get; set; }

    public float TargetVelocity { get; set; }

    public ArticulationDriveType DriveType { get; set; }

    internal readonly JointAxis ToAxis(AxisMotion motion, bool isAngular)
    {
        var unit = isAngular ? Scalar.DegToRad : Units.PerMetre;
        var gainUnit = isAngular ? Units.PerSquareMetre : 1f;
        var (stiffness, damping) = DriveType switch
        {
            ArticulationDriveType.Acceleration => (Stiffness, Damping),
            ArticulationDriveType.Target => (JointAxis.Rigid, 0f),
            ArticulationDriveType.Velocity => (0f, JointAxis.Rigid),
            _ => (Stiffness * gainUnit, Damping * gainUnit),
        };
        return new(motion, LowerLimit * unit, UpperLimit * unit)
        {
            Stiffness = stiffness,
            Damping = damping,
            MaxForce = ForceLimit * (isAngular ? Units.PerSquareMetre : Units.PerMetre),
            Target = Target * unit,
            TargetVelocity = TargetVelocity * unit,
            IgnoresMass = DriveType == ArticulationDriveType.Acceleration,
        };
    }
}
