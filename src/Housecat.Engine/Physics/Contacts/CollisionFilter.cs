using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>Decides which colliders meet.</summary>
internal sealed class CollisionFilter : IBroadPhaseFilter
{
    private readonly LayerMask[] _matrix = [.. Enumerable.Repeat(LayerMask.All, LayerNames.Count)];

    public float SubstepSeconds { get; set; }

    /// <summary>
    /// The solver remembers this answer, so it rests only on what cannot change while a shape is attached.
    /// </summary>
    public static bool CouldEverCollide(IDynamicTreeProxy first, IDynamicTreeProxy second) =>
        BodyOf(first).Tag != BodyOf(second).Tag
        && first is not ConvexShape { IsTrigger: true }
        && second is not ConvexShape { IsTrigger: true };

    public LayerMask LayersMeeting(int layer) => _matrix[layer];

    public void SetLayersMeet(int a, int b, bool meet)
    {
        _matrix[a] = meet ? _matrix[a].With(b) : _matrix[a].Without(b);
        _matrix[b] = meet ? _matrix[b].With(a) : _matrix[b].Without(a);
    }

    /// <summary>Whether they notice each other at all, as a trigger or by touch.</summary>
    public bool Meet(Collider a, Collider b) =>
        a.Owner != b.Owner
        && _matrix[a.Layer].Contains(b.Layer)
        && a.Owner?.Admits(b) != false
        && b.Owner?.Admits(a) != false
        && !a.Ignores(b);

    public bool Collide(Collider a, Collider b) =>
        Meet(a, b) && a.Owner?.PassesThrough(b.Owner) != true && b.Owner?.PassesThrough(a.Owner) != true;

    /// <summary>
    /// Asked in every substep of every pair that lies close. Nearly all of those rest, or won't touch in this one, and
    /// finding that out here spares the solver its search for when they would.
    /// </summary>
    public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second) =>
        (IsMoving(BodyOf(first)) || IsMoving(BodyOf(second)))
        && Collide(first.Collider, second.Collider)
        && Foresight.MayTouch((RigidBodyShape)first, (RigidBodyShape)second, SubstepSeconds);

    private static RigidBody BodyOf(IDynamicTreeProxy shape) =>
        shape is ConvexShape convex ? convex.RigidBody : ((MeshTriangleShape)shape).RigidBody;

    /// <summary>A sleeper that has just been thrown looks ahead before it counts as active.</summary>
    private static bool IsMoving(RigidBody body) => body.EnableCcd || body.IsActive;
}
