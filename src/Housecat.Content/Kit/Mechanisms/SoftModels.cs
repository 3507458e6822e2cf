using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit;

/// <summary>Models that bend with bones, or grow.</summary>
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

    /// <summary>Shows a model at a scale, with a blend shape for each further growth of that scale.</summary>
    public static SkinnedMeshRenderer Morphs(this Prop prop, Model model, Vector3 from, params Vector3[] growths)
    {
        var mesh = model.ToMesh().Clone();
        var grown = mesh.GetPositions();
        mesh.SetAttribute<Vector3>(VertexAttribute.Position, Scaled(from));
        mesh.BlendShapes.AddRange(growths.Select((growth, i) => new BlendShape($"Growth {i}", Scaled(growth))));
        return prop.SceneObject.Add(new SkinnedMeshRenderer { Mesh = mesh, SharedMaterials = model.Materials });

        Vector3[] Scaled(Vector3 scale) => Array.ConvertAll(grown, position => position * scale);
    }
}
