using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

// Seen from afar.
public sealed partial class Mesh
{
    /// <summary>The top bits of each channel: shading may differ between vertices that merge, but not the paint.</summary>
    private const byte PaintBits = 0xC0;

    /// <summary>Each for twice the distance of the one before.</summary>
    private const int FarShapes = 3;

    private Mesh[] _farShapes = [];

    public bool HasFarShapes => _farShapes.Length > 0;

    /// <summary>Makes coarser copies that stand in for it far from the eye, until it changes.</summary>
    /// <param name="detail">Metres that may be lost where the first of them takes over.</param>
    public void MakeFarShapes(float detail) =>
        _farShapes = [.. Enumerable.Range(0, FarShapes).Select(step => Coarsened(detail * (1 << step)))];

    /// <summary>What to draw in its place, or itself.</summary>
    /// <param name="distance">As a multiple of where the first coarser copy takes over.</param>
    public Mesh SeenFrom(float distance) =>
        distance < 1 || !HasFarShapes ? this : _farShapes[Math.Min((int)MathF.Log2(distance), FarShapes - 1)];

    /// <summary>
    /// A copy with fewer triangles. Vertices that share a cell, a colour and a side become one of them. None is moved or
    /// dropped, so patterns, bones and blend shapes still fit.
    /// </summary>
    /// <param name="cell">Metres: the size of the detail that may be lost.</param>
    public Mesh Coarsened(float cell)
    {
        var standIns = FindStandIns(cell);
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

        var coarse = Clone();
        coarse._data.SetIndices([.. indices]);
        coarse._data.SubMeshes.Clear();
        coarse._data.SubMeshes.AddRange(subMeshes);
        return coarse;
    }

    private int[] FindStandIns(float cell)
    {
        var (standIns, cells) = (new int[VertexCount], FindCells(cell));
        var firstIn = new Dictionary<(Vector3 Cell, Vector3 Size, int Look), int>(VertexCount);
        for (var i = 0; i < VertexCount; i++)
        {
            var vertex = GetVertex(i);
            var key = (Vector3.Round(vertex.Position / cells[i]), cells[i], LookOf(vertex));
            standIns[i] = firstIn.TryAdd(key, i) ? i : firstIn[key];
        }
        return standIns;
    }

    /// <summary>For each vertex. They are narrower across what is long and thin, such as a bar, or it would vanish.</summary>
    private Vector3[] FindCells(float cell)
    {
        var parts = FindParts();
        var bounds = new (Vector3 Min, Vector3 Max)[VertexCount];
        Array.Fill(bounds, (new(float.MaxValue), new(float.MinValue)));
        var positions = GetPositions();
        for (var i = 0; i < VertexCount; i++)
        {
            ref var part = ref bounds[parts[i]];
            part = (Vector3.Min(part.Min, positions[i]), Vector3.Max(part.Max, positions[i]));
        }

        var cells = new Vector3[VertexCount];
        for (var i = 0; i < VertexCount; i++)
        {
            var part = parts[i];
            if (part == i)
                cells[i] = CellIn(bounds[i].Max - bounds[i].Min);
        }
        for (var i = 0; i < VertexCount; i++)
            cells[i] = cells[parts[i]];
        return cells;

        Vector3 CellIn(Vector3 size) =>
            size.MaxComponent < 2 * cell ? new(cell) : new(Across(size.X), Across(size.Y), Across(size.Z));

        // In steps, so that parts of much the same size can still merge. What is just as wide as a cell could fit into one.
        float Across(float size) =>
            size > cell || size <= cell / 8 ? cell
            : size > cell / 2 ? cell / 2
            : size > cell / 4 ? cell / 4
            : cell / 8;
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
