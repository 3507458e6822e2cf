namespace Housecat.Engine.Physics.Geometry;

/// <summary>
/// The solver's tolerances are fixed and too coarse for a cup, so it works in decimetres. Everything internal to
/// physics is in those units, and everything public is in metres.
/// </summary>
internal static class Units
{
    /// <summary>Scales lengths, velocities, forces and impulses.</summary>
    public const float PerMetre = 10f;

    /// <summary>Scales torques, inertias and angular stiffness.</summary>
    public const float PerSquareMetre = PerMetre * PerMetre;
}
