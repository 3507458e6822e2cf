/*
 * Lets the test player take a point, object, transform or component as a target through implicit
 * conversions. An object is kept by reference and its centre worked out on each read, so a moving
 * target is followed.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Testing.Game;

/// <summary>A point, or the middle of an object wherever that is at the moment.</summary>
public readonly struct Spot
{
    private readonly Vector3 _point;
    private readonly SceneObject? _thing;

    private Spot(Vector3 point, SceneObject? thing) => (_point, _thing) = (point, thing);

    /// <summary>
    /// False sorts before true, so a solid collider is preferred to a trigger. An object without
    /// colliders gives its own position, and a bare point gives itself.
    /// </summary>
    public Vector3 Centre =>
        _thing?.GetAllInChildren<Collider>().OrderBy(collider => collider.IsTrigger).FirstOrDefault()?.Bounds.Centre
        ?? _thing?.Transform.Position
        ?? _point;

    public static implicit operator Spot(Vector3 point) => new(point, null);

    public static implicit operator Spot(SceneObject thing) => new(default, thing);

    public static implicit operator Spot(Transform thing) => thing.SceneObject;

    public static implicit operator Spot(Component thing) => thing.SceneObject;

    /// <summary>
    /// A bare point includes no collider; an object includes those within its hierarchy.
    /// </summary>
    public bool Includes(Collider collider) => _thing is not null && collider.Transform.IsWithin(_thing.Transform);

    public override string ToString() => _thing?.ToString() ?? $"{_point}";
}
