/*
 * Collects the rays below its object once, on waking, and answers from the hits they last stored,
 * casting none itself.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>The rays below its object, taken together.</summary>
public sealed class RayGroundCheckersContainer : Component
{
    public RayGroundChecker[] RayGroundCheckers { get; private set; } = [];

    public bool IsAnyChecked => Array.Exists(RayGroundCheckers, static ray => ray.IsHitting);

    /// <summary>Zero when no ray hits.</summary>
    public Vector3 CalculateAvarageNormal()
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var ray in RayGroundCheckers)
            if (ray.IsHitting)
                (sum, count) = (sum + ray.Hits[0].Normal, count + 1);
        // Not normalized: two walls at right angles give a length of about 0.71, and opposite ones
        // cancel to zero.
        return sum / Math.Max(count, 1);
    }

    protected override void OnWake() => RayGroundCheckers = GetAllInChildren<RayGroundChecker>();
}
