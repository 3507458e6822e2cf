using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>
/// Gives what was modelled as a solid the inner side of a vessel, for when it breaks. Handles, knobs and what already
/// has an inside are too thin for that, and stay as they are.
/// </summary>
internal static class Walls
{
    /// <summary>
    /// A body is hollow if its volume is that many walls over its surface. For a ball that is a third of the radius,
    /// for a wall half of its thickness.
    /// </summary>
    private const float LeastRoom = 1.3f;

    /// <summary>
    /// Where faces meet at an angle, the inner corner is farther from the outer one than the wall is thick.
    /// </summary>
    private const float FarthestCorner = 1.8f;

    /// <param name="wall">Metres.</param>
    public static Mesh Hollow(Mesh solid, float wall, Colour inside)
    {
        var bodies = new Bodies(solid);
        var (corners, places) = (bodies.Corners, bodies.Places);
        var inwards = Inwards(solid, corners, places.Length);
        var roomy = Roomy(solid, bodies, wall);

        var builder = new MeshBuilder();
        builder.Append(solid, Matrix4x4.Identity, subMesh: 0);
        KeepOut(builder.Vertices, index => roomy.Contains(bodies.Of(index)), wall);
        var inner = new int[places.Length];
        Array.Fill(inner, -1);
        for (var i = 0; i < solid.IndexCount; i += 3)
        {
            if (roomy.Contains(bodies.Of(solid.GetIndex(i))))
                builder.AddTriangle(Inner(i), Inner(i + 2), Inner(i + 1));
        }
        for (var i = 1; i < solid.SubMeshes.Length; i++)
        {
            builder.NextSubMesh();
            builder.Append(solid, Matrix4x4.Identity, subMesh: i);
        }
        return builder.ToMesh(solid.Name);

        int Inner(int index)
        {
            var place = corners[solid.GetIndex(index)];
            if (inner[place] < 0)
                inner[place] = builder.AddVertex(
                    places[place] + inwards[place] * wall,
                    inwards[place].Normalized,
                    inside
                );
            return inner[place];
        }
    }

    /// <summary>Snouts, eyes and feet are sunk into the body: from within, they would stand out of its wall.</summary>
    private static void KeepOut(Span<Vertex> vertices, Func<int, bool> isRoomy, float wall)
    {
        var surface = new List<Vertex>();
        for (var i = 0; i < vertices.Length; i++)
            if (isRoomy(i))
                surface.Add(vertices[i]);
        if (surface.Count == 0)
            return;

        for (var i = 0; i < vertices.Length; i++)
        {
            if (isRoomy(i))
                continue;
            var (depth, outwards) = DepthIn(surface, vertices[i].Position);
            if (depth > wall / 2)
                vertices[i].Position += outwards * (depth - wall / 2);
        }
    }

    /// <summary>What is stuck onto the largest body, and sunk into it, is no vessel of its own.</summary>
    private static void LeaveOutSunk(HashSet<int> roomy, int largest, Mesh solid, Bodies bodies, float wall)
    {
        if (roomy.Count < 2)
            return;
        var surface = new List<Vertex>();
        for (var i = 0; i < solid.VertexCount; i++)
            if (bodies.Of(i) == largest)
                surface.Add(solid.GetVertex(i));
        for (var i = 0; i < solid.VertexCount; i++)
            if (
                bodies.Of(i) is var body
                && body != largest
                && roomy.Contains(body)
                && DepthIn(surface, solid.GetVertex(i).Position).Depth > wall
            )
                roomy.Remove(body);
    }

    private static (float Depth, Vector3 Outwards) DepthIn(List<Vertex> surface, Vector3 at)
    {
        var (nearest, distance) = (surface[0], float.MaxValue);
        foreach (ref readonly var point in CollectionsMarshal.AsSpan(surface))
        {
            if (Vector3.DistanceSquared(point.Position, at) is var other && other < distance)
                (nearest, distance) = (point, other);
        }
        return (Vector3.Dot(nearest.Position - at, nearest.Normal), nearest.Normal);
    }

    /// <summary>From each place, the way that keeps an even distance from all the faces that meet there.</summary>
    private static Vector3[] Inwards(Mesh mesh, int[] corners, int count)
    {
        var (ways, steepest) = (new Vector3[count], new float[count]);
        for (var i = 0; i < corners.Length; i++)
            ways[corners[i]] -= mesh.GetVertex(i).Normal;
        Array.Fill(steepest, 1);
        for (var i = 0; i < corners.Length; i++)
        {
            ref var least = ref steepest[corners[i]];
            least = MathF.Min(least, -Vector3.Dot(ways[corners[i]].Normalized, mesh.GetVertex(i).Normal));
        }
        return [.. ways.Select((way, place) => way.Normalized / MathF.Max(steepest[place], 1 / FarthestCorner))];
    }

    private static HashSet<int> Roomy(Mesh mesh, Bodies bodies, float wall)
    {
        var sizes = new Dictionary<int, (float Volume, float Surface)>();
        for (var i = 0; i < mesh.IndexCount; i += 3)
        {
            var body = bodies.Of(mesh.GetIndex(i));
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            var (volume, surface) = sizes.GetValueOrDefault(body);
            sizes[body] = (
                volume + Vector3.Dot(a, Vector3.Cross(b, c)) / 6,
                surface + Vector3.Cross(b - a, c - a).Length() / 2
            );
        }
        var roomy = sizes
            .Where(body => MathF.Abs(body.Value.Volume) > LeastRoom * wall * body.Value.Surface)
            .Select(body => body.Key)
            .ToHashSet();
        if (roomy.Count > 0)
            LeaveOutSunk(roomy, roomy.MaxBy(body => MathF.Abs(sizes[body].Volume)), mesh, bodies, wall);
        return roomy;

        Vector3 Corner(int index) => mesh.GetVertex(mesh.GetIndex(index)).Position - mesh.Bounds.Centre;
    }
}
