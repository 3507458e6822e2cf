namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>Adds passes to every camera that uses its <see cref="RendererData"/>, while it is active.</summary>
public abstract class RendererFeature : IDisposable
{
    public string Name
    {
        get => field ?? GetType().Name;
        set;
    }

    public bool IsActive { get; set; } = true;

    public virtual void BeforeCulling(PassQueue renderer, Camera camera) { }

    public abstract void AddRenderPasses(PassQueue renderer, in RenderingData data);

    /// <summary>After every feature has added its passes.</summary>
    public virtual void SetupRenderPasses(PassQueue renderer, in RenderingData data) { }

    /// <summary>Called when the runtime ends.</summary>
    public virtual void Dispose() { }
}
