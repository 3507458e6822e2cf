using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    /// <summary>
    /// Adds a child whose blend shapes turn it into other models of the same parts. It is not outlined.
    /// </summary>
    public SkinnedMeshRenderer Morphing(string name, Model rest, params (string Name, Model Shape)[] shapes) =>
        Morphing(name, rest, shapes.Select(shape => (shape.Name, shape.Shape.ToMesh().GetPositions())));

    /// <summary>The same, with each blend shape given as where it moves a point.</summary>
    public SkinnedMeshRenderer Morphing(
        string name,
        Model rest,
        params (string Name, Func<Vector3, Vector3> Move)[] shapes
    ) =>
        Morphing(
            name,
            rest,
            shapes.Select(shape => (shape.Name, rest.ToMesh().GetPositions().Select(shape.Move).ToArray()))
        );

    private SkinnedMeshRenderer Morphing(string name, Model rest, IEnumerable<(string Name, Vector3[] Points)> shapes)
    {
        var mesh = rest.ToMesh().Clone();
        var points = mesh.GetPositions();
        foreach (var shape in shapes)
            mesh.BlendShapes.Add(new(shape.Name, [.. points.Select((point, i) => shape.Points[i] - point)]));
        return Point(name).SceneObject.Add(new SkinnedMeshRenderer { Mesh = mesh, SharedMaterials = rest.Materials });
    }
}
