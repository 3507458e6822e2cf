/*
 * Lets a body swing about one line by locking five of the six joint axes and describing the
 * remaining one from the limits, motor and spring. Setters pass through Change, which ignores an
 * equal value and otherwise has Describe run again while the joint is active; enabling runs it
 * too. Angle and Velocity are read back from the solver and turned into degrees.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Joints;

/// <summary>Lets its body turn about the axis through the anchor.</summary>
public sealed class HingeJoint : Joint
{
    public bool UsesLimits
    {
        get;
        set => Change(ref field, value);
    }

    public JointLimits Limits
    {
        get;
        set => Change(ref field, value);
    }

    public bool UsesSpring
    {
        get;
        set => Change(ref field, value);
    }

    public JointSpring Spring
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The motor takes the place of the spring.</summary>
    public bool UsesMotor
    {
        get;
        set => Change(ref field, value);
    }

    public JointMotor Motor
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Degrees that its body has turned from rest, -180 to 180.</summary>
    public float Angle => Scalar.DeltaAngle(0f, Solver.Measure().Angles.X * Scalar.RadToDeg);

    /// <summary>Degrees a second.</summary>
    public float Velocity => Solver.MeasureVelocity().Angular.X * Scalar.RadToDeg;

    /// <summary>
    /// Puts its own body at the solver's B end, so angles and targets follow that body rather than
    /// the connected one.
    /// </summary>
    private protected override bool IsHolder => false;

    private protected override void Describe(Span<JointAxis> axes)
    {
        axes.Fill(new(AxisMotion.Locked));
        ref var hinge = ref axes[3];
        hinge = new(
            UsesLimits ? AxisMotion.Limited : AxisMotion.Free,
            Limits.Min * Scalar.DegToRad,
            Limits.Max * Scalar.DegToRad
        );
        if (UsesMotor)
        {
            // A rigid damper holds the speed as far as MaxForce lets it: 90 degrees a second and 2
            // N m become about 1.57 radians and 200.
            hinge.Damping = JointAxis.Rigid;
            hinge.TargetVelocity = Motor.TargetVelocity * Scalar.DegToRad;
            hinge.MaxForce = Motor.Force * Units.PerSquareMetre;
        }
        else if (UsesSpring)
        {
            hinge.Stiffness = Spring.Spring * Units.PerSquareMetre;
            hinge.Damping = Spring.Damper * Units.PerSquareMetre;
            hinge.Target = Spring.TargetAngle * Scalar.DegToRad;
        }
    }
}
