using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Props.Claws;

/// <summary>
/// Finds where the things that stand still in a scene are seen, which may be well inside the boxes that collide for
/// them.
/// </summary>
public sealed class SeenScenery(Scene scene)
{
    /// <summary>Metres around a place in which triangles are kept at hand, and from it until others are.</summary>
    private const float Radius = 0.4f;
    private const float Stride = 0.2f;

    private readonly List<(Vector3 Corner, Vector3 First, Vector3 Second)> _triangles = [];
    private MeshRenderer[]? _scenery;
    private Vector3? _centre;

    /// <summary>Returns the metres to the first surface that way, or null. It is meant for what is very near.</summary>
    /// <param name="way">Of length one.</param>
    public float? Find(Vector3 from, Vector3 way, float reach)
    {
        if (_centre is not { } centre || Vector3.Distance(centre, from) > Stride)
            Gather(from);

        float? nearest = null;
        foreach (var (corner, first, second) in _triangles)
        {
            if (Intersect(from - corner, way, first, second) is { } distance && distance <= (nearest ?? reach))
                nearest = distance;
        }
        return nearest;
    }

    /// <param name="from">From the triangle's corner.</param>
    private static float? Intersect(Vector3 from, Vector3 way, Vector3 first, Vector3 second)
    {
        var across = Vector3.Cross(way, second);
        var slant = Vector3.Dot(first, across);
        if (slant == 0f)
            return null;

        var along = Vector3.Cross(from, first);
        var (u, v) = (Vector3.Dot(from, across) / slant, Vector3.Dot(way, along) / slant);
        var distance = Vector3.Dot(second, along) / slant;
        return u >= 0f && v >= 0f && u + v <= 1f && distance >= 0f ? distance : null;
    }

    private static bool IsScenery(MeshRenderer renderer) =>
        renderer.Mesh is not null
        && GameLayers.Scenery.Contains(renderer.SceneObject.Layer)
        && renderer.GetInParent<PhysicsBody>() is null
        && Array.TrueForAll(
            renderer.SharedMaterials,
            static material => material.RenderQueue <= RenderQueues.LastOpaque && !material.HasKeyword("_ALPHATEST_ON")
        );

    private void Gather(Vector3 place)
    {
        _scenery ??= Array.FindAll(scene.FindAll<MeshRenderer>(), IsScenery);
        _centre = place;
        _triangles.Clear();
        var around = new Bounds(place, new Vector3(2f * Radius));
        foreach (var renderer in _scenery)
        {
            if (renderer is { IsDestroyed: false, Enabled: true } && renderer.Bounds.Intersects(around))
                Gather(renderer.Mesh!, renderer.Transform, around);
        }
    }

    private void Gather(Mesh mesh, Transform place, in Bounds around)
    {
        var (nearby, toWorld) = (around.Transformed(place.WorldToLocal), place.LocalToWorld);
        var positions = mesh.Read(VertexAttribute.Position);
        for (var i = 0; i < mesh.IndexCount; i += 3)
        {
            var a = positions.Raw<Vector3>(mesh.GetIndex(i));
            var b = positions.Raw<Vector3>(mesh.GetIndex(i + 1));
            var c = positions.Raw<Vector3>(mesh.GetIndex(i + 2));
            if (!Bounds.Around(a, b, c).Intersects(nearby))
                continue;

            var corner = Vector3.Transform(a, toWorld);
            _triangles.Add((corner, Vector3.Transform(b, toWorld) - corner, Vector3.Transform(c, toWorld) - corner));
        }
    }
}
