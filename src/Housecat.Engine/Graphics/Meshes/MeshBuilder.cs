/*
 * Gathers vertices and triangle indices in lists, then hands them to a mesh through Mesh.Set in
 * the standard layout. Vertices go in first, since triangles name them by the index that AddVertex
 * returned. NextSubMesh closes the run of indices added since the last one, and ApplyTo closes the
 * run still open. Append copies from an existing mesh, renumbering its indices to where the
 * vertices land.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Collects standard vertices and triangles. One that is cleared and refilled allocates nothing.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<SubMesh> _subMeshes = [];
    /// <summary>
    /// Where the open sub-mesh starts in the indices; the listed ones before it are closed.
    /// </summary>
    private int _subMeshStart;

    public int VertexCount => _vertices.Count;
    public int IndexCount => _indices.Count;
    /// <summary>
    /// Looks straight into the list's array, so take it again after adding vertices, which can move
    /// them to a new array.
    /// </summary>
    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public Span<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _subMeshes.Clear();
        _subMeshStart = 0;
    }

    /// <summary>Makes room for that many more at once.</summary>
    public void Expect(int vertices, int indices)
    {
        _vertices.EnsureCapacity(_vertices.Count + vertices);
        _indices.EnsureCapacity(_indices.Count + indices);
    }

    /// <summary>Returns the vertex's index.</summary>
    public int AddVertex(in Vertex vertex)
    {
        _vertices.Add(vertex);
        return _vertices.Count - 1;
    }

    public int AddVertex(Vector3 position, Vector3 normal, Vector2 uv = default) =>
        AddVertex(new Vertex(position, normal, uv));

    public int AddVertex(Vector3 position, Vector3 normal, Colour32 colour, Vector2 uv = default) =>
        AddVertex(new Vertex(position, normal, colour, uv));

    /// <summary>Clockwise from the front, so that it faces along (b - a) x (c - a).</summary>
    public void AddTriangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    /// <summary>Clockwise from the front.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>Triangles added from now on use the next material.</summary>
    public void NextSubMesh()
    {
        // Without new triangles this adds an empty sub-mesh, so later ones keep their place. After
        // 6 indices it adds (0, 6), and the next starts at 6.
        _subMeshes.Add(new SubMesh(_subMeshStart, _indices.Count - _subMeshStart));
        _subMeshStart = _indices.Count;
    }

    /// <summary>Adds a moved and tinted copy of a mesh, or of one of its sub-meshes, to the current sub-mesh.</summary>
    public void Append(Mesh mesh, in Matrix4x4 matrix, Colour? tint = null, int? subMesh = null)
    {
        Matrix4x4.Invert(matrix, out var inverse);
        // Keeps normals square to their surface under uneven scale: where positions scale by (2,
        // 1, 1), normals scale by (0.5, 1, 1).
        var normalMatrix = Matrix4x4.Transpose(inverse);
        // Mirroring reverses the winding, so the last two corners are swapped below to keep
        // triangles clockwise from the front.
        var isMirrored = matrix.GetDeterminant() < 0;
        var range = subMesh is { } index ? mesh.SubMeshes[index] : new SubMesh(0, mesh.IndexCount);
        var (first, last) = VerticesOf(mesh, range);
        // Must be taken before vertices are added. With 10 held and 4 the first to copy, it is 6,
        // and source index 4 becomes 10.
        var shift = _vertices.Count - first;
        Expect(last - first + 1, range.IndexCount);

        for (var i = first; i <= last; i++)
        {
            var vertex = mesh.GetVertex(i);
            vertex.Position = Vector3.Transform(vertex.Position, matrix);
            vertex.Normal = Vector3.TransformNormal(vertex.Normal, normalMatrix).Normalized;
            if (tint is { } colour)
                vertex.Colour = (Colour)vertex.Colour * colour;
            _vertices.Add(vertex);
        }

        for (var i = range.IndexStart; i < range.IndexStart + range.IndexCount; i += 3)
        {
            var (a, b, c) = (mesh.GetIndex(i) + shift, mesh.GetIndex(i + 1) + shift, mesh.GetIndex(i + 2) + shift);
            AddTriangle(a, isMirrored ? c : b, isMirrored ? b : c);
        }
    }

    /// <summary>Joins meshes that look alike, sub-mesh by sub-mesh, as many as are asked for.</summary>
    public void AppendSubMeshes(ReadOnlySpan<Mesh> meshes, int count, Vector3 offset = default)
    {
        for (var i = 0; i < count; i++)
        {
            // The first joins the sub-mesh already open; the last is left open.
            if (i > 0)
                NextSubMesh();
            foreach (var mesh in meshes)
                Append(mesh, Matrix4x4.CreateTranslation(offset), subMesh: i);
        }
    }

    public void ApplyTo(Mesh mesh)
    {
        // Closed just for this call and removed after it, so that more triangles can still join
        // the open sub-mesh.
        _subMeshes.Add(new SubMesh(_subMeshStart, _indices.Count - _subMeshStart));
        mesh.Set<Vertex>(VertexLayout.Standard, Vertices, Indices, CollectionsMarshal.AsSpan(_subMeshes));
        _subMeshes.RemoveAt(_subMeshes.Count - 1);
    }

    public Mesh ToMesh(string name = "Mesh")
    {
        var mesh = new Mesh(name);
        ApplyTo(mesh);
        return mesh;
    }

    private static (int First, int Last) VerticesOf(Mesh mesh, SubMesh range)
    {
        if (range.IndexCount == mesh.IndexCount)
            return (0, mesh.VertexCount - 1);
        // The scan below would give (VertexCount, -1), and so a negative count to make room for.
        if (range.IndexCount == 0)
            return (0, -1);

        // Starts inside out so that the first index sets both ends. Indices 4, 9, 5 give (4, 9),
        // which also takes in unused vertices between them.
        var (first, last) = (mesh.VertexCount, -1);
        for (var i = range.IndexStart; i < range.IndexStart + range.IndexCount; i++)
            (first, last) = (Math.Min(first, mesh.GetIndex(i)), Math.Max(last, mesh.GetIndex(i)));
        return (first, last);
    }
}
