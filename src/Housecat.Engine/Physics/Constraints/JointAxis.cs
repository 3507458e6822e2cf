namespace Housecat.Engine.Physics.Constraints;

/// <summary>One of a joint's six coordinates: its limits and its drive, in solver units and radians.</summary>
internal record struct JointAxis(AxisMotion Motion, float Lower = 0f, float Upper = 0f)
{
    /// <summary>A stiffness or damping that nothing can resist, yet far from overflowing.</summary>
    public const float Rigid = 1e12f;

    public float Stiffness
    {
        get;
        set => field = Math.Clamp(value, -Rigid, Rigid);
    }

    public float Damping
    {
        get;
        set => field = Math.Clamp(value, 0f, Rigid);
    }

    public float MaxForce { get; set; } = float.PositiveInfinity;

    public float Target { get; set; }

    public float TargetVelocity { get; set; }

    /// <summary>The drive gives an acceleration rather than a force.</summary>
    public bool IgnoresMass { get; set; }

    public readonly bool IsLocked => Motion == AxisMotion.Locked;

    public readonly bool IsDriven => MaxForce > 0f && (Stiffness != 0f || Damping > 0f);
}
