using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

// Seen from afar.
public sealed partial class Mesh
{
    /// <summary>
    /// The top bits of each channel: shading may differ between vertices that merge, but not the paint.
    /// </summary>
    private const byte PaintBits = 0xC0;

    /// <summary>Where the first of a mesh's coarser copies takes over, as a share of where far begins.</summary>
    internal const float FirstFarShape = 0.4f;

    /// <summary>Each for twice the distance of the one before.</summary>
    public const int MostFarShapes = 4;

    /// <summary>
    /// Of the detail that may be lost, in the first of them: what stands across a room should keep its curves.
    /// </summary>
    private const float FirstShare = 0.4f;

    /// <summary>The share of a shape's triangles below which a coarser copy pays for its memory.</summary>
    private const float WorthACopy = 0.75f;

    /// <summary>Kept for the next mesh, as a scene has hundreds.</summary>
    [ThreadStatic]
    private static Dictionary<(Vector3 Cell, Vector3 Size, int Look), int>? _firstIn;

    private Mesh[] _farShapes = [];

    public bool HasFarShapes => _farShapes.Length > 0;

    /// <summary>Makes coarser copies that stand in for it far from the eye, until it changes.</summary>
    /// <param name="detail">Metres that may be lost where far begins.</param>
    /// <param name="count">Fewer of them spare memory where no view is long.</param>
    public void MakeFarShapes(float detail, int count = MostFarShapes)
    {
        var (sizes, shapes, last) = (FindPartSizes(), new Mesh[count], this);
        for (var step = 0; step < count; step++)
        {
            var cell = detail * (step == 0 ? FirstShare : 1 << (step - 1));
            last = Coarsened(cell, sizes, most: (int)(last.IndexCount * WorthACopy)) ?? last;
            shapes[step] = last;
        }
        _farShapes = shapes;
    }

    /// <summary>What to draw in its place, or itself.</summary>
    /// <param name="distance">As a multiple of where far begins.</param>
    public Mesh SeenFrom(float distance) =>
        distance < FirstFarShape || !HasFarShapes
            ? this
            : _farShapes[distance < 1 ? 0 : Math.Min((int)MathF.Log2(distance) + 1, _farShapes.Length - 1)];

    /// <summary>
    /// A copy with fewer triangles. Vertices that share a cell, a colour and a side become one of them. None is moved,
    /// and if there are blend shapes none is dropped, so patterns, bones and those still fit.
    /// </summary>
    /// <param name="cell">Metres: the size of the detail that may be lost.</param>
    public Mesh Coarsened(float cell) => Coarsened(cell, FindPartSizes(), IndexCount)!;

    /// <returns>None if more than so many indices would be left.</returns>
    private Mesh? Coarsened(float cell, Vector3[] sizes, int most)
    {
        var standIns = FindStandIns(cell, sizes);
        var (indices, subMeshes) = (new List<int>(IndexCount), new List<SubMesh>());
        foreach (var (start, count) in SubMeshes)
        {
            var first = indices.Count;
            for (var i = start; i < start + count; i += 3)
            {
                var (a, b, c) = (standIns[GetIndex(i)], standIns[GetIndex(i + 1)], standIns[GetIndex(i + 2)]);
                if (a != b && b != c && c != a)
                    indices.AddRange([a, b, c]);
            }
            subMeshes.Add(new SubMesh(first, indices.Count - first));
        }
        if (indices.Count > most)
            return null;

        var data = new MeshData();
        CopyTo(data);
        if (BlendShapes.Count == 0)
            DropUnused(data, indices);
        data.SetIndices([.. indices]);
        data.SubMeshes.Clear();
        data.SubMeshes.AddRange(subMeshes);

        var coarse = new Mesh(Name) { BindPoses = BindPoses };
        coarse.Apply(data, Bounds);
        coarse.BlendShapes.AddRange(BlendShapes);
        return coarse;
    }

    private static void DropUnused(MeshData data, List<int> indices)
    {
        var places = new int[data.VertexCount];
        foreach (var index in indices)
            places[index] = 1;

        // Each moves down to where one was that is gone or has moved itself.
        var count = 0;
        for (var i = 0; i < places.Length; i++)
        {
            if (places[i] == 0)
                continue;
            for (var stream = 0; stream < VertexLayout.MaxStreams; stream++)
            {
                var bytes = data.VertexBytes(stream);
                var stride = data.Layout.StrideOf(stream);
                bytes.Slice(i * stride, stride).CopyTo(bytes[(count * stride)..]);
            }
            places[i] = count++;
        }
        data.ResizeVertices(count, data.Layout);
        for (var i = 0; i < indices.Count; i++)
            indices[i] = places[indices[i]];
    }

    private int[] FindStandIns(float cell, Vector3[] sizes)
    {
        var standIns = new int[VertexCount];
        var firstIn = _firstIn ??= [];
        for (var i = 0; i < VertexCount; i++)
        {
            var (vertex, size) = (GetVertex(i), CellIn(sizes[i], cell));
            var key = (Vector3.Round(vertex.Position / size), size, LookOf(vertex));
            standIns[i] = firstIn.TryAdd(key, i) ? i : firstIn[key];
        }
        firstIn.Clear();
        return standIns;
    }

    /// <summary>Narrower across what is long and thin, such as a bar, or it would vanish.</summary>
    private static Vector3 CellIn(Vector3 part, float cell)
    {
        return part.MaxComponent < 2 * cell ? new(cell) : new(Across(part.X), Across(part.Y), Across(part.Z));

        // In steps, so that parts of much the same size can still merge. What is just as wide as a cell could fit into
        // one.
        float Across(float size) =>
            size > cell || size <= cell / 8 ? cell
            : size > cell / 2 ? cell / 2
            : size > cell / 4 ? cell / 4
            : cell / 8;
    }

    /// <summary>For each vertex the size of what it is a part of.</summary>
    private Vector3[] FindPartSizes()
    {
        var parts = FindParts();
        var positions = Read(VertexAttribute.Position);
        var (lowest, sizes) = (new Vector3[VertexCount], new Vector3[VertexCount]);
        for (var i = 0; i < VertexCount; i++)
        {
            var position = positions[i].AsVector3();
            var first = parts[i];
            if (first == i)
            {
                (lowest[i], sizes[i]) = (position, position);
                continue;
            }
            lowest[first] = Vector3.Min(lowest[first], position);
            sizes[first] = Vector3.Max(sizes[first], position);
        }
        for (var i = 0; i < VertexCount; i++)
            sizes[i] = parts[i] == i ? sizes[i] - lowest[i] : sizes[parts[i]];
        return sizes;
    }

    /// <summary>For each vertex the first of those that triangles join it to.</summary>
    private int[] FindParts()
    {
        var parts = new int[VertexCount];
        for (var i = 0; i < parts.Length; i++)
            parts[i] = i;
        for (var i = 0; i < IndexCount; i += 3)
        {
            Join(GetIndex(i), GetIndex(i + 1));
            Join(GetIndex(i), GetIndex(i + 2));
        }
        for (var i = 0; i < parts.Length; i++)
            parts[i] = parts[parts[i]];
        return parts;

        void Join(int a, int b)
        {
            (a, b) = (FirstOf(a), FirstOf(b));
            parts[Math.Max(a, b)] = Math.Min(a, b);
        }

        int FirstOf(int vertex)
        {
            while (parts[vertex] != vertex)
                vertex = parts[vertex] = parts[parts[vertex]];
            return vertex;
        }
    }

    private static int LookOf(in Vertex vertex)
    {
        var (normal, size, colour) = (vertex.Normal, Vector3.Abs(vertex.Normal), vertex.Colour);
        var side =
            size.X >= size.MaxComponent ? (normal.X < 0 ? 0 : 1)
            : size.Y >= size.Z ? (normal.Y < 0 ? 2 : 3)
            : (normal.Z < 0 ? 4 : 5);
        return (colour.R & PaintBits) << 16 | (colour.G & PaintBits) << 8 | (colour.B & PaintBits) | side;
    }
}
