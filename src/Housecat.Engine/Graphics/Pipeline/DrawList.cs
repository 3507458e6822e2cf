using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>What a view sees, in the order it is drawn.</summary>
public sealed class DrawList
{
    /// <summary>Of a plain thing that fills the picture. A smaller one may have as much less.</summary>
    private const float MostPlainTriangles = 10_000;

    private readonly List<DrawItem> _items = [];
    private int _opaqueCount;
    private int _plainCount;

    public ReadOnlySpan<DrawItem> All => CollectionsMarshal.AsSpan(_items);

    /// <summary>
    /// Near to far in each queue, so that hidden pixels aren't shaded, but first what is <see cref="Plain"/>.
    /// </summary>
    public ReadOnlySpan<DrawItem> Opaque => All[.._opaqueCount];

    /// <summary>
    /// Walls, roofs and grounds: many pixels for few triangles. A software renderer has long work on them, and goes on
    /// with it while it is handed the detailed rest.
    /// </summary>
    public ReadOnlySpan<DrawItem> Plain => All[.._plainCount];

    public ReadOnlySpan<DrawItem> Detailed => All[_plainCount.._opaqueCount];

    /// <summary>Far to near in each queue.</summary>
    public ReadOnlySpan<DrawItem> Transparent => All[_opaqueCount..];

    internal void Clear()
    {
        _items.Clear();
        (_opaqueCount, _plainCount) = (0, 0);
    }

    internal void Collect(List<Renderer> renderers, in CameraView view, LayerMask layers, Occlusion? occlusion = null)
    {
        Clear();
        if (layers == LayerMask.None)
            return;

        var frustum = view.Frustum;
        occlusion?.LookFrom(view);
        foreach (var renderer in renderers)
        {
            if (renderer.ForceRenderingOff || !layers.Contains(renderer.SceneObject.Layer))
                continue;

            var bounds = renderer.Bounds;
            if (frustum.Intersects(bounds) && occlusion?.Hides(bounds) != true)
                Add(renderer, Vector3.Distance(bounds.Centre, view.Position), bounds.Extents.Length());
        }
        CollectionsMarshal.AsSpan(_items).Sort();
        while (_plainCount < _opaqueCount && !_items[_plainCount].IsDetailed)
            _plainCount++;
    }

    private void Add(Renderer renderer, float distance, float radius)
    {
        var materials = renderer.SharedMaterials;
        var isDetailed = IsDetailed(renderer, size: radius / distance);
        for (var slot = 0; slot < materials.Length; slot++)
        {
            if (renderer.IsDrawnElsewhere(slot))
                continue;

            var queue = materials[slot].RenderQueue;
            var isOpaque = queue <= RenderQueues.LastOpaque;

            // Going by the far side puts floors and walls after the things that stand in front of them.
            _items.Add(
                new DrawItem(
                    renderer,
                    materials[slot],
                    slot,
                    queue,
                    isOpaque && isDetailed,
                    isOpaque ? distance + radius : -distance
                )
            );
            _opaqueCount += isOpaque ? 1 : 0;
        }
    }

    /// <param name="size">Seen from the eye, as a share of the picture's height.</param>
    private static bool IsDetailed(Renderer renderer, float size) =>
        renderer is not MeshRenderer { Mesh: { } mesh }
        || mesh.IndexCount / 3 > MostPlainTriangles * MathF.Min(size * size, 1);
}
