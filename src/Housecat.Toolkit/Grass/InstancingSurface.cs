using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Grass;

/// <summary>
/// One piece of ground: where its vertices are, how much grass stands at each, and what is scattered over it.
/// </summary>
public sealed class InstancingSurface : IDisposable
{
    private readonly Vector3[] _shownColours;
    private readonly int[] _triangles;

    /// <summary>For each triangle, the area of it and all before it.</summary>
    private readonly float[] _areaSums;

    public InstancingSurface(Mesh surface, Matrix4x4 surfaceTransform, IEnumerable<MeshInstancer.Instance> instances)
    {
        (Surface, SurfaceTransform, _triangles) = (surface, surfaceTransform, surface.GetIndices());
        PositionsArray = [.. surface.GetPositions().Select(position => surfaceTransform.MultiplyPoint(position))];
        ColorsArray = surface.Has(VertexAttribute.Colour)
            ? [.. surface.GetColours().Select(colour => ((Vector4)colour).AsVector3())]
            : new Vector3[VertexCount];
        _shownColours = [.. ColorsArray];

        var area = 0f;
        _areaSums = [.. _triangles.Chunk(3).Select(corners => area += AreaOf(corners))];
        Instances =
        [
            .. instances
                .Where(kind => kind is { Mesh: not null, Materials.Length: > 0 } && area > 0)
                .Select((kind, index) => new ScatteredMesh(this, kind, seed: index + 1)),
        ];
    }

    public Mesh Surface { get; }

    public Matrix4x4 SurfaceTransform { get; }

    public int VertexCount => PositionsArray.Length;

    /// <summary>In the world.</summary>
    public Vector3[] PositionsArray { get; }

    /// <summary>X is how much grass stands. Changes show after <see cref="UpdateColors"/>.</summary>
    public Vector3[] ColorsArray { get; }

    public IReadOnlyList<ScatteredMesh> Instances { get; }

    public void UpdateColors() => ColorsArray.CopyTo(_shownColours, 0);

    public void Dispose()
    {
        foreach (var instance in Instances)
            instance.Dispose();
    }

    /// <summary>A place chosen evenly over the whole area.</summary>
    internal SurfaceSpot PickSpot(SeededRandom random)
    {
        var found = Array.BinarySearch(_areaSums, random.Value * _areaSums[^1]);
        var first = 3 * Math.Min(found < 0 ? ~found : found, _areaSums.Length - 1);
        var (across, along) = (MathF.Sqrt(random.Value), random.Value);
        return new(
            _triangles[first],
            _triangles[first + 1],
            _triangles[first + 2],
            new(1 - across, across * (1 - along), across * along)
        );
    }

    internal Vector3 ShownColourAt(in SurfaceSpot spot) => spot.Blend(_shownColours);

    private float AreaOf(int[] corners) =>
        Vector3
            .Cross(
                PositionsArray[corners[1]] - PositionsArray[corners[0]],
                PositionsArray[corners[2]] - PositionsArray[corners[0]]
            )
            .Length() / 2;
}
