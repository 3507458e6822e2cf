using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Triangles, clockwise when seen from the front. Always readable, and cheap to refill every frame.</summary>
public sealed partial class Mesh : GraphicsResource
{
    private const int WeightStream = VertexLayout.MaxStreams - 1;

    /// <summary>Of <see cref="BoneWeight"/>.</summary>
    private static readonly VertexLayout WeightLayout = new(
        new(VertexAttribute.BlendWeight, VertexFormat.Float32, 4, WeightStream),
        new(VertexAttribute.BlendIndices, VertexFormat.UInt32, 4, WeightStream)
    );

    private readonly MeshData _data = new();
    private Skin? _skin;

    public Mesh(string name = "Mesh") => Name = name;

    public VertexLayout Layout => _data.Layout;
    public int VertexCount => _data.VertexCount;
    public int IndexCount => _data.IndexCount;
    public IndexFormat IndexFormat => _data.IndexFormat;
    public ReadOnlySpan<SubMesh> SubMeshes => CollectionsMarshal.AsSpan(_data.SubMeshes);
    public ReadOnlySpan<byte> IndexBytes => _data.IndexBytes;

    /// <summary>
    /// In the mesh's own space. Follows the positions unless it is given with them or set afterwards.
    /// </summary>
    public Bounds Bounds { get; set; }

    /// <summary>
    /// For each bone, from the mesh's space to the bone's, in the pose that the mesh was modelled in.
    /// </summary>
    public Matrix4x4[] BindPoses
    {
        get;
        set => (field, _skin) = (value, null);
    } = [];

    public List<BlendShape> BlendShapes { get; } = [];

    /// <summary>Unpacked once, until it changes.</summary>
    internal Skin Skin => _skin ??= new Skin(this);

    public ReadOnlySpan<byte> VertexBytes(int stream = 0) => _data.VertexBytes(stream);

    public bool Has(VertexAttribute attribute) => Layout.Has(attribute);

    public AttributeView Read(VertexAttribute attribute) => _data.Read(attribute);

    public int GetIndex(int position) => _data.GetIndex(position);

    /// <summary>-1 when there is none of that name.</summary>
    public int IndexOfBlendShape(string name)
    {
        for (var i = 0; i < BlendShapes.Count; i++)
        {
            if (BlendShapes[i].Name == name)
                return i;
        }
        return -1;
    }

    /// <summary>Takes a copy of the data, without checking its indices.</summary>
    public void Apply(MeshData data, Bounds? bounds = null)
    {
        _data.CopyFrom(data);
        Changed(bounds);
    }

    /// <summary>Replaces everything with one stream of vertices. Without sub-meshes, the indices are one.</summary>
    public void Set<TVertex>(
        VertexLayout layout,
        ReadOnlySpan<TVertex> vertices,
        ReadOnlySpan<int> indices,
        ReadOnlySpan<SubMesh> subMeshes = default,
        Bounds? bounds = null
    )
        where TVertex : unmanaged
    {
        if (Unsafe.SizeOf<TVertex>() != layout.StrideOf(0))
            throw new ArgumentException($"{typeof(TVertex).Name} is not the {layout.StrideOf(0)} bytes of the layout.");

        _data.ResizeVertices(vertices.Length, layout);
        vertices.CopyTo(_data.Vertices<TVertex>());
        _data.SetIndices(indices);
        if (!subMeshes.IsEmpty)
        {
            _data.SubMeshes.Clear();
            _data.SubMeshes.AddRange(subMeshes);
        }
        Changed(bounds);
    }

    /// <summary>
    /// Writes one attribute of every vertex, adding it to the layout if need be. Values are floats, vectors, colours
    /// or <see cref="Colour32"/>.
    /// </summary>
    public void SetAttribute<T>(VertexAttribute attribute, ReadOnlySpan<T> values)
        where T : unmanaged
    {
        var stream = Has(attribute) ? Layout[attribute].Stream : 0;
        Require(
            typeof(T) == typeof(Colour32)
                ? new(attribute, VertexFormat.UNorm8, 4, stream)
                : new(attribute, VertexFormat.Float32, Unsafe.SizeOf<T>() / sizeof(float), stream)
        );
        _data.Write(attribute, values);
        Changed(attribute == VertexAttribute.Position ? null : Bounds);
    }

    /// <summary>Stores the weights in the last stream, apart from what skinning changes.</summary>
    public void SetBoneWeights(ReadOnlySpan<BoneWeight> weights)
    {
        foreach (var descriptor in WeightLayout.Attributes)
            Require(descriptor);
        if (weights.Length != VertexCount || Layout.StrideOf(WeightStream) != Unsafe.SizeOf<BoneWeight>())
            throw new ArgumentException($"{Name} takes {VertexCount} bone weights, in a stream of their own.");

        weights.CopyTo(_data.Vertices<BoneWeight>(WeightStream));
        Changed(Bounds);
    }

    public void Clear()
    {
        _data.ResizeVertices(0, Layout);
        _data.ResizeIndices(0, IndexFormat.UInt16);
        Changed(default(Bounds));
    }

    public void CopyTo(MeshData data) => data.CopyFrom(_data);

    public void CopyFrom(Mesh source)
    {
        Apply(source._data, source.Bounds);
        BindPoses = source.BindPoses;
        BlendShapes.Clear();
        BlendShapes.AddRange(CollectionsMarshal.AsSpan(source.BlendShapes));
    }

    public Mesh Clone()
    {
        var copy = new Mesh(Name);
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Takes all of another mesh that its poses have in common, for <see cref="Move"/> to add the rest.</summary>
    internal void TakeUnposed(Mesh source)
    {
        _data.CopyFrom(source._data, source.Skin.Layout);
        Changed(source.Bounds);
    }

    /// <param name="normals">None if it has none.</param>
    internal void Move(ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals, Bounds? bounds)
    {
        _data.Write(VertexAttribute.Position, positions);
        if (!normals.IsEmpty)
            _data.Write(VertexAttribute.Normal, normals);
        Changed(bounds);
    }

    public void RecalculateBounds()
    {
        if (VertexCount == 0)
        {
            Bounds = default;
            return;
        }

        var positions = Read(VertexAttribute.Position);
        var isFlat = Layout[VertexAttribute.Position].Dimension < 3;
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < VertexCount; i++)
        {
            var position = isFlat ? positions[i].AsVector3() : positions.Raw<Vector3>(i);
            min = Vector3.MinNative(min, position);
            max = Vector3.MaxNative(max, position);
        }
        Bounds = Bounds.FromMinMax(min, max);
    }

    /// <summary>Gives each vertex the area-weighted normal of the triangles that use it.</summary>
    public void RecalculateNormals()
    {
        var positions = GetPositions();
        var normals = new Vector3[VertexCount];
        for (var i = 0; i + 2 < IndexCount; i += 3)
        {
            var (a, b, c) = (GetIndex(i), GetIndex(i + 1), GetIndex(i + 2));
            var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }
        foreach (ref var normal in normals.AsSpan())
            normal = normal == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normal);
        SetAttribute<Vector3>(VertexAttribute.Normal, normals);
    }

    private void Require(VertexAttributeDescriptor descriptor)
    {
        if (!Has(descriptor.Attribute) || Layout[descriptor.Attribute] != descriptor)
            _data.ChangeLayout(Layout.With(descriptor));
    }

    private void Changed(Bounds? bounds)
    {
        Version++;
        (_farShapes, _skin) = ([], null);
        if (bounds is { } given)
            Bounds = given;
        else
            RecalculateBounds();
    }
}
