namespace Housecat.Engine.Physics;

public enum ForceMode
{
    /// <summary>Newtons, acting throughout the next step.</summary>
    Force,

    /// <summary>Newton seconds, given at its start.</summary>
    Impulse,

    /// <summary>Like an impulse, whatever the mass.</summary>
    VelocityChange,

    /// <summary>Like a force, whatever the mass.</summary>
    Acceleration,
}
