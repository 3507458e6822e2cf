/*
 * Finds the colliders that a sphere or box touches, by handing the volume to the shared
 * QueryRunner. Its span holds only until the next query, so the answer is copied out with the same
 * Fill methods that the casts use. The Check methods run the same full query and only ask whether
 * it came back empty.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

// Colliders come nearest to the centre first; a span takes as many as fit, and a list is cleared first.
public sealed partial class PhysicsWorld
{
    public bool CheckSphere(
        Vector3 centre,
        float radius,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => !_queries.OverlapSphere(centre, radius, new(mask, triggers)).IsEmpty;

    public int OverlapSphere(
        Vector3 centre,
        float radius,
        Span<Collider> results,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(results, _queries.OverlapSphere(centre, radius, new(mask, triggers)));

    /// <summary>
    /// Passing an asker leaves out the colliders that it ignores.
    /// </summary>
    public int OverlapSphere(
        Vector3 centre,
        float radius,
        List<Collider> results,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include,
        Collider? asker = null
    ) => Fill(results, _queries.OverlapSphere(centre, radius, new(mask, triggers, asker)));

    /// <summary>
    /// The half extents run from the centre to the faces, so (1, 1, 1) is a box two metres wide.
    /// </summary>
    public bool CheckBox(
        Vector3 centre,
        Vector3 halfExtents,
        Quaternion rotation,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => !_queries.OverlapBox(centre, halfExtents, rotation, new(mask, triggers)).IsEmpty;

    public int OverlapBox(
        Vector3 centre,
        Vector3 halfExtents,
        Quaternion rotation,
        Span<Collider> results,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(results, _queries.OverlapBox(centre, halfExtents, rotation, new(mask, triggers)));

    public int OverlapBox(
        Vector3 centre,
        Vector3 halfExtents,
        Quaternion rotation,
        List<Collider> results,
        LayerMask? mask = null,
        QueryTriggers triggers = QueryTriggers.Include
    ) => Fill(results, _queries.OverlapBox(centre, halfExtents, rotation, new(mask, triggers)));
}
