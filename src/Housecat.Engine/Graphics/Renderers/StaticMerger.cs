using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>Turns the many static meshes of a room into one for each material.</summary>
public static class StaticMerger
{
    /// <summary>
    /// Merges the shown, opaque, static renderers under <paramref name="room"/> into new children of it and removes
    /// them; their objects stay. Merged meshes keep positions, normals, colours and one set of texture coordinates.
    /// </summary>
    /// <param name="tile">
    /// Metres along the room's x and z. Each tile is merged apart, so that it can be culled apart.
    /// </param>
    /// <param name="worthTiling">
    /// What the whole room has fewer triangles of is drawn in one go, where a call costs more than they do.
    /// </param>
    public static IReadOnlyList<MeshRenderer> Merge(SceneObject room, Vector2? tile = null, int worthTiling = 0)
    {
        var builders = new OrderedDictionary<Batch, MeshBuilder>();
        var renderers = room.GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(renderer => CanMerge(renderer, room))
            .ToArray();
        var triangles = new Dictionary<Material, int>();
        foreach (var renderer in renderers)
        {
            foreach (var material in renderer.SharedMaterials)
                triangles[material] =
                    triangles.GetValueOrDefault(material)
                    + renderer.Mesh!.IndexCount / 3 / renderer.SharedMaterials.Length;
        }
        foreach (var renderer in renderers)
        {
            var matrix = renderer.Transform.LocalToWorld * room.Transform.WorldToLocal;
            for (var slot = 0; slot < renderer.SharedMaterials.Length; slot++)
            {
                var material = renderer.SharedMaterials[slot];
                var batch = new Batch(
                    material,
                    renderer.SceneObject.Layer,
                    renderer.RenderingLayers,
                    renderer.CastsShadows,
                    tile is { } size && triangles[material] >= worthTiling
                        ? TileOf(Vector3.Transform(renderer.Mesh!.Bounds.Centre, matrix), size)
                        : default
                );
                if (!builders.TryGetValue(batch, out var builder))
                    builders[batch] = builder = new MeshBuilder();
                builder.Append(renderer.Mesh!, matrix, subMesh: Math.Min(slot, renderer.Mesh!.SubMeshes.Length - 1));
            }
            renderer.DestroyNow();
        }
        return [.. builders.Select(pair => Show(pair.Key, pair.Value, room))];
    }

    private static (int X, int Z) TileOf(Vector3 point, Vector2 size) =>
        ((int)(point.X / size.X), (int)(point.Z / size.Y));

    private static bool CanMerge(MeshRenderer renderer, SceneObject room) =>
        renderer
            is { IsStatic: true, Enabled: true, ForceRenderingOff: false, HasProperties: false, Mesh.IndexCount: > 0 }
        && renderer.SharedMaterials.All(material => material.RenderQueue <= RenderQueues.LastOpaque)
        && IsShownWith(renderer.SceneObject, room);

    private static bool IsShownWith(SceneObject thing, SceneObject room) =>
        thing == room || (thing.IsActiveSelf && IsShownWith(thing.Parent!, room));

    private static MeshRenderer Show(Batch batch, MeshBuilder builder, SceneObject room)
    {
        var name = $"Merged {batch.Material.Name}";
        return new SceneObject(name, room) { Layer = batch.Layer }.Add(
            new MeshRenderer(builder.ToMesh(name), batch.Material)
            {
                RenderingLayers = batch.RenderingLayers,
                CastsShadows = batch.CastsShadows,
                IsStatic = true,
            }
        );
    }

    private readonly record struct Batch(
        Material Material,
        int Layer,
        uint RenderingLayers,
        bool CastsShadows,
        (int X, int Z) Tile
    );
}
