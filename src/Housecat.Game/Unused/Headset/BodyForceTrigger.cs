/*
 * Drives bodies away from the middle of a trigger volume. Entering colliders add a body with its
 * distance at entry, and OnFrame compares that with the present distance to set the push. Entries
 * go when a collider leaves, when the body is destroyed, or through EraseSelected when a mouth
 * drops the object.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;

namespace Housecat.Game.Unused.Headset;

/// <summary>Pushes bodies out of its volume, the harder the deeper they have come.</summary>
public sealed class BodyForceTrigger : Behaviour
{
    /// <summary>Metres in which the push grows to its full strength.</summary>
    private const float FullDepth = 0.4f;

    /// <summary>Metres a second, in every frame.</summary>
    private const float FullPush = 5f;
    /// <summary>
    /// Stands in for the height difference, so the push is nearly level and still has a direction
    /// when the body is straight above the centre.
    /// </summary>
    private const float Lift = 0.01f;

    /// <summary>One entry for each collider inside.</summary>
    private readonly List<(PhysicsBody Body, float EntryDistance)> _inside = [];
    private Collider _collider;

    /// <summary>Forgets bodies that left without saying so.</summary>
    public void EraseSelected(Rigidbody? rigidbody, IEnumerable<ArticulationBody>? articulationBodies) =>
        _inside.RemoveAll(entry => entry.Body == rigidbody || articulationBodies?.Contains(entry.Body) == true);

    protected override void OnWake()
    {
        _collider = Require<Collider>();
        // Inactive mouths are included, so their drops are heard once they become active.
        foreach (var thing in Scene.FindAll<MouthAttach>(includeInactive: true))
            thing.OnObjectMouthDrop += dropped => EraseSelected(dropped.Rigidbody, dropped.ArticulationBodies);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.TryGet<PhysicsBody>(out var body))
            _inside.Add((body, DistanceTo(other.Transform)));
    }

    protected override void OnTriggerExit(Collider other)
    {
        var body = other.Get<PhysicsBody>();
        // Takes out a single entry, so a body with another collider still inside goes on being
        // pushed. A collider without a body finds none.
        if (_inside.FindIndex(entry => entry.Body == body) is >= 0 and var index)
            _inside.RemoveAt(index);
    }

    protected override void OnFrame()
    {
        _inside.RemoveAll(static entry => entry.Body.IsDestroyed);
        foreach (var (body, entryDistance) in _inside)
        {
            var outwards = (body.Transform.Position - Transform.Position).WithY(Lift).Normalized;
            // A body that entered at 1 m and is now at 0.8 m has a depth of 0.2 / 0.4 = 0.5 and
            // gets 2.5 m/s. One farther out than at entry gets nothing.
            var depth = Scalar.Clamp01((entryDistance - DistanceTo(body.Transform)) / FullDepth);
            body.AddForce(outwards * (depth * FullPush), ForceMode.VelocityChange);
        }
    }

    private float DistanceTo(Transform other) => Vector3.Distance(other.Position, _collider.Bounds.Centre);
}
