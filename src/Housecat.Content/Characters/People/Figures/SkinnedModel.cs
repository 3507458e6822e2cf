using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>Which bones move a point of a figure at rest.</summary>
public delegate BoneWeight Skinning(Vector3 point);

/// <summary>Coloured shapes on a skeleton at rest, which become one skinned mesh.</summary>
public sealed class SkinnedModel(Skeleton skeleton)
{
    private readonly MeshBuilder _builder = new();
    private readonly List<BoneWeight> _weights = [];
    private readonly List<Vector3> _weave = [];

    private ClothNet? _net;

    public Skeleton Skeleton => skeleton;

    public Skinning Rigid(string bone)
    {
        var weight = BoneWeight.Rigid(skeleton.IndexOf(bone));
        return _ => weight;
    }

    /// <summary>Passes from bone to bone between heights, which are given from the bottom up.</summary>
    public Skinning ByHeight(params (string Bone, float Y)[] stops) => Along(Vector3.Up, stops);

    /// <summary>Passes from joint to joint along an animal, from back to front.</summary>
    public Skinning Lengthwise(params string[] bones) =>
        Along(Vector3.Forward, Array.ConvertAll(bones, bone => (bone, skeleton[bone].Z)));

    /// <summary>Hangs a garment from a net, whose knots follow the skeleton's bones in the mesh.</summary>
    public Skinning Tied(ClothNet net)
    {
        _net = net;
        return net.Skinning(skeleton.Bones.Count);
    }

    public SkinnedModel Add(Shape shape, Colour colour, string bone, Fabric fabric = default) =>
        Add(shape, colour, Rigid(bone), fabric);

    public SkinnedModel Add(Shape shape, Colour colour, Skinning skinning, Fabric fabric = default) =>
        Add(shape, _ => colour, skinning, fabric);

    public SkinnedModel Add(Shape shape, Func<Vector3, Colour> colourAt, Skinning skinning, Fabric fabric = default)
    {
        // Hair and stitches are drawn by the shape's own texture coordinates.
        ModelBaker.Append(_builder, shape, colourAt);
        foreach (var vertex in _builder.Vertices[_weights.Count..])
        {
            _weights.Add(skinning(vertex.Position));
            _weave.Add(fabric.At(vertex.Uv));
        }
        return this;
    }

    /// <summary>A part on the right, and its mirror image on the left.</summary>
    public SkinnedModel AddBoth(Shape shape, Colour colour, string bone, Fabric fabric = default) =>
        AddBoth(shape, colour, Rigid(bone), fabric);

    /// <inheritdoc cref="AddBoth(Shape, Colour, string, Fabric)"/>
    public SkinnedModel AddBoth(Shape shape, Colour colour, Skinning skinning, Fabric fabric = default) =>
        AddBoth(shape, _ => colour, skinning, fabric);

    /// <param name="colourAt">Asked for points on the right only.</param>
    /// <inheritdoc cref="AddBoth(Shape, Colour, string, Fabric)"/>
    public SkinnedModel AddBoth(
        Shape shape,
        Func<Vector3, Colour> colourAt,
        Skinning skinning,
        Fabric fabric = default
    ) =>
        Add(shape, colourAt, skinning, fabric)
            .Add(
                shape.Scaled(-1, 1, 1),
                point => colourAt(point.WithX(-point.X)),
                point => Mirrored(skinning(point.WithX(-point.X))),
                fabric
            );

    /// <param name="blendShapes">The same parts, with the same numbers of sides, in other shapes.</param>
    public Mesh ToMesh(string name, params IEnumerable<(string Name, SkinnedModel Model)> blendShapes)
    {
        var mesh = _builder.ToMesh(name);
        if (_weave.Exists(stitch => stitch != default))
            mesh.SetAttribute<Vector3>(VertexAttribute.TexCoord1, [.. _weave]);
        mesh.SetBoneWeights([.. _weights]);
        mesh.BindPoses =
        [
            .. skeleton
                .Bones.Select(bone => bone.Position)
                .Concat(_net?.Knots ?? [])
                .Select(place => Matrix4x4.CreateTranslation(-place)),
        ];
        mesh.BlendShapes.AddRange(blendShapes.Select(shape => DifferenceTo(shape.Model, shape.Name)));
        return mesh;
    }

    private Skinning Along(Vector3 axis, (string Bone, float At)[] stops)
    {
        var bones = Array.ConvertAll(stops, stop => skeleton.IndexOf(stop.Bone));
        return point =>
        {
            var at = Vector3.Dot(point, axis);
            var next = Math.Clamp(stops.Count(stop => stop.At < at), 1, stops.Length - 1);
            return BoneWeight.Between(
                bones[next - 1],
                bones[next],
                Scalar.InverseLerp(stops[next - 1].At, stops[next].At, at)
            );
        };
    }

    private BlendShape DifferenceTo(SkinnedModel other, string name) =>
        other._weights.Count == _weights.Count
            ? DifferenceTo(other._builder.Vertices, name)
            : throw new ArgumentException($"The blend shape \"{name}\" is not made of the same parts.");

    private BlendShape DifferenceTo(ReadOnlySpan<Vertex> others, string name)
    {
        var pairs = _builder.Vertices.ToArray().Zip(others.ToArray()).ToArray();
        return new BlendShape(
            name,
            Array.ConvertAll(pairs, pair => pair.Second.Position - pair.First.Position),
            Array.ConvertAll(pairs, pair => pair.Second.Normal - pair.First.Normal)
        );
    }

    private BoneWeight Mirrored(BoneWeight weight) =>
        new(weight.Weights, Twin(weight.Bone0), Twin(weight.Bone1), Twin(weight.Bone2), Twin(weight.Bone3));

    private int Twin(int bone) => skeleton.IndexOf(HumanBone.Opposite(skeleton.Bones[bone].Name));
}
