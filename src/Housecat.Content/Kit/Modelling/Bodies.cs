/*
 * Sorts the vertices of a mesh into connected surfaces with a union-find over welded places. The
 * constructor welds vertices by rounded position, then joins the corners of each triangle, so that
 * a connected surface ends up under one root. JoinTouching is an optional second pass that also
 * merges surfaces whose triangle boxes meet. Of gives the current root, so a number read before
 * JoinTouching may no longer match one read after it.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>The closed surfaces that a mesh is made of: a pot, its handle, its spout.</summary>
internal sealed class Bodies
{
    /// <summary>Parts of a metre that tell one place from the next.</summary>
    private const float Grain = 1e4f;

    /// <summary>Metres between triangles that still hold on to each other.</summary>
    private const float Reach = 0.001f;

    private readonly Mesh _mesh;
    /// <summary>
    /// A forest over Places: a root is its own parent, and Join hangs one root under another.
    /// </summary>
    private readonly int[] _parents;

    public Bodies(Mesh mesh)
    {
        _mesh = mesh;
        (Corners, Places) = Weld(mesh);
        _parents = [.. Enumerable.Range(0, Places.Length)];
        for (var i = 0; i < mesh.IndexCount; i += 3)
        {
            Join(Corners[mesh.GetIndex(i)], Corners[mesh.GetIndex(i + 1)]);
            Join(Corners[mesh.GetIndex(i)], Corners[mesh.GetIndex(i + 2)]);
        }
    }

    /// <summary>For each vertex its place. Those of a hard edge share one.</summary>
    public int[] Corners { get; }

    public Vector3[] Places { get; }

    /// <summary>The body that a vertex belongs to, by one of its places.</summary>
    public int Of(int vertex) => Root(Corners[vertex]);

    /// <summary>Makes one of those that touch.</summary>
    public void JoinTouching()
    {
        if (Array.TrueForAll(Corners, corner => Root(corner) == Root(Corners[0])))
            return;

        // Body numbers are noted before anything is joined, and stay the keys for the loops below
        // while the roots change.
        var triangles = new (int Body, Bounds Box)[_mesh.IndexCount / 3];
        var spaces = new Dictionary<int, (Vector3 Min, Vector3 Max)>();
        for (var i = 0; i < triangles.Length; i++)
        {
            var (body, box) = (
                Of(_mesh.GetIndex(3 * i)),
                Bounds.Around(Place(3 * i), Place(3 * i + 1), Place(3 * i + 2))
            );
            box.Expand(Reach);
            triangles[i] = (body, box);
            // A body's first triangle starts from its own box, as a zero default would stretch the
            // space to the origin.
            var (min, max) = spaces.GetValueOrDefault(body, (box.Min, box.Max));
            spaces[body] = (Vector3.Min(min, box.Min), Vector3.Max(max, box.Max));
        }

        var (bodies, near) = (
            spaces.Select(body => (body.Key, Space: Bounds.FromMinMax(body.Value.Min, body.Value.Max))).ToArray(),
            new List<Bounds>()
        );
        for (var i = 0; i < bodies.Length; i++)
        for (var j = 0; j < i; j++)
        {
            var ((one, space), (other, otherSpace)) = (bodies[i], bodies[j]);
            // Bodies already linked through a third are skipped, as are pairs whose whole spaces
            // lie apart, which saves comparing their triangles.
            if (Root(one) == Root(other) || !space.Intersects(otherSpace))
                continue;

            near.Clear();
            foreach (var (body, box) in triangles)
                if (body == other && space.Intersects(box))
                    near.Add(box);
            // Boxes are compared, not the triangles themselves, so slanted ones can count as
            // touching across a small gap.
            if (Array.Exists(triangles, it => it.Body == one && otherSpace.Intersects(it.Box) && IsNear(it.Box)))
                Join(one, other);
        }

        bool IsNear(Bounds box)
        {
            foreach (var it in near)
                if (box.Intersects(it))
                    return true;
            return false;
        }
    }

    private static (int[] Corners, Vector3[] Places) Weld(Mesh mesh)
    {
        var (corners, places) = (new int[mesh.VertexCount], new List<Vector3>(mesh.VertexCount));
        var known = new Dictionary<long, int>(mesh.VertexCount);
        for (var i = 0; i < corners.Length; i++)
        {
            var at = mesh.GetVertex(i).Position;
            // Packs three 21-bit cells into one key. At 10,000 cells a metre they repeat after
            // about 209.7 metres, so the mesh must span less than that on each axis.
            var key = Cell(at.X) << 42 | Cell(at.Y) << 21 | Cell(at.Z);
            if (!known.TryGetValue(key, out corners[i]))
            {
                known[key] = corners[i] = places.Count;
                places.Add(at);
            }
        }
        return (corners, [.. places]);

        // Far more than the size of anything that breaks.
        static long Cell(float at) => (long)MathF.Round(at * Grain) & 0x1FFFFF;
    }

    private Vector3 Place(int index) => Places[Corners[_mesh.GetIndex(index)]];

    private void Join(int one, int other) => _parents[Root(one)] = Root(other);

    private int Root(int place)
    {
        // Each step also points a place at its grandparent, which shortens the path for later
        // calls.
        while (_parents[place] != place)
            place = _parents[place] = _parents[_parents[place]];
        return place;
    }
}
