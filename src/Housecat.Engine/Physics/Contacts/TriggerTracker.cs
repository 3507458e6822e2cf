using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>Finds what overlaps each trigger after a step, and reports how that differs from the step before.</summary>
internal sealed class TriggerTracker(Simulation simulation, EventQueue events)
{
    private readonly HashSet<ColliderPair> _inside = [];
    private readonly HashSet<ColliderPair> _found = [];

    /// <summary>
    /// How often the two had changed when they last were found to overlap. Most lie still, and need no new test.
    /// </summary>
    private readonly Dictionary<ColliderPair, int> _proofs = [];
    private List<ColliderPair> _now = [];
    private List<ColliderPair> _before = [];

    public void Update()
    {
        foreach (var trigger in simulation.Triggers)
            FindOverlaps(trigger);
        _now.Sort();

        foreach (var pair in _before)
        {
            if (_found.Contains(pair) || !_inside.Remove(pair))
                continue;

            _proofs.Remove(pair);
            if (!pair.IsStale)
                events.Add(Hooks.TriggerExit, pair);
        }

        foreach (var pair in _now)
            events.Add(_inside.Add(pair) ? Hooks.TriggerEnter : Hooks.TriggerStay, pair);

        (_before, _now) = (_now, _before);
        _now.Clear();
        _found.Clear();
    }

    private static bool Overlap(RigidBodyShape a, RigidBodyShape b)
    {
        ref var first = ref a.RigidBody.Data;
        ref var second = ref b.RigidBody.Data;
        return !JBoundingBox.Disjoint(a.WorldBoundingBox, b.WorldBoundingBox)
            && NarrowPhase.Overlap(a, b, first.Orientation, second.Orientation, first.Position, second.Position);
    }

    private void FindOverlaps(Collider trigger)
    {
        var volume = (ConvexShape)trigger.Shapes[0];
        foreach (var near in simulation.ShapesNear(volume.WorldBoundingBox))
        {
            var other = near.Collider;
            if (!simulation.Filter.Meet(trigger, other))
                continue;

            var pair = ColliderPair.Of(trigger, other);
            if (_found.Contains(pair))
                continue;

            // The triangles of scenery don't count theirs, and are tested each time.
            var changesOfBoth = near is ConvexShape convex ? volume.Changes + convex.Changes : 0;
            if (changesOfBoth == 0 || _proofs.GetValueOrDefault(pair) != changesOfBoth)
            {
                if (!Overlap(volume, (RigidBodyShape)near))
                    continue;

                _proofs[pair] = changesOfBoth;
            }

            _found.Add(pair);
            _now.Add(pair);
        }
    }
}
