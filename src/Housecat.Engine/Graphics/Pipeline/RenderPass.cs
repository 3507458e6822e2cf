namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>Extra drawing at one of the <see cref="PassEvents"/>. It runs once for each time it is enqueued.</summary>
public abstract class RenderPass(int passEvent)
{
    public int Event { get; set; } = passEvent;

    /// <summary>
    /// Whether it also runs headless and in frames that the host doesn't draw. Passes before and after the picture do
    /// by default, since they work on textures of their own, such as paint, and must not miss a frame.
    /// </summary>
    public virtual bool RunsUnseen => Event is <= PassEvents.AfterShadows or >= PassEvents.AfterRendering;

    /// <summary>Starts with the camera's target and view, and needn't restore them.</summary>
    public abstract void Execute(CommandBuffer commands, in RenderingData data);
}
