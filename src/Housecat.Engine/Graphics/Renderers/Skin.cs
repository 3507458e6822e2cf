/*
 * Bends a mesh on the processor. Pose starts from the rest arrays, adds the blend shapes, moves
 * runs of equally weighted vertices by their bones and writes the result into one reused MeshData.
 * Of keeps a skin while the mesh and its version stay the same, and otherwise has the constructor
 * unpack everything again. The constructor also measures a box for each bone that moves vertices
 * and one round the unbent shape.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>A mesh unpacked for posing again and again without allocating.</summary>
internal sealed class Skin
{
    private readonly int _meshVersion;
    private readonly MeshData _data = new();
    private readonly BoneWeight[] _weights;

    /// <summary>Vertices in a row that the same bones move alike, each up to where the next begin.</summary>
    private readonly List<(BoneWeight Weight, int End)> _runs = [];
    private readonly Vector3[] _restPositions;
    private readonly Vector3[] _restNormals;
    private readonly Vector3[] _positions;
    private readonly Vector3[] _normals;

    private Skin(Mesh mesh)
    {
        (Mesh, _meshVersion) = (mesh, mesh.Version);
        mesh.CopyTo(_data);
        _weights = mesh.GetBoneWeights();
        _restPositions = mesh.GetPositions();
        // Zeros fill in for missing normals, so that the later steps can run over both arrays
        // alike. Pose doesn't write them out then.
        _restNormals = mesh.Has(VertexAttribute.Normal) ? mesh.GetNormals() : new Vector3[mesh.VertexCount];
        _positions = new Vector3[mesh.VertexCount];
        _normals = new Vector3[mesh.VertexCount];

        // The posed mesh goes to the device every frame, and has no use for the weights.
        _data.ChangeLayout(
            new VertexLayout([
                .. mesh.Layout.Attributes.ToArray().Where(a => a.Attribute < VertexAttribute.BlendWeight),
            ])
        );

        // A run closes at the last vertex or where the next weight differs: weights A, A, B give
        // (A, 2) and (B, 3).
        for (var i = 0; i < _weights.Length; i++)
        {
            if (i + 1 == _weights.Length || _weights[i] != _weights[i + 1])
                _runs.Add((_weights[i], i + 1));
        }

        // Both boxes must be set before the loop, since Include widens what is there.
        BoneBounds = new Bounds?[mesh.BindPoses.Length];
        RestBounds = mesh.Bounds;
        for (var vertex = 0; vertex < mesh.VertexCount; vertex++)
        {
            Include(vertex, _restPositions[vertex]);
            foreach (var shape in mesh.BlendShapes)
            {
                // Each shape is measured by itself at full weight, not added to the others.
                if (shape.PositionOffsets[vertex] != Vector3.Zero)
                    Include(vertex, _restPositions[vertex] + shape.PositionOffsets[vertex]);
            }
        }
    }

    public Mesh Mesh { get; }

    /// <summary>In each bone's own space, round the vertices that it moves; null for a bone that moves none.</summary>
    public Bounds?[] BoneBounds { get; }

    /// <summary>Round the unbent mesh and each of its blend shapes.</summary>
    public Bounds RestBounds { get; private set; }

    public static Bounds Joined(Bounds? known, Bounds added)
    {
        // With nothing known yet, the box takes in itself and stays as it is.
        added.Encapsulate(known ?? added);
        return added;
    }

    /// <summary>Unpacks the mesh anew only if <paramref name="kept"/> is of another, or of an older version.</summary>
    public static Skin Of(Mesh mesh, ref Skin? kept) =>
        kept = kept?.Mesh == mesh && kept._meshVersion == mesh.Version ? kept : new Skin(mesh);

    public VertexLayout Layout => _data.Layout;

    /// <summary>
    /// Returns the skin's own buffer, which the next call overwrites. Without bones only the blend
    /// shapes are applied; otherwise the span must reach every bone index that MatrixOf looks up.
    /// </summary>
    public MeshData Pose(ReadOnlySpan<Matrix4x4> bones, ReadOnlySpan<float> shapeWeights)
    {
        // The steps below change these arrays in place, so without a fresh start one pose would
        // pile up on another.
        _restPositions.CopyTo(_positions, 0);
        _restNormals.CopyTo(_normals, 0);
        for (var i = 0; i < Math.Min(shapeWeights.Length, Mesh.BlendShapes.Count); i++)
        {
            if (shapeWeights[i] == 0)
                continue;
            Offset(_positions, Mesh.BlendShapes[i].PositionOffsets, shapeWeights[i] / BlendShape.FullWeight);
            Offset(_normals, Mesh.BlendShapes[i].NormalOffsets, shapeWeights[i] / BlendShape.FullWeight);
        }

        // Comes after the shapes, because their offsets belong to the unbent mesh.
        if (!bones.IsEmpty)
            Bend(bones);
        _data.Write<Vector3>(VertexAttribute.Position, _positions);
        if (_data.Layout.Has(VertexAttribute.Normal))
            _data.Write<Vector3>(VertexAttribute.Normal, _normals);
        return _data;
    }

    private static void Offset(Span<Vector3> values, ReadOnlySpan<Vector3> offsets, float share)
    {
        for (var i = 0; i < offsets.Length; i++)
            values[i] += offsets[i] * share;
    }

    private void Bend(ReadOnlySpan<Matrix4x4> bones)
    {
        var start = 0;
        foreach (var (weight, end) in _runs)
        {
            var matrix = MatrixOf(weight, bones);
            for (var i = start; i < end; i++)
            {
                _positions[i] = Vector3.Transform(_positions[i], matrix);
                // A weighted sum of matrices needn't keep lengths, so the normal is brought back
                // to length one.
                _normals[i] = Vector3.TransformNormal(_normals[i], matrix).Normalized;
            }
            start = end;
        }
    }

    private static Matrix4x4 MatrixOf(in BoneWeight weight, ReadOnlySpan<Matrix4x4> bones)
    {
        // The first bone is looked up even at weight zero, to give the sum a start; the others
        // only if they have a weight. Weights of 0.75 and 0.25 give three quarters of one matrix
        // plus a quarter of the other.
        var matrix = bones[weight.Bone0] * weight.Weights.X;
        for (var slot = 1; slot < 4; slot++)
        {
            if (weight.Weights[slot] != 0)
                matrix += bones[weight.BoneAt(slot)] * weight.Weights[slot];
        }
        return matrix;
    }

    private void Include(int vertex, Vector3 position)
    {
        RestBounds = Joined(RestBounds, new Bounds(position, Vector3.Zero));
        // A vertex without weights widens only the rest box, and a bone without a bind pose is
        // passed over.
        for (var slot = 0; slot < 4 && vertex < _weights.Length; slot++)
        {
            var bone = _weights[vertex].BoneAt(slot);
            if (_weights[vertex].Weights[slot] > 0 && bone < BoneBounds.Length)
                BoneBounds[bone] = Joined(
                    BoneBounds[bone],
                    new Bounds(Vector3.Transform(position, Mesh.BindPoses[bone]), Vector3.Zero)
                );
        }
    }
}
