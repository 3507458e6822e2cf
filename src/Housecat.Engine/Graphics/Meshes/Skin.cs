using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>A mesh unpacked for posing again and again, for all that show it.</summary>
internal sealed class Skin
{
    // Where a mesh is posed before it is packed again. All of a thread's share these.
    [ThreadStatic]
    private static Vector3[]? _posedPositions;

    [ThreadStatic]
    private static Vector3[]? _posedNormals;

    private readonly Mesh _mesh;
    private readonly Vector3[] _positions;
    private readonly Vector3[] _normals;

    /// <summary>Vertices in a row that the same bones move alike, each up to where the next begin.</summary>
    private readonly (BoneWeight Weight, int End)[] _runs;

    public Skin(Mesh mesh)
    {
        _mesh = mesh;
        _positions = mesh.GetPositions();
        _normals = mesh.GetNormals();
        _runs = FindRuns(mesh.GetBoneWeights());

        // The posed mesh goes to the device every frame, and has no use for the weights.
        Layout = new VertexLayout([
            .. mesh.Layout.Attributes.ToArray().Where(a => a.Attribute < VertexAttribute.BlendWeight),
        ]);
        RestBounds = MeasureAtRest();
        BoneBounds = MeasureByBone();
    }

    /// <summary>Of the mesh when it is posed.</summary>
    public VertexLayout Layout { get; }

    /// <summary>In each bone's own space, round the vertices that it moves; null for a bone that moves none.</summary>
    public Bounds?[] BoneBounds { get; }

    /// <summary>Round the unbent mesh and each of its blend shapes.</summary>
    public Bounds RestBounds { get; }

    /// <param name="into">Has been given all that posing doesn't change, by <see cref="Mesh.TakeUnposed"/>.</param>
    /// <param name="bounds">Are measured if they aren't given.</param>
    public void Pose(ReadOnlySpan<Matrix4x4> bones, ReadOnlySpan<float> shapeWeights, Mesh into, Bounds? bounds)
    {
        var positions = Copied(_positions, ref _posedPositions);
        var normals = Copied(_normals, ref _posedNormals);
        for (var i = 0; i < Math.Min(shapeWeights.Length, _mesh.BlendShapes.Count); i++)
        {
            if (shapeWeights[i] == 0)
                continue;
            Offset(positions, _mesh.BlendShapes[i].PositionOffsets, shapeWeights[i] / BlendShape.FullWeight);
            if (!normals.IsEmpty)
                Offset(normals, _mesh.BlendShapes[i].NormalOffsets, shapeWeights[i] / BlendShape.FullWeight);
        }

        if (!bones.IsEmpty)
            Bend(positions, normals, bones);
        into.Move(positions, normals, bounds);
    }

    private static Span<Vector3> Copied(Vector3[] values, ref Vector3[]? kept)
    {
        if (kept is null || kept.Length < values.Length)
            kept = new Vector3[values.Length];
        values.CopyTo(kept, 0);
        return kept.AsSpan(0, values.Length);
    }

    private static void Offset(Span<Vector3> values, ReadOnlySpan<Vector3> offsets, float share)
    {
        for (var i = 0; i < offsets.Length; i++)
            values[i] += offsets[i] * share;
    }

    private void Bend(Span<Vector3> positions, Span<Vector3> normals, ReadOnlySpan<Matrix4x4> bones)
    {
        var start = 0;
        foreach (var (weight, end) in _runs)
        {
            var matrix = MatrixOf(weight, bones);
            for (var i = start; i < end; i++)
                positions[i] = Vector3.Transform(positions[i], matrix);
            for (var i = start; i < Math.Min(end, normals.Length); i++)
                normals[i] = Vector3.TransformNormal(normals[i], matrix).Normalized;
            start = end;
        }
    }

    private static Matrix4x4 MatrixOf(in BoneWeight weight, ReadOnlySpan<Matrix4x4> bones)
    {
        var matrix = bones[weight.Bone0] * weight.Weights.X;
        for (var slot = 1; slot < 4; slot++)
        {
            if (weight.Weights[slot] != 0)
                matrix += bones[weight.BoneAt(slot)] * weight.Weights[slot];
        }
        return matrix;
    }

    private static (BoneWeight, int)[] FindRuns(BoneWeight[] weights)
    {
        var count = 0;
        for (var i = 0; i < weights.Length; i++)
            count += IsLast(i) ? 1 : 0;

        var (runs, next) = (new (BoneWeight, int)[count], 0);
        for (var i = 0; i < weights.Length; i++)
        {
            if (IsLast(i))
                runs[next++] = (weights[i], i + 1);
        }
        return runs;

        bool IsLast(int vertex) => vertex + 1 == weights.Length || weights[vertex] != weights[vertex + 1];
    }

    private Bounds MeasureAtRest()
    {
        var box = (_mesh.Bounds.Min, _mesh.Bounds.Max);
        foreach (var position in _positions)
            Include(ref box, position);
        foreach (var shape in _mesh.BlendShapes)
        {
            for (var i = 0; i < _positions.Length; i++)
                Include(ref box, _positions[i] + shape.PositionOffsets[i]);
        }
        return Bounds.FromMinMax(box.Min, box.Max);
    }

    private Bounds?[] MeasureByBone()
    {
        var boxes = new (Vector3 Min, Vector3 Max)[_mesh.BindPoses.Length];
        Array.Fill(boxes, (new(float.MaxValue), new(float.MinValue)));
        var start = 0;
        foreach (var (weight, end) in _runs)
        {
            for (var slot = 0; slot < 4; slot++)
            {
                var bone = weight.BoneAt(slot);
                if (weight.Weights[slot] > 0 && bone < boxes.Length)
                    Include(ref boxes[bone], _mesh.BindPoses[bone], start, end);
            }
            start = end;
        }
        return Array.ConvertAll(
            boxes,
            box => box.Min.X > box.Max.X ? (Bounds?)null : Bounds.FromMinMax(box.Min, box.Max)
        );
    }

    private void Include(ref (Vector3 Min, Vector3 Max) box, in Matrix4x4 toBone, int start, int end)
    {
        for (var i = start; i < end; i++)
        {
            Include(ref box, Vector3.Transform(_positions[i], toBone));
            foreach (var shape in _mesh.BlendShapes)
            {
                if (shape.PositionOffsets[i] != Vector3.Zero)
                    Include(ref box, Vector3.Transform(_positions[i] + shape.PositionOffsets[i], toBone));
            }
        }
    }

    private static void Include(ref (Vector3 Min, Vector3 Max) box, Vector3 position) =>
        box = (Vector3.MinNative(box.Min, position), Vector3.MaxNative(box.Max, position));
}
