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
        var triangles = new Dictionary<int, List<Bounds>>();
        for (var i = 0; i < _mesh.IndexCount; i += 3)
        {
            var body = Of(_mesh.GetIndex(i));
            if (!triangles.TryGetValue(body, out var boxes))
                triangles[body] = boxes = [];
            var box = Bounds.Around(Place(i), Place(i + 1), Place(i + 2));
            box.Expand(Reach);
            boxes.Add(box);
        }

        var bodies = triangles.Select(body => (body.Key, Around(body.Value), body.Value)).ToArray();
        for (var i = 0; i < bodies.Length; i++)
        for (var j = 0; j < i; j++)
        {
            var ((one, space, boxes), (other, otherSpace, otherBoxes)) = (bodies[i], bodies[j]);
            if (Root(one) != Root(other) && space.Intersects(otherSpace) && DoTouch())
                Join(one, other);

            bool DoTouch()
            {
                var near = otherBoxes.FindAll(space.Intersects);
                return boxes.Exists(box => otherSpace.Intersects(box) && near.Exists(box.Intersects));
            }
        }
    }

    private static (int[] Corners, Vector3[] Places) Weld(Mesh mesh)
    {
        var (corners, places) = (new int[mesh.VertexCount], new List<Vector3>());
        var known = new Dictionary<(int, int, int), int>();
        for (var i = 0; i < corners.Length; i++)
        {
            var at = mesh.GetVertex(i).Position;
            var key = ((int)MathF.Round(at.X * Grain), (int)MathF.Round(at.Y * Grain), (int)MathF.Round(at.Z * Grain));
            if (!known.TryGetValue(key, out corners[i]))
            {
                known[key] = corners[i] = places.Count;
                places.Add(at);
            }
        }
        return (corners, [.. places]);
    }

    private static Bounds Around(List<Bounds> boxes) =>
        Bounds.Around([.. boxes.Select(box => box.Min), .. boxes.Select(box => box.Max)]);

    private Vector3 Place(int index) => Places[Corners[_mesh.GetIndex(index)]];

    private void Join(int one, int other) => _parents[Root(one)] = Root(other);

    private int Root(int place)
    {
        while (_parents[place] != place)
            place = _parents[place] = _parents[_parents[place]];
        return place;
    }
}
