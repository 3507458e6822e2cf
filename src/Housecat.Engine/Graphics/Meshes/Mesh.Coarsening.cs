using System.Buffers;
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

    /// <summary>A scene has hundreds of meshes, and fresh memory takes longer than the work.</summary>
    private static readonly ArrayPool<int> Ints = ArrayPool<int>.Shared;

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
        var (standIns, indices) = (Ints.Rent(VertexCount), Ints.Rent(IndexCount));
        FindStandIns(cell, sizes, standIns);
        var (count, subMeshes) = (0, new SubMesh[SubMeshes.Length]);
        foreach (var (index, (start, length)) in SubMeshes.ToArray().Index())
        {
            var first = count;
            for (var i = start; i < start + length; i += 3)
            {
                var (a, b, c) = (standIns[GetIndex(i)], standIns[GetIndex(i + 1)], standIns[GetIndex(i + 2)]);
                if (a != b && b != c && c != a)
                    (indices[count++], indices[count++], indices[count++]) = (a, b, c);
            }
            subMeshes[index] = new SubMesh(first, count - first);
        }

        var coarse = count > most ? null : Thinned(indices.AsSpan(0, count), subMeshes);
        Ints.Return(standIns);
        Ints.Return(indices);
        return coarse;
    }

    /// <summary>A copy with other triangles, and only the vertices that they use.</summary>
    private Mesh Thinned(Span<int> indices, SubMesh[] subMeshes)
    {
        var coarse = new Mesh(Name) { BindPoses = BindPoses };
        coarse.BlendShapes.AddRange(BlendShapes);
        if (BlendShapes.Count == 0)
            CopyUsed(indices, coarse._data);
        else
            coarse._data.CopyFrom(_data);
        coarse._data.SetIndices(indices);
        coarse._data.SubMeshes.Clear();
        coarse._data.SubMeshes.AddRange(subMeshes);
        coarse.Changed(Bounds);
        return coarse;
    }

    /// <param name="indices">Are changed to where the vertices come to lie.</param>
    private void CopyUsed(Span<int> indices, MeshData into)
    {
        var (places, used, count) = (Ints.Rent(VertexCount), Ints.Rent(VertexCount), 0);
        places.AsSpan(0, VertexCount).Clear();
        foreach (var index in indices)
            places[index] = 1;
        for (var i = 0; i < VertexCount; i++)
        {
            if (places[i] == 0)
                continue;
            places[i] = count;
            used[count++] = i;
        }

        into.ResizeVertices(count, Layout);
        for (var stream = 0; stream < VertexLayout.MaxStreams; stream++)
        {
            var stride = Layout.StrideOf(stream);
            var from = VertexBytes(stream);
            var to = into.VertexBytes(stream);
            for (var i = 0; i < count; i++)
                from.Slice(used[i] * stride, stride).CopyTo(to[(i * stride)..]);
        }
        foreach (ref var index in indices)
            index = places[index];
        Ints.Return(places);
        Ints.Return(used);
    }

    /// <summary>For each vertex the first that shares its cell, its colour and its side.</summary>
    private void FindStandIns(float cell, Vector3[] sizes, int[] standIns)
    {
        // A table of the first ones, each as its number plus 1. What is taken there goes into the next free place.
        var last = (int)BitOperations.RoundUpToPowerOf2((uint)VertexCount * 2) - 1;
        var (table, keys) = (Ints.Rent(last + 1), ArrayPool<(Vector3, Vector3, int)>.Shared.Rent(VertexCount));
        table.AsSpan(0, last + 1).Clear();
        for (var i = 0; i < VertexCount; i++)
        {
            var (vertex, size) = (GetVertex(i), CellIn(sizes[i], cell));
            var (place, look) = (Vector3.Round(vertex.Position / size), LookOf(vertex));
            keys[i] = (place, size, look);
            var at = ((int)place.X * 73856093 ^ (int)place.Y * 19349663 ^ (int)place.Z * 83492791 ^ look * 31) & last;
            while (table[at] != 0 && keys[table[at] - 1] != keys[i])
                at = (at + 1) & last;
            if (table[at] == 0)
                table[at] = i + 1;
            standIns[i] = table[at] - 1;
        }
        Ints.Return(table);
        ArrayPool<(Vector3, Vector3, int)>.Shared.Return(keys);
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
        var parts = Ints.Rent(VertexCount);
        FindParts(parts.AsSpan(0, VertexCount));
        var (lowest, sizes) = (ArrayPool<Vector3>.Shared.Rent(VertexCount), new Vector3[VertexCount]);
        for (var i = 0; i < VertexCount; i++)
        {
            var position = GetVertex(i).Position;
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
        Ints.Return(parts);
        ArrayPool<Vector3>.Shared.Return(lowest);
        return sizes;
    }

    /// <summary>For each vertex the first of those that triangles join it to.</summary>
    private void FindParts(Span<int> parts)
    {
        for (var i = 0; i < parts.Length; i++)
            parts[i] = i;
        for (var i = 0; i < IndexCount; i += 3)
        {
            Join(parts, GetIndex(i), GetIndex(i + 1));
            Join(parts, GetIndex(i), GetIndex(i + 2));
        }
        for (var i = 0; i < parts.Length; i++)
            parts[i] = parts[parts[i]];

        static void Join(Span<int> parts, int a, int b)
        {
            (a, b) = (FirstOf(parts, a), FirstOf(parts, b));
            parts[Math.Max(a, b)] = Math.Min(a, b);
        }

        static int FirstOf(Span<int> parts, int vertex)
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
