/*
 * Turns a wish to stand near something into a walkable target. The offset overloads scale and cap
 * the radius, let FindFreeSpot try points on that circle, and hand the winner, or the nearest safe
 * point, to the SetTargetPosition that requests the path. The closest-point queries flatten the
 * position first and serve the path code as well.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Navigation;

// Questions about where one can stand.
public sealed partial class ActorLocator
{
    private const int SpotCandidates = 8;

    /// <summary>Metres.</summary>
    private const float LargestSpotDistance = 1f;

    private const float SpotRadius = 0.15f;
    /// <summary>
    /// Three quarters of a disc of SpotRadius: 0.75 × π × 0.0225, about 0.053 square metres.
    /// </summary>
    private const float LeastSpotArea = 0.75f * MathF.PI * SpotRadius * SpotRadius;
    private const float ClosenessTolerance = 0.01f;
    private const float InsideGraphTolerance = 0.05f;

    /// <summary>The heights of a target between which its distance of approach changes.</summary>
    internal Vector2 maxHeightRange = new(0, 2);

    /// <summary>What that distance is multiplied by at those two heights.</summary>
    internal Vector2 maxRadiusMultiplierRange = Vector2.One;

    internal bool useSpecificGraph;
    internal int specificGraphID;

    /// <summary>
    /// Null means that queries go to Navigation as a whole instead of one graph.
    /// </summary>
    private GridGraph? SpecificGraph => useSpecificGraph ? Navigation.Graphs[specificGraphID] : null;

    /// <summary>Heads for a free spot about that far from the target.</summary>
    public void SetTargetPosition(Vector3 target, float offsetRadius) =>
        SetTargetPosition(ActorPosition, target, offsetRadius);

    /// <inheritdoc cref="SetTargetPosition(Vector3, float)"/>
    public void SetTargetPosition(Vector3 start, Vector3 target, float offsetRadius)
    {
        var multiplier = target.Y.RemapClamped(
            maxHeightRange.X,
            maxHeightRange.Y,
            maxRadiusMultiplierRange.X,
            maxRadiusMultiplierRange.Y
        );
        // With the default multipliers an offset of 0.8 stays 0.8, while 3 is cut to 1.
        var spot = FindFreeSpot(target, MathF.Min(multiplier * offsetRadius, LargestSpotDistance));
        // Unforced, so a spot that is practically the last target doesn't start another search.
        SetTargetPosition(start, spot ?? GetClosestSafePoint(target), force: false);
    }

    /// <summary>The nearest walkable point that keeps clear of the edges.</summary>
    public Vector3 GetClosestSafePoint(Vector3 position) =>
        useSpecificGraph ? GetClosestPoint(position) : Navigation.NearestSafePoint(position.ToXZPlane());

    public Vector3 GetClosestPoint(Vector3 position) =>
        SpecificGraph?.NearestPoint(position.ToXZPlane()) ?? Navigation.NearestPoint(position.ToXZPlane());

    /// <summary>
    /// The tolerance widens the default reach from 0.05 to 0.06.
    /// </summary>
    public bool IsCloseToPoint(Vector3 from, Vector3 to) =>
        Ground.Distance(from, to) <= minDistanceToPoint + ClosenessTolerance;

    public bool IsPointInsideGraph(Vector3 position) =>
        Ground.Distance(GetClosestPoint(position), position) <= InsideGraphTolerance;

    /// <summary>
    /// Tries eight points, 45 degrees apart, and keeps the one nearest to the actor's body,
    /// whatever start the caller gave. Null when none has enough walkable ground.
    /// </summary>
    private Vector3? FindFreeSpot(Vector3 centre, float radius)
    {
        // Without this check the lookup below would throw for an index past the last graph.
        if (specificGraphID >= Navigation.Graphs.Count)
            return null;

        var graph = Navigation.Graphs[specificGraphID];
        var (best, bestDistance) = ((Vector3?)null, float.PositiveInfinity);
        for (var i = 0; i < SpotCandidates; i++)
        {
            var spot = centre + Utilities.FindPointOnCircle(radius, MathF.Tau * i / SpotCandidates).ToXZSpace();
            var distance = Vector3.Distance(spot, ActorPosition);
            var surroundings = new Bounds(spot.ToXZPlane(), new Vector3(2 * SpotRadius));
            // The distance is compared first, so the area is measured only for spots that could
            // still win. On a tie the later spot wins.
            if (distance <= bestDistance && graph.WalkableArea(surroundings) > LeastSpotArea)
                (best, bestDistance) = (spot, distance);
        }
        return best;
    }
}
