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
    )
    {
        var points = rest.ToMesh().GetPositions();
        return prop.Morphing(
            name,
            rest,
            shapes.Select(shape => new BlendShape(shape.Name, Difference(points, shape.Shape.ToMesh().GetPositions())))
        );
    }

    /// <summary>The same, with each blend shape given as where it moves a point.</summary>
    public static SkinnedMeshRenderer Morphing(
        this Prop prop,
        string name,
        Model rest,
        params (string Name, Func<Vector3, Vector3> Move)[] shapes
    )
    {
        var mesh = rest.ToMesh();
        var (points, normals) = (mesh.GetPositions(), mesh.GetNormals());
        return prop.Morphing(name, rest, shapes.Select(shape => Moved(shape.Name, shape.Move)));

        // Its normals turn with it, or a dent would be lit as if it were flat.
        BlendShape Moved(string shapeName, Func<Vector3, Vector3> move)
        {
            Vertex[] moved = [.. points.Select((point, i) => Shape.Warp(new(point, normals[i]), move))];
            return new(
                shapeName,
                Difference(points, Array.ConvertAll(moved, vertex => vertex.Position)),
                Difference(normals, Array.ConvertAll(moved, vertex => vertex.Normal))
            );
        }
    }

    private static SkinnedMeshRenderer Morphing(this Prop prop, string name, Model rest, IEnumerable<BlendShape> shapes)
    {
        var mesh = rest.ToMesh().Clone();
        mesh.BlendShapes.AddRange(shapes);
        return prop.Point(name)
            .SceneObject.Add(new SkinnedMeshRenderer { Mesh = mesh, SharedMaterials = rest.Materials });
    }

    private static Vector3[] Difference(Vector3[] from, Vector3[] to) => [.. from.Select((value, i) => to[i] - value)];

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
