using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// Cuts closed meshes with a plane and caps the cut. One that is kept allocates nothing after its first cuts.
/// </summary>
public sealed class MeshSlicer
{
    private readonly MeshBuilder _builder = new();
    private readonly CutFace _face = new();
    private int[] _keptAs = [];
    private Mesh? _cut;

    /// <summary>
    /// Fills <paramref name="into"/> with what lies behind the plane, which is in the mesh's space; flip the plane for
    /// the other piece. The cap is one more sub-mesh after the source's own. False, and nothing is changed, when the
    /// plane misses.
    /// </summary>
    public bool Cut(Mesh source, Plane plane, Mesh into)
    {
        Divide(source, plane);
        if (!_face.AddTo(_builder))
            return false;

        _builder.ApplyTo(into);
        return true;
    }

    /// <summary>
    /// What lies behind the plane, with nothing to close it there, and one more sub-mesh, which is empty.
    /// </summary>
    public Mesh Open(Mesh whole, Plane plane)
    {
        Divide(whole, plane);
        return _builder.ToMesh();
    }

    /// <summary>
    /// What lies behind the plane, as a mesh of its own. The cut face joins the first sub-mesh, so it needs no more
    /// draws than the whole. Null when the plane misses.
    /// </summary>
    public Mesh? Half(Mesh whole, Plane plane, Colour inside) =>
        Half(whole, plane, (ref Vertex corner, Vector3 _) => corner.Colour = inside);

    /// <inheritdoc cref="Half(Mesh, Plane, Colour)"/>
    public Mesh? Half(Mesh whole, Plane plane, CutPaint paint)
    {
        if (!Cut(whole, plane, _cut ??= new Mesh()))
            return null;

        _builder.Clear();
        _builder.Append(_cut, Matrix4x4.Identity, subMesh: whole.SubMeshes.Length);
        Paint(_builder.Vertices, _builder.Indices, paint);
        _builder.AppendSubMeshes([_cut], whole.SubMeshes.Length);
        return _builder.ToMesh();
    }

    private void Divide(Mesh source, Plane plane)
    {
        plane = Plane.Normalize(plane);
        _builder.Clear();
        _face.Begin(plane);
        KeepVerticesBehind(source, plane);
        foreach (var (start, count) in source.SubMeshes)
        {
            for (var i = start; i < start + count; i += 3)
                Clip(source, plane, [source.GetIndex(i), source.GetIndex(i + 1), source.GetIndex(i + 2)]);
            _builder.NextSubMesh();
        }
    }

    private static void Paint(Span<Vertex> vertices, ReadOnlySpan<int> face, CutPaint paint)
    {
        for (var i = 0; i < face.Length; i += 3)
        {
            var corners = face.Slice(i, 3);
            var middle = Vector3.Zero;
            foreach (var corner in corners)
                middle += vertices[corner].Position / 3;
            foreach (var corner in corners)
                paint(ref vertices[corner], middle);
        }
    }

    private void KeepVerticesBehind(Mesh source, Plane plane)
    {
        if (_keptAs.Length < source.VertexCount)
            _keptAs = new int[source.VertexCount];
        for (var i = 0; i < source.VertexCount; i++)
        {
            var vertex = source.GetVertex(i);
            _keptAs[i] = plane.SignedDistance(vertex.Position) < 0 ? _builder.AddVertex(vertex) : -1;
        }
    }

    private void Clip(Mesh source, Plane plane, ReadOnlySpan<int> triangle)
    {
        Span<int> kept = stackalloc int[4];
        var (count, leaving, entering) = (0, -1, -1);
        for (var corner = 0; corner < 3; corner++)
        {
            var (start, end) = (triangle[corner], triangle[(corner + 1) % 3]);
            if (_keptAs[start] >= 0)
                kept[count++] = _keptAs[start];
            if (_keptAs[start] >= 0 && _keptAs[end] < 0)
                kept[count++] = leaving = AddCrossing(source.GetVertex(start), source.GetVertex(end), plane);
            else if (_keptAs[start] < 0 && _keptAs[end] >= 0)
                kept[count++] = entering = AddCrossing(source.GetVertex(end), source.GetVertex(start), plane);
        }

        for (var i = 2; i < count; i++)
            _builder.AddTriangle(kept[0], kept[i - 1], kept[i]);
        if (leaving >= 0)
            _face.AddEdge(_builder.Vertices[leaving].Position, _builder.Vertices[entering].Position);
    }

    /// <summary>Always from the kept end, so that both triangles along an edge get exactly the same point.</summary>
    private int AddCrossing(in Vertex behind, in Vertex beyond, Plane plane)
    {
        var depth = plane.SignedDistance(behind.Position);
        return _builder.AddVertex(Vertex.Lerp(behind, beyond, depth / (depth - plane.SignedDistance(beyond.Position))));
    }
}
