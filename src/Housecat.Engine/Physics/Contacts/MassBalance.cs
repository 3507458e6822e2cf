using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>
/// The solver cannot pass a heavy body's load through a light one: it crushes it or shoots it away. So a light body is
/// given more mass for as long as it is squeezed, and keeps its true mass when thrown, hung or weighed.
/// </summary>
internal static class MassBalance
{
    private const float SafeRatio = 4f;

    /// <summary>A normal steeper than this means that the heavy body only carries the light one.</summary>
    private const float CarryingSlope = 0.5f;

    public static void Even(PhysicsBody a, PhysicsBody b, ref ContactData contact)
    {
        var (heavy, light, side) = a.SolverMass > b.SolverMass ? (a, b, 1f) : (b, a, -1f);
        var needed = heavy.SolverMass / SafeRatio;
        if (needed > light.Mass && Manifold.Of(ref contact).Normal.Y * side < CarryingSlope && IsBraced(light, heavy))
            light.RaiseSolverMass(needed);
    }

    private static bool IsBraced(PhysicsBody light, PhysicsBody heavy)
    {
        foreach (var contact in light.Native!.Contacts)
            if (contact.Body1 != heavy.Native && contact.Body2 != heavy.Native)
                return true;
        return light.Native.Constraints.Count > 0;
    }
}
