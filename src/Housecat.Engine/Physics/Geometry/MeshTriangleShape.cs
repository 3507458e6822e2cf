using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>One triangle of a concave collider as the solver sees it.</summary>
internal sealed class MeshTriangleShape(Collider collider, TriangleMesh mesh, int index, int sourceIndex)
    : TriangleShape(mesh, index)
{
    public Collider Collider => collider;

    /// <summary>Its place in the collider's mesh, which also counts the triangles too thin to collide with.</summary>
    public int SourceIndex => sourceIndex;

    public Triangle Corners
    {
        get
        {
            ref readonly var corners = ref Mesh.Indices[Index];
            return new(Mesh.Vertices[corners.IndexA], Mesh.Vertices[corners.IndexB], Mesh.Vertices[corners.IndexC]);
        }
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        normal = Mesh.Indices[Index].Normal;
        return RayTests.Triangle(origin, direction, Corners, out lambda);
    }
}
