using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

/// <summary>Where a ray or a cast sphere met a collider. The normal leads out of the collider.</summary>
public readonly record struct RaycastHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public PhysicsBody? Body => Collider.Body;

    public Rigidbody? Rigidbody => Collider.Rigidbody;

    /// <summary>The body's, or the collider's if it has no body.</summary>
    public Transform Transform => Body?.Transform ?? Collider.Transform;

    /// <summary>On a mesh collider, worked out when read; zero on any other.</summary>
    public Vector2 TextureCoordinate =>
        Collider is MeshCollider mesh ? mesh.TextureCoordinateAt(Point, TriangleIndex) : Vector2.Zero;

    /// <summary>Known only on a concave mesh.</summary>
    internal int? TriangleIndex { get; init; }
}
