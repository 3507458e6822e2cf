using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>Draws the visible renderers of some rendering layers once more, with another material.</summary>
public sealed class OverrideMaterialFeature : RendererFeature
{
    private readonly Pass _pass;

    public OverrideMaterialFeature() => _pass = new Pass(this);

    public Material? OverrideMaterial { get; set; }

    /// <summary>A renderer is drawn when it has any of these bits.</summary>
    public uint RenderingLayers { get; set; } = uint.MaxValue;

    public LayerMask Layers { get; set; } = LayerMask.All;

    public int Event
    {
        get => _pass.Event;
        set => _pass.Event = value;
    }

    public override void AddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (OverrideMaterial is not null)
            renderer.Enqueue(_pass);
    }

    private sealed class Pass(OverrideMaterialFeature feature) : RenderPass(PassEvents.AfterOpaques)
    {
        public override void Execute(CommandBuffer commands, in RenderingData data)
        {
            foreach (var item in data.Visible.All)
            {
                if (
                    (item.Renderer.RenderingLayers & feature.RenderingLayers) != 0
                    && feature.Layers.Contains(item.Renderer.SceneObject.Layer)
                )
                    commands.DrawRenderer(item.Renderer, feature.OverrideMaterial!, item.Slot);
            }
        }
    }
}
