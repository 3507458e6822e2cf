/*
 * Puts a collider's shapes on a solver body: that of the nearest live body at or above it, or a
 * static one of its own for scenery. MarkChanged only queues the collider; ApplyChanges later
 * works out owner, placement and solid, then attaches afresh or refits the single convex shape in
 * place. FollowTransform decides whether a move needs that or just shifts the scenery's host.
 * Detach undoes Attach, and a null Host means nothing is attached.
 */
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics;

// Keeps the collider's shapes on the right body of the solver.
public abstract partial class Collider
{
    /// <summary>
    /// Relative to the scale's squared length: at a scale of (1, 1, 1) the scale must change by
    /// about 5.5e-5 to count.
    /// </summary>
    private const float ScaleToleranceSquared = 1e-9f;

    /// <summary>
    /// Made on first need and kept through Detach, so attaching again reuses it.
    /// </summary>
    private ConvexShape? _convexShape;
    /// <summary>
    /// True while queued in ChangedColliders, which keeps a second change from adding it twice.
    /// </summary>
    private bool _isChanged;
    private int _seenVersion;
    private Frame _placement;
    private Vector3 _scale;

    /// <summary>The body that holds its shapes just now.</summary>
    internal PhysicsBody? Owner { get; private set; }

    /// <summary>The owner's body in the solver, or for scenery one of its own.</summary>
    internal RigidBody? Host { get; private set; }

    internal List<RigidBodyShape> Shapes { get; } = new(1);

    /// <summary>Relative to the owner's transform.</summary>
    internal Convex? Solid { get; private set; }

    internal bool IsAttachedAsTrigger { get; private set; }

    internal bool IsRound => _convexShape is { Solid.Radius: > 0f };

    internal int Layer { get; private set; }

    /// <summary>Changing it ends all touches and overlaps without an exit event.</summary>
    internal int Epoch { get; private set; }

    private Simulation Simulation => Runtime.Physics.Simulation;

    internal void MarkChanged()
    {
        if (_isChanged || !IsActiveAndEnabled)
            return;

        _isChanged = true;
        Simulation.Scene.ChangedColliders.Add(this);
    }

    internal void ApplyChanges()
    {
        // Cleared before the early return, so a collider skipped as disabled or not finite can be
        // queued again later.
        _isChanged = false;
        if (!IsActiveAndEnabled || !Frame.Of(Transform).IsFinite)
            return;

        var owner = PhysicsBody.LiveAtOrAbove(SceneObject);
        (_placement, _scale, _seenVersion) = (PlacementOn(owner), Transform.LossyScale, Transform.Version);
        Solid = Describe(_placement, _scale * Units.PerMetre);
        var isConcave = IsConcaveOn(owner);
        // Refitting only works for one convex shape that stays on the same body with the same
        // trigger state. Triangles are always built anew.
        if (
            owner != Owner
            || IsTrigger != IsAttachedAsTrigger
            || isConcave
            || Solid is null
            || Shapes is not [ConvexShape]
        )
            Detach();
        if (Solid is null)
            return;

        if (Host is null)
            Attach(owner, isConcave);
        else
            Refit();

        // Shapes are added and removed without touching the solver's mass, so the owner must be
        // told to weigh itself again.
        Owner?.MarkUnweighed();
        MoveScenery();
        ReviewContacts();
    }

    internal void FollowTransform()
    {
        if (_seenVersion == Transform.Version)
            return;

        _seenVersion = Transform.Version;
        var scale = Transform.LossyScale;
        // A collider that moves along with its owner keeps its placement and needs nothing.
        // Scenery's placement is the identity, so only a new scale requeues it, and a plain move
        // goes to its host.
        if (
            Host is null
            || Vector3.DistanceSquared(scale, _scale) > ScaleToleranceSquared * scale.LengthSquared()
            || !PlacementOn(Owner).IsCloseTo(_placement)
        )
            MarkChanged();
        else if (MoveScenery())
            Simulation.WakeAround(this);
    }

    /// <summary>Places the shape anew, after its solid or the owner's centre of mass has changed.</summary>
    internal void Refit()
    {
        if (Shapes is not [ConvexShape shape] || Solid is not { } solid)
            return;

        // Solid is relative to the owner's transform, while shapes are relative to its centre of
        // mass. Scenery has no owner and shifts by zero.
        shape.Set(solid.Shifted(-Owner?.SolverCentre ?? default));
        Simulation.World.DynamicTree.Update(shape);
    }

    /// <summary>Has the solver find its contacts again, after a change in its shape or in what it may touch.</summary>
    internal void ReviewContacts()
    {
        if (Host is null || IsAttachedAsTrigger)
            return;

        Host.ClearContactCache();
        if (Owner is { IsDynamic: true })
        {
            Owner.WakeUp();
            return;
        }

        // This host won't move by itself, so the bodies resting on it must be woken to notice the
        // change.
        foreach (var contact in Host.Contacts)
            ((contact.Body1 == Host ? contact.Body2 : contact.Body1).Tag as PhysicsBody)?.WakeUp();
        Simulation.WakeAround(this);
    }

    internal void Detach()
    {
        if (Host is null)
            return;

        // Scenery's host was created for it alone and goes as a whole; a body's host stays and
        // loses only these shapes.
        if (Owner is null)
            Simulation.World.Remove(Host);
        else if (Shapes is [var single])
            Host.RemoveShape(single, MassInertiaUpdateMode.Preserve);
        else
            Host.RemoveShapes(Shapes, MassInertiaUpdateMode.Preserve);

        // Needs the shape ids, so it comes before the list is cleared.
        foreach (var shape in Shapes)
            Simulation.Contacts.Forget(shape.ShapeId);
        if (IsAttachedAsTrigger)
            Simulation.Triggers.RemoveUnordered(this);
        Shapes.Clear();
        Owner?.Colliders.Remove(this);
        Owner?.MarkUnweighed();
        (Owner, Host) = (null, null);
    }

    protected override void OnEnable()
    {
        Layer = SceneObject.Layer;
        Simulation.Scene.Colliders.Add(this);
        MarkChanged();
    }

    protected override void OnDisable()
    {
        Epoch++;
        Detach();
        Simulation.Scene.Colliders.RemoveUnordered(this);
    }

    protected override void OnParentChanged()
    {
        if (PhysicsBody.LiveAtOrAbove(SceneObject) != Owner)
            MarkChanged();
    }

    protected override void OnLayerChanged()
    {
        Layer = SceneObject.Layer;
        ReviewContacts();
    }

    /// <summary>Whether it collides as its separate triangles rather than as one convex solid.</summary>
    private protected virtual bool IsConcaveOn(PhysicsBody? owner) => false;

    private protected virtual IEnumerable<RigidBodyShape> MakeTriangles(Frame frame, Vector3 scale) => [];

    /// <summary>
    /// The identity for scenery too, since its host carries the world pose.
    /// </summary>
    private Frame PlacementOn(PhysicsBody? owner) =>
        owner is null || owner.Transform == Transform
            ? Frame.Identity
            : Frame.Of(Transform).RelativeTo(Frame.Of(owner.Transform));

    private void Attach(PhysicsBody? owner, bool isConcave)
    {
        (Owner, IsAttachedAsTrigger) = (owner, IsTrigger);
        Host = owner?.Native ?? Simulation.CreateBody(Frame.Of(Transform), MotionType.Static, owner: null);
        owner?.Colliders.Add(this);
        if (IsTrigger)
            Simulation.Triggers.Add(this);

        var shift = -owner?.SolverCentre ?? default;
        if (isConcave)
        {
            Shapes.AddRange(
                MakeTriangles(_placement with { Position = _placement.Position + shift }, _scale * Units.PerMetre)
            );
        }
        else
        {
            _convexShape ??= new(this);
            _convexShape.IsTrigger = IsTrigger;
            _convexShape.Set(Solid!.Value.Shifted(shift));
            Shapes.Add(_convexShape);
        }

        foreach (var shape in Shapes)
        {
            Host.AddShape(shape, MassInertiaUpdateMode.Preserve);
            Simulation.Contacts.Register(shape.ShapeId, this);
        }
    }

    private bool MoveScenery()
    {
        // True only if the host really moved, which tells FollowTransform to wake what lies
        // around.
        if (Owner is not null || Frame.Of(Transform) is not { IsFinite: true } frame || frame.IsCloseTo(Host!.Frame))
            return false;

        Host!.MoveTo(frame);
        return true;
    }
}
