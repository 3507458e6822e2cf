namespace Housecat.Engine.Graphics.Pipeline;

public delegate void OnRenderAddPassHandle(PassQueue renderer, in RenderingData data);

/// <summary>Lets code that is not a renderer feature add passes, in the thread's current runtime.</summary>
public static class RenderPipelineHost
{
    /// <summary>Raised for every camera in every frame, right after its features have added their passes.</summary>
    public static event OnRenderAddPassHandle OnAddRenderPass
    {
        add => Runtime.Current.Graphics.AddingPasses += value;
        remove => Runtime.Current.Graphics.AddingPasses -= value;
    }
}
