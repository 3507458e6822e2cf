using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit;

/// <summary>Models that bend with bones, change their shape, or grow.</summary>
internal static class SoftModels
{
    /// <summary>Adds a child that shows a model bent by bones, as they stand now.</summary>
    internal static SkinnedMeshRenderer Skin(
        this Prop prop,
        string name,
        Model model,
        Transform[] bones,
        Func<Vector3, BoneWeight> weightAt
    )
    {
        var mesh = model.ToMesh().Clone();
        mesh.SetBoneWeights([.. mesh.GetPositions().Select(weightAt)]);
        var skin = prop.Point(name).SceneObject.Add(new SkinnedMeshRenderer { SharedMaterials = model.Materials });
        skin.Bind(mesh, bones);
        return skin;
    }

    /// <summary>
    /// Adds a child whose blend shapes turn it into other models of the same parts. It is not outlined.
    /// </summary>
    public static SkinnedMeshRenderer Morphing(
        this Prop prop,
        string name,
        Model rest,
        params (string Name, Model Shape)[] shapes
    ) => prop.Morphing(name, rest, shapes.Select(shape => (shape.Name, shape.Shape.ToMesh().GetPositions())));

    /// <summary>The same, with each blend shape given as where it moves a point.</summary>
    public static SkinnedMeshRenderer Morphing(
        this Prop prop,
        string name,
        Model rest,
        params (string Name, Func<Vector3, Vector3> Move)[] shapes
    ) =>
        prop.Morphing(
            name,
            rest,
            shapes.Select(shape => (shape.Name, rest.ToMesh().GetPositions().Select(shape.Move).ToArray()))
        );

    private static SkinnedMeshRenderer Morphing(
        this Prop prop,
        string name,
        Model rest,
        IEnumerable<(string Name, Vector3[] Points)> shapes
    )
    {
        var mesh = rest.ToMesh().Clone();
        var points = mesh.GetPositions();
        foreach (var shape in shapes)
            mesh.BlendShapes.Add(new(shape.Name, [.. points.Select((point, i) => shape.Points[i] - point)]));
        return prop.Point(name)
            .SceneObject.Add(new SkinnedMeshRenderer { Mesh = mesh, SharedMaterials = rest.Materials });
    }

    /// <summary>Shows a model at a scale, with a blend shape for each further growth of that scale.</summary>
    public static SkinnedMeshRenderer Growing(this Prop prop, Model model, Vector3 from, params Vector3[] growths)
    {
        var mesh = model.ToMesh().Clone();
        var grown = mesh.GetPositions();
        mesh.SetAttribute<Vector3>(VertexAttribute.Position, Scaled(from));
        mesh.BlendShapes.AddRange(growths.Select((growth, i) => new BlendShape($"Growth {i}", Scaled(growth))));
        return prop.SceneObject.Add(new SkinnedMeshRenderer { Mesh = mesh, SharedMaterials = model.Materials });

        Vector3[] Scaled(Vector3 scale) => Array.ConvertAll(grown, position => position * scale);
    }
}
