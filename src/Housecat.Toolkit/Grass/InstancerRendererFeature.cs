using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Rendering;

namespace Housecat.Toolkit.Grass;

/// <summary>
/// Draws the grass of the scene's <see cref="MeshInstancer"/>s, and keeps how it has been cut until the next load.
/// </summary>
public sealed class InstancerRendererFeature : ConfigurableRendererFeature
{
    /// <summary>How many blades one unit of density is.</summary>
    public const int THREAD_COUNT = 256;

    /// <summary>Seconds for a new scene's ground to reach its place.</summary>
    private const float StartDelay = 0.1f;

    /// <summary>A camera that sees none of these layers sees no grass.</summary>
    internal LayerMask _layer;

    /// <inheritdoc cref="GrassCulling.Scale"/>
    internal float _cullingScale = 0.4f;
    internal float _cullingClose = 5f;
    internal float _cullingFar = 20f;

    private InstancerRenderPass? _pass;

    /// <summary>Null if the scene has no such surface. It needs no frame to have been drawn.</summary>
    public InstancingSurface? GetSurface(int index) =>
        (_pass ??= CreatePass()) is { } pass && index < pass.SurfaceCount ? pass.GetSurface(index) : null;

    public void RemoveSurface(MeshInstancer marker) => _pass?.RemoveSurface(marker.InstanceId);

    protected override bool OnInitialize()
    {
        OnDeinitailize();
        return true;
    }

    protected override void OnDeinitailize()
    {
        _pass?.Dispose();
        _pass = null;
    }

    protected override void OnAddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (data.IsShown && Runtime.Current.Time.SinceSceneLoad >= StartDelay && (_pass ??= CreatePass()) is { } pass)
            renderer.Enqueue(pass);
    }

    private InstancerRenderPass? CreatePass()
    {
        var runtime = Runtime.Current;
        if (runtime.Scene.Find<MeshInstancer>() is null)
            return null;

        var pass = new InstancerRenderPass(
            runtime.Jobs,
            _layer,
            new GrassCulling(_cullingScale, _cullingClose, _cullingFar)
        );
        foreach (var marker in runtime.Scene.FindAll<MeshInstancer>())
            if (marker.Surface is { } ground)
                pass.AddSurface(
                    marker.InstanceId,
                    new InstancingSurface(ground, marker.Transform.LocalToWorld, marker.Instances)
                );
        return pass;
    }
}
