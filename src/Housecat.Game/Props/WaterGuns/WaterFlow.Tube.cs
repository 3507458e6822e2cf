using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.WaterGuns;

// The tube round the chain.
public sealed partial class WaterFlow
{
    private const int SmoothingPasses = 8;
    private const int RingsToAParticle = 2;

    /// <summary>Metres at full valve: the tube's radius, and the diameter of what it hits with.</summary>
    [SetByContent]
    internal float flowSize = 0.009f;

    /// <summary>Radians from the nozzle to the end.</summary>
    internal float twist = 1f;

    /// <summary>Radians and radians a second of the twist's wobble.</summary>
    internal float shakingTwist;
    internal float shakingTwistLenght;
    internal ShapeData shape = new();
    internal Material material;

    /// <summary>For the inner mesh.</summary>
    internal Material? material2;
    internal bool useInnerMesh = true;
    internal bool _castsShadows;

    /// <summary>Further renderers of the outer mesh, for the owner to place.</summary>
    internal int additionalMeshesCount;

    private readonly MeshBuilder _tube = new();

    /// <summary>Where it passes, a point for each particle.</summary>
    private readonly List<Vector3> _course = [];
    private Quaternion _ringTurn;
    private Mesh? _mesh;

    public MeshRenderer[] AdditionalFilters { get; private set; } = [];

    private Material? InnerMaterial => useInnerMesh ? material2 : null;

    private void Setup()
    {
        if (_mesh is not null)
            return;
        _mesh = new Mesh(SceneObject.Name);
        Show(SceneObject, material);
        if (InnerMaterial is { } inner)
            Show(Child("inner mesh"), inner);
        AdditionalFilters =
        [
            .. Enumerable.Range(0, additionalMeshesCount).Select(i => Show(Child($"Additional mesh{i}"), material)),
        ];
    }

    private SceneObject Child(string name) => new(name, SceneObject) { Layer = SceneObject.Layer };

    private MeshRenderer Show(SceneObject place, Material look)
    {
        var renderer = place.Get<MeshRenderer>() ?? place.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial, renderer.CastsShadows) = (_mesh, look, _castsShadows);
        return renderer;
    }

    private void SetOnMaterials(ShaderProperty property, float value)
    {
        material.SetFloat(property, value);
        InnerMaterial?.SetFloat(property, value);
    }

    private float LengthUpTo(int particle)
    {
        var length = 0f;
        for (var i = 1; i <= particle; i++)
            length += Vector3.Distance(_course[i - 1], _course[i]);
        return length;
    }

    /// <summary>
    /// A mouse turns the nozzle by jerks, several frames apart when drawing is slow. The jet that leaves it is drawn as
    /// the one smooth bend that such a turn would have made.
    /// </summary>
    private void TraceCourse()
    {
        _course.Clear();
        _course.Add(Transform.Position);
        for (var i = 1; i < particles.Count; i++)
            _course.Add(particles[i].Position);

        for (var pass = 0; pass < SmoothingPasses; pass++)
        {
            var before = _course[0];
            for (var i = 1; i + 1 < _course.Count; i++)
                (before, _course[i]) = (_course[i], (before + _course[i] * 2f + _course[i + 1]) / 4f);
        }
    }

    private void PopulateMesh()
    {
        var fullTwist = twist + shakingTwist * MathF.Sin(Time.Now * shakingTwistLenght);
        var (length, along) = (LengthUpTo(_course.Count - 1), 0f);
        _tube.Clear();
        _ringTurn = Quaternion.Identity;
        for (var i = 0; i + 1 < _course.Count; i++)
        {
            var (from, to) = (_course[i], _course[i + 1]);
            var (before, after) = (_course[Math.Max(i - 1, 0)], _course[Math.Min(i + 2, _course.Count - 1)]);
            var span = Vector3.Distance(from, to);
            for (var step = i == 0 ? 0 : 1; step <= RingsToAParticle; step++)
            {
                var t = (float)step / RingsToAParticle;
                var centre = Spline.CatmullRom(before, from, to, after, t);
                var share = length > 0f ? (along + span * t) / length : 0f;
                var ahead = Spline.CatmullRom(before, from, to, after, t + 0.01f) - centre;
                AddRing(Transform.InverseTransformPoint(centre), ahead, fullTwist * share, share);
            }
            along += span;
        }
        for (var ring = 1; ring < _tube.VertexCount / shape.vertices.Length; ring++)
            JoinRings(ring);
        _tube.ApplyTo(_mesh!);
    }

    /// <param name="ahead">The way that the jet goes there.</param>
    private void AddRing(Vector3 centre, Vector3 ahead, float radians, float share)
    {
        // Turned on from ring to ring by as little as the jet bends, so that the tube never wrings.
        ahead = Transform.InverseTransformDirection(ahead);
        if (ahead.LengthSquared() > 0f)
            _ringTurn = Quaternion.FromTo(_ringTurn * Vector3.Forward, ahead) * _ringTurn;
        var (sin, cos) = MathF.SinCos(radians);
        for (var i = 0; i < shape.vertices.Length; i++)
        {
            var point = shape.vertices[i];
            var outwards = _ringTurn * new Vector3(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos, 0f);
            _tube.AddVertex(
                centre + outwards * (valve * flowSize * shape.size),
                outwards.Normalized,
                new Vector2((float)i / shape.Segments, share)
            );
        }
    }

    private void JoinRings(int ring)
    {
        for (var i = 0; i < shape.Segments; i++)
        {
            var next = i + ring * shape.vertices.Length;
            var previous = next - shape.vertices.Length;
            _tube.AddTriangle(previous + 1, next, previous);
            _tube.AddTriangle(previous + 1, next + 1, next);
        }
    }
}
