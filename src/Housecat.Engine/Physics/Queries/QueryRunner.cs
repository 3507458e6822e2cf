/*
 * Runs ray and sphere casts and overlap tests against the solver's shapes. Each query calls Begin,
 * gathers candidates through Note, either from the tree's cast or from NoteAround, tests each one
 * exactly and collects hits with Add. SortedHits then orders them and drops repeats, and also
 * fills _colliders, which the overlaps return. The lists are reused, so a returned span must be
 * read before the next query. Work is in solver units; Add turns results back into metres.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Queries;

/// <summary>
/// Finds the shapes that a query may reach, tests each, and sorts the hits. Results last until the next query.
/// </summary>
internal sealed class QueryRunner
{
    /// <summary>
    /// In metres. The default distance of the casts is infinite, and Reach brings it down to this;
    /// a negative one becomes 0.
    /// </summary>
    private const float FurthestReach = 10_000f;

    private readonly Simulation _simulation;
    /// <summary>
    /// Bound once to Note, which therefore takes its filter from _filter rather than from the
    /// query's arguments.
    /// </summary>
    private readonly DynamicTree.RayCastFilterPre _noteOnRay;
    private readonly DynamicTree.SweepCastFilterPre _noteOnSweep;
    private readonly List<RigidBodyShape> _candidates = [];
    private readonly List<RaycastHit> _hits = [];
    private readonly List<Collider> _colliders = [];
    private QueryFilter _filter;

    public QueryRunner(Simulation simulation) => (_simulation, _noteOnRay, _noteOnSweep) = (simulation, Note, Note);

    private DynamicTree Tree => _simulation.World.DynamicTree;

    public ReadOnlySpan<RaycastHit> CastRay(Ray ray, float maxDistance, QueryFilter filter)
    {
        Begin(filter);
        var (origin, reach) = (ray.Origin * Units.PerMetre, Reach(maxDistance));
        if (ray.Direction != Vector3.Zero)
            Tree.RayCast(origin, ray.Direction, reach, _noteOnRay, null, out _, out _, out _);

        foreach (var shape in _candidates)
            if (shape.RayCast(origin, ray.Direction, out var normal, out var distance) && distance <= reach)
                Add(shape, origin + ray.Direction * distance, normal, distance);
        return SortedHits();
    }

    public ReadOnlySpan<RaycastHit> CastSphere(Ray ray, float radius, float maxDistance, QueryFilter filter)
    {
        Begin(filter);
        var (origin, reach) = (ray.Origin * Units.PerMetre, ray.Direction == Vector3.Zero ? 0f : Reach(maxDistance));
        var ball = Convex.Sphere(Vector3.Zero, radius * Units.PerMetre);
        // A ball that does not travel has nothing to sweep, so shapes near its start are gathered
        // instead.
        if (reach > 0f)
            Tree.SweepCastSphere(
                ball.Radius,
                origin,
                ray.Direction,
                reach,
                _noteOnSweep,
                null,
                out _,
                out _,
                out _,
                out _,
                out _
            );
        else
            NoteAround(ball.Shifted(origin));

        foreach (var shape in _candidates)
        {
            var nearest = ClosestPoint(shape, origin);
            // Already touching at the start, so no sweep is made. When the centre is inside,
            // nearest equals origin and gives no direction, so the normal faces back along the
            // cast.
            if (Vector3.Distance(nearest, origin) <= ball.Radius)
                Add(shape, nearest, nearest == origin ? Backwards(ray) : Vector3.Normalize(origin - nearest), 0f);
            else if (
                reach > 0f
                && shape.Sweep(ball, JQuaternion.Identity, origin, ray.Direction, out _, out _, out _, out var distance)
                && distance <= reach
            )
            {
                // The contact is measured anew from where the ball stops. A ball of radius 0.5
                // sent along x from 0 to a wall at 3 stops at 2.5; the nearest point is at 3 and
                // the normal is -x.
                var centre = origin + ray.Direction * distance;
                nearest = ClosestPoint(shape, centre);
                Add(shape, nearest, nearest == centre ? Backwards(ray) : Vector3.Normalize(centre - nearest), distance);
            }
        }

        return SortedHits();
    }

    public ReadOnlySpan<Collider> OverlapSphere(Vector3 centre, float radius, QueryFilter filter)
    {
        Begin(filter);
        var ball = Convex.Sphere(centre * Units.PerMetre, radius * Units.PerMetre);
        NoteAround(ball);
        foreach (var shape in _candidates)
            if (DistanceTo(shape, ball.Frame.Position) is var distance && distance <= ball.Radius)
                Add(shape, default, default, distance);
        return SortedColliders();
    }

    public ReadOnlySpan<Collider> OverlapBox(
        Vector3 centre,
        Vector3 halfExtents,
        Quaternion rotation,
        QueryFilter filter
    )
    {
        Begin(filter);
        var box = Convex.Box(new(centre * Units.PerMetre, rotation), halfExtents * Units.PerMetre);
        NoteAround(box);
        // Overlap alone decides what counts; the distance from the box's centre serves only to
        // sort.
        foreach (var shape in _candidates)
            if (NarrowPhase.Overlap(box, shape, shape.RigidBody.Orientation, shape.RigidBody.Position))
                Add(shape, default, default, DistanceTo(shape, box.Frame.Position));
        return SortedColliders();
    }

    private static float Reach(float metres) => Math.Clamp(metres, 0f, FurthestReach) * Units.PerMetre;

    private static Vector3 Backwards(Ray ray) => ray.Direction == Vector3.Zero ? Vector3.Up : -ray.Direction;

    private static float DistanceTo(RigidBodyShape shape, Vector3 point) =>
        Vector3.Distance(ClosestPoint(shape, point), point);

    private static Vector3 ClosestPoint(RigidBodyShape shape, Vector3 point)
    {
        var frame = shape.RigidBody.Frame;
        var local = frame.Rotation.Inverted * (point - frame.Position);
        if (shape is MeshTriangleShape { Corners: var triangle })
            return frame * triangle.At(triangle.WeightsNearest(local));

        var nearest = ((ConvexShape)shape).Solid.ClosestPoint(local);
        // A point inside the solid is handed back unchanged, as a trip through the frame could
        // round it and break the callers' test for equality.
        return nearest == local ? point : frame * nearest;
    }

    private void Begin(QueryFilter filter)
    {
        _simulation.Scene.ApplyChanges();
        _filter = filter;
        _candidates.Clear();
        _hits.Clear();
    }

    /// <summary>
    /// Turns every shape down, so that the tree offers all of them and ties never depend on its layout.
    /// </summary>
    private bool Note(IDynamicTreeProxy shape)
    {
        if (_filter.Admits(shape.Collider))
            _candidates.Add((RigidBodyShape)shape);
        return false;
    }

    /// <summary>
    /// Bounds only narrow the choice: a shape near a corner of them may still miss the solid, so
    /// callers test each candidate.
    /// </summary>
    private void NoteAround(in Convex solid)
    {
        var bounds = solid.BoundsIn(Frame.Identity);
        foreach (var shape in _simulation.ShapesNear(new(bounds.Min, bounds.Max)))
            Note(shape);
    }

    private void Add(RigidBodyShape shape, Vector3 point, Vector3 normal, float distance) =>
        _hits.Add(
            new(shape.Collider, point / Units.PerMetre, normal, distance / Units.PerMetre)
            {
                TriangleIndex = (shape as MeshTriangleShape)?.SourceIndex,
            }
        );

    private ReadOnlySpan<RaycastHit> SortedHits()
    {
        // Id and triangle break ties, since List.Sort does not keep the order of equal items.
        _hits.Sort(
            static (a, b) =>
                (a.Distance, a.Collider.InstanceId, a.TriangleIndex ?? 0).CompareTo(
                    (b.Distance, b.Collider.InstanceId, b.TriangleIndex ?? 0)
                )
        );

        var hits = CollectionsMarshal.AsSpan(_hits);
        var kept = 0;
        _colliders.Clear();
        foreach (var hit in hits)
        {
            // A mesh can yield a hit for each of several triangles, and only the nearest is kept:
            // M at 2, B at 2.5 and M at 3 leave M and B. Writing into the same span works because
            // kept never passes the hit being read.
            if (hit.TriangleIndex is not null && _colliders.Contains(hit.Collider))
                continue;

            _colliders.Add(hit.Collider);
            hits[kept++] = hit;
        }

        return hits[..kept];
    }

    private ReadOnlySpan<Collider> SortedColliders()
    {
        // Called for its effect on _colliders, which it fills in sorted order; the hits themselves
        // are not needed.
        SortedHits();
        return CollectionsMarshal.AsSpan(_colliders);
    }
}
