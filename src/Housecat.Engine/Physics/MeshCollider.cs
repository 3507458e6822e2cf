/*
 * Gives a mesh one of two solid forms: separate triangles where IsConcaveOn allows it, otherwise
 * the convex hull from Describe. ClosestPoint and Raycast make the same choice and leave the hull
 * to the base class. Both forms draw on one MeshSurface, built on first need and kept until Mesh
 * is set. Queries take the world point into the collider's unscaled frame in decimetres, let
 * TriangleAt apply the scale, and return metres.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics;

/// <summary>
/// The front faces of a mesh, or its convex hull. A trigger or a part of a falling body is always the hull.
/// </summary>
public sealed class MeshCollider : Collider
{
    private MeshSurface? _surface;

    /// <summary>Read once: set it again after editing the mesh.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            (field, _surface) = (value, null);
            MarkChanged();
        }
    }

    public bool IsConvex
    {
        get;
        set => Change(ref field, value);
    }

    private MeshSurface? Surface => _surface ??= Mesh is null ? null : MeshSurface.Of(Mesh);

    private Vector3 SolverScale => Transform.LossyScale * Units.PerMetre;

    /// <summary>Like setting <see cref="Mesh"/>, with the dear part done beforehand.</summary>
    public void Take(BakedCollision baked)
    {
        Mesh = baked.Mesh;
        // Has to follow the Mesh setter, which clears the surface; the other way round the baked
        // one would be lost and built again.
        _surface = baked.Surface;
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        if (!IsConcaveOn(Body) || Surface is not { } surface)
            return base.ClosestPoint(point);

        var (frame, scale) = (Frame.Of(Transform), SolverScale);
        var (index, weights) = surface.Nearest(frame.Inverted * (point * Units.PerMetre), scale);
        return frame * surface.TriangleAt(index, scale).At(weights) / Units.PerMetre;
    }

    public override bool Raycast(Ray ray, out RaycastHit hit, float maxDistance = float.PositiveInfinity)
    {
        if (!IsConcaveOn(Body) || Surface is not { } surface)
            return base.Raycast(ray, out hit, maxDistance);

        var (frame, scale) = (Frame.Of(Transform), SolverScale);
        var (origin, direction) = (
            frame.Inverted * (ray.Origin * Units.PerMetre),
            frame.Rotation.Inverted * ray.Direction
        );
        hit = default;
        for (var i = 0; i < surface.TriangleCount; i++)
        {
            var triangle = surface.TriangleAt(i, scale);
            if (
                !RayTests.Triangle(origin, direction, triangle, out var distance)
                || distance / Units.PerMetre > maxDistance
            )
                continue;

            // The range shrinks to each hit, so the nearest wins whatever the order: after hits at
            // 5 m and 3 m, one at 4 m is passed over.
            maxDistance = distance / Units.PerMetre;
            var normal = frame.Rotation * Vector3.Normalize(triangle.AreaNormal);
            hit = new(this, ray.GetPoint(maxDistance), normal, maxDistance) { TriangleIndex = i };
        }

        return hit.Collider is not null;
    }

    internal Vector2 TextureCoordinateAt(Vector3 point, int? triangle) =>
        Surface?.TextureCoordinateAt(Frame.Of(Transform).Inverted * (point * Units.PerMetre), SolverScale, triangle)
        ?? default;

    private protected override Convex? Describe(Frame frame, Vector3 scale) =>
        Surface is null ? null : Convex.OfHull(frame, Surface.Hull, scale);

    /// <summary>
    /// A missing owner counts as not dynamic, so a mesh with no body keeps its triangles.
    /// </summary>
    private protected override bool IsConcaveOn(PhysicsBody? owner) =>
        !IsConvex && !IsTrigger && owner?.IsDynamic != true;

    private protected override IEnumerable<RigidBodyShape> MakeTriangles(Frame frame, Vector3 scale)
    {
        // Index is taken before degenerate triangles are dropped, so each shape still carries the
        // surface's own number. If 1 of 0, 1 and 2 is dropped, triangle 2 sits at 1 in the new
        // mesh but keeps index 2.
        var solid = Enumerable
            .Range(0, Surface!.TriangleCount)
            .Select(index => (Index: index, Local: Surface.TriangleAt(index, scale)))
            .Select(each =>
                (each.Index, Placed: new Triangle(frame * each.Local.A, frame * each.Local.B, frame * each.Local.C))
            )
            .Where(each => !each.Placed.IsDegenerate)
            .ToArray();
        if (solid.Length == 0)
            return [];

        var mesh = new TriangleMesh(solid.Select(each => new JTriangle(each.Placed.A, each.Placed.B, each.Placed.C)));
        return solid.Select((each, index) => new MeshTriangleShape(this, mesh, index, each.Index));
    }
}
