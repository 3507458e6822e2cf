/*
 * Holds surfaces by id and draws their instances after the opaque geometry.
 * InstancerRendererFeature fills it through AddSurface and queues it, and Execute then has each
 * instance draw itself with the shared culling limits. The pass owns the surfaces it holds and
 * disposes them when they are removed or it is disposed itself.
 */
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Jobs;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Grass;

/// <summary>Draws what is scattered over every surface, in one call for each material of each kind.</summary>
public sealed class InstancerRenderPass(JobSystem jobs, LayerMask layer, GrassCulling culling)
    : RenderPass(PassEvents.AfterOpaques),
        IDisposable
{
    /// <summary>
    /// Ordered so that GetSurface can go by index; removing a surface moves the later ones down by
    /// one.
    /// </summary>
    private readonly OrderedDictionary<int, InstancingSurface> _surfaces = [];

    public int SurfaceCount => _surfaces.Count;

    /// <summary>
    /// If the id is already present, the surface held under it stays.
    /// </summary>
    public void AddSurface(int id, InstancingSurface surface) => _surfaces.TryAdd(id, surface);

    public void RemoveSurface(int id)
    {
        if (_surfaces.Remove(id, out var surface))
            surface.Dispose();
    }

    /// <summary>In the order they were added.</summary>
    public InstancingSurface GetSurface(int index) => _surfaces.GetAt(index).Value;

    public override void Execute(CommandBuffer commands, in RenderingData data)
    {
        if ((data.Camera.CullingMask & layer) == LayerMask.None)
            return;

        foreach (var (_, surface) in _surfaces)
            for (var i = 0; i < surface.Instances.Count; i++)
                surface.Instances[i].Draw(commands, jobs, data.View, culling);
    }

    public void Dispose()
    {
        foreach (var (_, surface) in _surfaces)
            surface.Dispose();
        // Emptying the list keeps a second call from disposing the surfaces again.
        _surfaces.Clear();
    }
}
