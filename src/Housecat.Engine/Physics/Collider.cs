using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

/// <summary>
/// A solid or a trigger volume. It is part of the nearest body at or above it, and scenery if there is none.
/// </summary>
public abstract partial class Collider : Component
{
    private HashSet<Collider>? _ignored;

    private protected Collider() { }

    public bool IsTrigger
    {
        get;
        set
        {
            if (field != value)
                Epoch++;
            Change(ref field, value);
        }
    }

    /// <summary>None gives the values of a new <see cref="PhysicsMaterial"/>.</summary>
    public PhysicsMaterial? Material
    {
        get;
        set
        {
            if (field != value)
                Owner?.WakeUp();
            field = value;
        }
    }

    public PhysicsBody? Body => IsActiveAndEnabled && !_isChanged ? Owner : PhysicsBody.AtOrAbove(SceneObject);

    public Rigidbody? Rigidbody => Body as Rigidbody;

    /// <summary>
    /// In world space. Like the two methods below it follows the transform at once, even while disabled.
    /// </summary>
    public Bounds Bounds
    {
        get
        {
            var bounds = WorldSolid?.BoundsIn(Frame.Identity) ?? new(Frame.Of(Transform).Position, Vector3.Zero);
            return new(bounds.Centre / Units.PerMetre, bounds.Size / Units.PerMetre);
        }
    }

    private Convex? WorldSolid => Describe(Frame.Of(Transform), Transform.LossyScale * Units.PerMetre);

    /// <summary>The point itself, if it is inside.</summary>
    public virtual Vector3 ClosestPoint(Vector3 point)
    {
        var scaled = point * Units.PerMetre;
        return WorldSolid?.ClosestPoint(scaled) is { } nearest && nearest != scaled ? nearest / Units.PerMetre : point;
    }

    /// <summary>Casts a ray against this collider alone.</summary>
    public virtual bool Raycast(Ray ray, out RaycastHit hit, float maxDistance = float.PositiveInfinity)
    {
        hit = default;
        if (
            WorldSolid is not { } solid
            || !solid.Raycast(ray.Origin * Units.PerMetre, ray.Direction, out var distance, out var normal)
            || (distance /= Units.PerMetre) > maxDistance
        )
            return false;

        hit = new(this, ray.GetPoint(distance), normal, distance);
        return true;
    }

    internal bool Ignores(Collider other) => _ignored?.Contains(other) == true;

    internal void Ignore(Collider other, bool ignore)
    {
        if (Ignores(other) == ignore)
            return;

        _ = ignore ? (_ignored ??= []).Add(other) : _ignored!.Remove(other);
        _ = ignore ? (other._ignored ??= []).Add(this) : other._ignored!.Remove(this);
        (Owner is null ? other : this).ReviewContacts();
    }

    protected override void OnDestroy()
    {
        foreach (var other in _ignored ?? [])
            other._ignored!.Remove(this);
    }

    /// <summary>Its solid at that pose, with <paramref name="scale"/> taking its own metres to solver units.</summary>
    private protected abstract Convex? Describe(Frame frame, Vector3 scale);

    private protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        MarkChanged();
    }
}
