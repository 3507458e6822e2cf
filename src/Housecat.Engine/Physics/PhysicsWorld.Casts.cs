/*
 * Answers ray, line and sphere casts by passing each to the shared QueryRunner and copying out
 * what it found. The short overloads lead to fuller ones, which build a QueryFilter from the mask,
 * triggers and asker. The runner returns a span over its own lists, already sorted and overwritten
 * by the next query, so First and Fill copy the results before returning. Call SyncTransforms
 * first if transforms written since the last step must count.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

// Hits come nearest first, one to a collider; a span takes as many as fit, and a list is cleared first. No mask means
// every layer, and what the asker ignores is passed over. A ray passes out of a collider that it starts in, while a
// sphere reports it at distance 0.
public sealed partial class PhysicsWorld
{
    public bool Raycast(
        Vector3 origin,
        Vector3 direction,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Raycast(origin, direction, out _, maxDistance, mask, triggers);

    public bool Raycast(
        Vector3 origin,
        Vector3 direction,
        out RaycastHit hit,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => Raycast(new Ray(origin, direction), out hit, maxDistance, mask, triggers, asker);

    public bool Raycast(
        Ray ray,
        out RaycastHit hit,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => First(_queries.CastRay(ray, maxDistance, new(mask, triggers, asker)), out hit);

    public bool Linecast(
        Vector3 from,
        Vector3 to,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Linecast(from, to, out _, mask, triggers);

    /// <summary>
    /// Direction and length both come from the two points. If these coincide there is no direction,
    /// and CastRay finds nothing for a zero direction.
    /// </summary>
    public bool Linecast(
        Vector3 from,
        Vector3 to,
        out RaycastHit hit,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => Raycast(from, to - from, out hit, Vector3.Distance(from, to), mask, triggers, asker);

    /// <summary>
    /// The count returned never exceeds the span's length, so a full span may mean that more was
    /// hit.
    /// </summary>
    public int RaycastAll(
        Vector3 origin,
        Vector3 direction,
        Span<RaycastHit> hits,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(hits, _queries.CastRay(new(origin, direction), maxDistance, new(mask, triggers)));

    public int RaycastAll(
        Vector3 origin,
        Vector3 direction,
        List<RaycastHit> hits,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(hits, _queries.CastRay(new(origin, direction), maxDistance, new(mask, triggers)));

    /// <summary>
    /// With a zero direction or distance it only tests the sphere where it stands, and a hit then
    /// has distance 0.
    /// </summary>
    public bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        out RaycastHit hit,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => First(_queries.CastSphere(new(origin, direction), radius, maxDistance, new(mask, triggers, asker)), out hit);

    public int SphereCastAll(
        Vector3 origin,
        float radius,
        Vector3 direction,
        Span<RaycastHit> hits,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(hits, _queries.CastSphere(new(origin, direction), radius, maxDistance, new(mask, triggers)));

    public int SphereCastAll(
        Vector3 origin,
        float radius,
        Vector3 direction,
        List<RaycastHit> hits,
        float maxDistance = float.PositiveInfinity,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => Fill(hits, _queries.CastSphere(new(origin, direction), radius, maxDistance, new(mask, triggers, asker)));

    /// <summary>
    /// The hits arrive sorted, so the first is the nearest. With none, hit is default, so check the
    /// result before using it.
    /// </summary>
    private static bool First(ReadOnlySpan<RaycastHit> found, out RaycastHit hit)
    {
        hit = found.IsEmpty ? default : found[0];
        return !found.IsEmpty;
    }

    /// <summary>
    /// Eight hits and a span of three give min(3, 8) = 3, the nearest three; entries past the count
    /// keep their old values.
    /// </summary>
    private static int Fill<T>(Span<T> results, ReadOnlySpan<T> found)
    {
        var count = Math.Min(results.Length, found.Length);
        found[..count].CopyTo(results);
        return count;
    }

    /// <summary>
    /// The list is cleared even when nothing was found, so no result of an earlier query is left in
    /// it.
    /// </summary>
    private static int Fill<T>(List<T> results, ReadOnlySpan<T> found)
    {
        results.Clear();
        results.AddRange(found);
        return found.Length;
    }
}
