using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>Draws the visible renderers of some rendering layers once more, with another material.</summary>
public sealed class OverrideMaterialFeature : RendererFeature
{
    private readonly Pass _pass;
    private readonly OverlayPass _overlayPass;

    public OverrideMaterialFeature() => (_pass, _overlayPass) = (new Pass(this), new OverlayPass(this));

    public Material? OverrideMaterial { get; set; }

    /// <summary>A renderer is drawn when it has any of these bits.</summary>
    public uint RenderingLayers { get; set; } = uint.MaxValue;

    public LayerMask Layers { get; set; } = LayerMask.All;

    public override void AddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (OverrideMaterial is null)
            return;
        renderer.Enqueue(_pass);
        renderer.Enqueue(_overlayPass);
    }

    private void DrawAgain(CommandBuffer commands, DrawList drawn)
    {
        foreach (var item in drawn.All)
        {
            if (
                (item.Renderer.RenderingLayers & RenderingLayers) != 0
                && Layers.Contains(item.Renderer.SceneObject.Layer)
            )
                commands.DrawRenderer(item.Renderer, OverrideMaterial!, item.Slot);
        }
    }

    private sealed class Pass(OverrideMaterialFeature feature) : RenderPass(PassEvents.AfterOpaques)
    {
        public override void Execute(CommandBuffer commands, in RenderingData data) =>
            feature.DrawAgain(commands, data.Visible);
    }

    /// <summary>The overlay has depths of its own, which the view only has then.</summary>
    private sealed class OverlayPass(OverrideMaterialFeature feature) : RenderPass(PassEvents.AfterOverlay)
    {
        public override void Execute(CommandBuffer commands, in RenderingData data) =>
            feature.DrawAgain(commands, data.Overlay);
    }
}
