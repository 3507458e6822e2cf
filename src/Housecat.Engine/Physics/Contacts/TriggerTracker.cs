using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>
/// Keeps track of what overlaps each trigger. Only colliders that have moved or changed are looked at again.
/// </summary>
internal sealed class TriggerTracker(Simulation simulation, EventQueue events)
{
    private readonly HashSet<Collider> _toReview = [];
    private readonly HashSet<ColliderPair> _inside = [];
    private readonly HashSet<ColliderPair> _found = [];
    private List<ColliderPair> _now = [];
    private List<ColliderPair> _before = [];

    public void Review(Collider collider) => _toReview.Add(collider);

    public void Update()
    {
        foreach (var collider in _toReview)
        foreach (var shape in collider.Shapes)
            FindOverlaps(collider, shape);

        foreach (var pair in _before)
        {
            if (!pair.IsStale && !_toReview.Contains(pair.A) && !_toReview.Contains(pair.B))
                _now.Add(pair);
            else if (!_found.Contains(pair) && _inside.Remove(pair) && !pair.IsStale)
                events.Add(Hooks.TriggerExit, pair);
        }

        _now.Sort();
        foreach (var pair in _now)
            events.Add(_inside.Add(pair) ? Hooks.TriggerEnter : Hooks.TriggerStay, pair);

        (_before, _now) = (_now, _before);
        _now.Clear();
        _found.Clear();
        _toReview.Clear();
    }

    private static bool Overlap(RigidBodyShape a, RigidBodyShape b)
    {
        // Always the same way round, so that a graze does not depend on which of them moved.
        if (a.ShapeId > b.ShapeId)
            (a, b) = (b, a);
        ref var first = ref a.RigidBody.Data;
        ref var second = ref b.RigidBody.Data;
        return !JBoundingBox.Disjoint(a.WorldBoundingBox, b.WorldBoundingBox)
            && NarrowPhase.Overlap(a, b, first.Orientation, second.Orientation, first.Position, second.Position);
    }

    private void FindOverlaps(Collider collider, RigidBodyShape shape)
    {
        foreach (var near in simulation.ShapesNear(shape.WorldBoundingBox))
        {
            var other = near.Collider;
            if (
                !(collider.IsAttachedAsTrigger || other.IsAttachedAsTrigger) || !simulation.Filter.Meet(collider, other)
            )
                continue;

            var pair = ColliderPair.Of(collider, other);
            if (!_found.Contains(pair) && Overlap(shape, (RigidBodyShape)near) && _found.Add(pair))
                _now.Add(pair);
        }
    }
}
