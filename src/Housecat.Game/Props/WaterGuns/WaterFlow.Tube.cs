using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.WaterGuns;

// The tube round the chain.
public sealed partial class WaterFlow
{
    /// <summary>Metres at full valve: the tube's radius, and the diameter of what it hits with.</summary>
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
    internal bool castsShadows;

    /// <summary>Further renderers of the outer mesh, for the owner to place.</summary>
    internal int additionalMeshesCount;

    private readonly MeshBuilder _tube = new();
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
        (renderer.Mesh, renderer.SharedMaterial, renderer.CastsShadows) = (_mesh, look, castsShadows);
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
            length += Vector3.Distance(particles[i - 1].Position, particles[i].Position);
        return length;
    }

    private void PopulateMesh()
    {
        var fullTwist = twist + shakingTwist * MathF.Sin(Time.Now * shakingTwistLenght);
        var (length, along) = (LengthUpTo(particles.Count - 1), 0f);
        _tube.Clear();
        for (var i = 0; i < particles.Count; i++)
        {
            along += Vector3.Distance(particles[Math.Max(i - 1, 0)].Position, particles[i].Position);
            var share = length > 0f ? along / length : 0f;
            AddRing(particles[i].LocalPosition, fullTwist * share, share);
            if (i > 0)
                JoinRings(i);
        }
        _tube.ApplyTo(_mesh!);
    }

    private void AddRing(Vector3 centre, float radians, float share)
    {
        var (sin, cos) = MathF.SinCos(radians);
        for (var i = 0; i < shape.vertices.Length; i++)
        {
            var point = shape.vertices[i];
            var outwards = new Vector3(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos, 0f);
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
