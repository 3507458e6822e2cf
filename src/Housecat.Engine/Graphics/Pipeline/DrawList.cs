using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>What a view sees, in the order it is drawn.</summary>
public sealed class DrawList
{
    private readonly List<DrawItem> _items = [];
    private int _opaqueCount;

    public ReadOnlySpan<DrawItem> All => CollectionsMarshal.AsSpan(_items);

    /// <summary>Near to far in each queue, so that hidden pixels aren't shaded.</summary>
    public ReadOnlySpan<DrawItem> Opaque => All[.._opaqueCount];

    /// <summary>Far to near in each queue.</summary>
    public ReadOnlySpan<DrawItem> Transparent => All[_opaqueCount..];

    internal void Clear()
    {
        _items.Clear();
        _opaqueCount = 0;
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
    }

    private void Add(Renderer renderer, float distance, float radius)
    {
        var materials = renderer.SharedMaterials;
        for (var slot = 0; slot < materials.Length; slot++)
        {
            if (renderer.IsDrawnElsewhere(slot))
                continue;

            var queue = materials[slot].RenderQueue;
            var isOpaque = queue <= RenderQueues.LastOpaque;

            // Going by the far side puts floors and walls after the things that stand in front of them.
            _items.Add(new DrawItem(renderer, materials[slot], slot, queue, isOpaque ? distance + radius : -distance));
            _opaqueCount += isOpaque ? 1 : 0;
        }
    }
}
