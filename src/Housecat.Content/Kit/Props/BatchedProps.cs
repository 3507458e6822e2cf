using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Batching;
using Housecat.Game.Batching.Groups;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Content.Kit;

/// <summary>
/// Wires loose props so that those lying still in one place are drawn together, in one call for each material.
/// </summary>
public static class BatchedProps
{
    private static (BatchGroupMaterial Group, Material Material)[] Kinds(Material? print) =>
        [
            (BatchGroupMaterial.InteractiveMatte, Materials.Matte),
            (BatchGroupMaterial.InteractiveGlance, Materials.Glossy),
            (BatchGroupMaterial.Food, HeatMaterials.Food),
            .. print is null ? [] : new[] { (BatchGroupMaterial.StreetTextured, print) },
        ];

    /// <summary>
    /// Adds a box, in the parent's space, in which they are merged. Every room has one; boxes should not overlap.
    /// </summary>
    /// <param name="farDetail">Metres of detail that they lose together where far begins.</param>
    /// <param name="print">Of a picture that many of them share.</param>
    public static BatchArea AddArea(
        SceneObject parent,
        Vector3 centre,
        Vector3 size,
        float farDetail = 0,
        Material? print = null
    )
    {
        var area = new SceneObject("Resting props", parent);
        area.Transform.LocalPosition = centre;
        foreach (var (kind, material) in Kinds(print))
        {
            var group = new SceneObject($"Resting {material.Name}", area) { Layer = GameLayers.Dynamic };

            // Each prop keeps casting its own shadow, so that picking one up doesn't redraw them all.
            group.Add(
                new MeshRenderer
                {
                    SharedMaterial = material,
                    CastsShadows = false,
                    Enabled = false,
                }
            );
            if (kind == BatchGroupMaterial.Food)
            {
                // Food.glsl adds the record to its own steps.
                group.Add(new InstancingAttributesProvider { attributes = [new(AttributeType.TexCoord1, Size: 2)] });
                group.Add(new CookBasedBatchGroup { GroupMaterial = kind, FarDetail = farDetail });
            }
            else
            {
                group.Add(new TransformBasedBatchGroup { GroupMaterial = kind, FarDetail = farDetail });
            }
        }

        var volume = new SceneObject("Volume", area);
        volume.Transform.LocalScale = size;
        return area.Add(
            new BatchArea { _distanceCheckArea = volume.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box }) }
        );
    }

    /// <summary>
    /// Offers the matte, glossy and edible parts of every loose prop under the object. A building does this for its
    /// own.
    /// </summary>
    public static void Enrol(SceneObject root, Material? print = null) => Enrol(root, Kinds(print), isInProp: false);

    private static void Enrol(SceneObject thing, (BatchGroupMaterial Group, Material Material)[] kinds, bool isInProp)
    {
        // A hidden part without an agent of its own, such as a shard, may leave its prop before it first shows.
        isInProp = thing.Get<DistanceCheckAgent>() is not null || (isInProp && thing.IsActiveSelf);
        if (
            isInProp
            && thing.Layer == GameLayers.Dynamic
            && thing.Get<IBatchBehaviour>() is null
            && thing.Get<MeshRenderer>() is { } renderer
        )
        {
            foreach (var (kind, material) in kinds)
                if (Array.IndexOf(renderer.SharedMaterials, material) is >= 0 and var slot)
                    thing.Add<Component>(
                        kind == BatchGroupMaterial.Food
                            ? new CookBasedBatchElement { GroupMaterial = kind, _subMesh = slot }
                            : new TransformBasedBatchElement { GroupMaterial = kind, _subMesh = slot }
                    );
        }

        foreach (var child in thing.Transform.Children)
            Enrol(child.SceneObject, kinds, isInProp);
    }
}
