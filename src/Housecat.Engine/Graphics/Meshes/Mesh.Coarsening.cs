using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

public sealed partial class Mesh
{
    /// <summary>The top bits of each channel: shading may differ between vertices that merge, but not the paint.</summary>
    private const byte PaintBits = 0xC0;

    /// <summary>
    /// A copy with fewer triangles, for seeing from afar. Vertices that share a cell, a colour and a side become one of
    /// them. None is moved or dropped, so patterns, bones and blend shapes still fit.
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
        var (standIns, firstIn) = (new int[VertexCount], new Dictionary<(Vector3 Cell, int Look), int>(VertexCount));
        for (var i = 0; i < VertexCount; i++)
        {
            var vertex = GetVertex(i);
            var key = (Vector3.Round(vertex.Position / cell), LookOf(vertex));
            standIns[i] = firstIn.TryAdd(key, i) ? i : firstIn[key];
        }
        return standIns;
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
