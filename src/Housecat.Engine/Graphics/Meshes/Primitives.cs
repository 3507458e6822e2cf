/*
 * Builds simple shapes by filling a new MeshBuilder and turning it into a mesh. Quad and Box are
 * made of flat faces from AddFace, which gets the normal from the two half-edges it is given.
 * Sphere walks a grid of rings from the bottom pole up, adding each quad once its four corners
 * exist.
 */
namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Plain white meshes centred on the origin. Each call makes a new one.</summary>
public static class Primitives
{
    /// <summary>In the XY plane, seen by a camera that looks along +Z.</summary>
    public static Mesh Quad(float width = 1, float height = 1)
    {
        var builder = new MeshBuilder();
        AddFace(builder, Vector3.Zero, Vector3.UnitX * width / 2, Vector3.UnitY * height / 2);
        return builder.ToMesh("Quad");
    }

    public static Mesh Box(Vector3 size)
    {
        var builder = new MeshBuilder();
        // Half-edges. Each face below has four vertices of its own, 24 in all, so that normals
        // stay flat, and its up x right points outwards.
        var (x, y, z) = (Vector3.UnitX * size / 2, Vector3.UnitY * size / 2, Vector3.UnitZ * size / 2);
        AddFace(builder, -z, x, y);
        AddFace(builder, z, -x, y);
        AddFace(builder, x, z, y);
        AddFace(builder, -x, -z, y);
        AddFace(builder, y, x, z);
        AddFace(builder, -y, x, -z);
        return builder.ToMesh("Box");
    }

    public static Mesh Sphere(float radius = 0.5f, int segments = 24)
    {
        var builder = new MeshBuilder();
        var rings = segments / 2;
        for (var ring = 0; ring <= rings; ring++)
        {
            // One more than the segments: the seam's vertices are doubled, so that u can end at 1
            // there and start at 0.
            for (var segment = 0; segment <= segments; segment++)
            {
                var uv = new Vector2((float)segment / segments, (float)ring / rings);
                var (across, up) = float.SinCosPi(uv.Y);
                var (sin, cos) = float.SinCosPi(uv.X * 2);
                var normal = new Vector3(cos * across, -up, sin * across);
                var corner = builder.AddVertex(normal * radius, normal, uv);
                // A ring has segments + 1 vertices, so with 24 segments corner 26 joins 0, 25, 26
                // and 1.
                if (ring > 0 && segment > 0)
                    builder.AddQuad(corner - segments - 2, corner - 1, corner, corner - segments - 1);
            }
        }
        return builder.ToMesh("Sphere");
    }

    private static void AddFace(MeshBuilder builder, Vector3 centre, Vector3 right, Vector3 up)
    {
        // The same direction that the corner order below faces, so right and up can't be swapped
        // without turning the face round.
        var normal = Vector3.Normalize(Vector3.Cross(up, right));
        builder.AddQuad(
            builder.AddVertex(centre - right - up, normal, new Vector2(0, 0)),
            builder.AddVertex(centre - right + up, normal, new Vector2(0, 1)),
            builder.AddVertex(centre + right + up, normal, new Vector2(1, 1)),
            builder.AddVertex(centre + right - up, normal, new Vector2(1, 0))
        );
    }
}
