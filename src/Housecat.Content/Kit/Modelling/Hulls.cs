/*
 * Fits a mesh with a box if it is thin, or else with a convex hull. The hull takes, for 8
 * directions at each of 5 elevations, the mesh point that lies furthest that way. Rings go from
 * bottom to top, each joined by quads to the one before.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Simple colliders that follow a mesh.</summary>
internal static class Hulls
{
    /// <summary>Metres. Anything thinner collides as a box this thick.</summary>
    private const float Thinnest = 0.016f;
    private const int Sides = 8;

    /// <summary>Degrees. The steep ones find the rim of a flat foot or top, so that it stands firm.</summary>
    private static readonly float[] Elevations = [-86, -40, 0, 40, 86];

    /// <summary>
    /// A sheet of 0.5 by 0.002 by 0.3 gets a box of 0.5 by 0.016 by 0.3 about the same centre.
    /// </summary>
    public static Collider ColliderFor(Mesh mesh) =>
        mesh.Bounds.Size.MinComponent < Thinnest
            ? new BoxCollider
            {
                Centre = mesh.Bounds.Centre,
                Size = Vector3.Max(mesh.Bounds.Size, new Vector3(Thinnest)),
            }
            : new MeshCollider
            {
                IsConvex = true,
                Mesh = Shared<Mesh>.Get((nameof(Hulls), mesh), () => Outermost(mesh)),
            };

    private static Mesh Outermost(Mesh mesh)
    {
        var points = mesh.GetPositions();
        var builder = new MeshBuilder();
        foreach (var elevation in Elevations)
        {
            for (var side = 0; side < Sides; side++)
            {
                var direction = Quaternion.Euler(-elevation, 360f * side / Sides, 0) * Vector3.Forward;
                var corner = builder.AddVertex(Furthest(points, direction), direction);
                // The lowest ring has nothing beneath it to join.
                if (corner >= Sides)
                {
                    // Wraps round within the ring: corner 15 is side 7, so next is 15 - 7 + 0 = 8,
                    // not 16.
                    var next = corner - side + (side + 1) % Sides;
                    builder.AddQuad(corner - Sides, next - Sides, next, corner);
                }
            }
        }
        return builder.ToMesh("Hull");
    }

    private static Vector3 Furthest(Vector3[] points, Vector3 direction)
    {
        // Needs at least one point. On a tie the earlier one stays.
        var furthest = points[0];
        foreach (var point in points)
            furthest = Vector3.Dot(point - furthest, direction) > 0 ? point : furthest;
        return furthest;
    }
}
