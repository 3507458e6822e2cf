/*
 * Gates the pipeline's callbacks behind an initialized state. The sealed overrides pass each call
 * on to a matching hook only while Initialized is true, so subclasses fill in the hooks and
 * needn't check it themselves. Activation is a separate switch, which leaves Initialized as it is.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Toolkit.Rendering;

/// <summary>
/// A renderer feature that draws only between <see cref="Initialize"/> and <see cref="Deinitialize"/>.
/// </summary>
public abstract class ConfigurableRendererFeature : RendererFeature
{
    public bool Initialized { get; private set; }

    /// <summary>
    /// A false result keeps the drawing hooks shut. Calling this again runs OnInitialize again.
    /// </summary>
    public void Initialize() => Initialized = OnInitialize();

    public void Deinitialize()
    {
        // Cleared ahead of the hook, which therefore already sees Initialized as false.
        Initialized = false;
        OnDeinitailize();
    }

    public void SetActive(bool active)
    {
        // Set before the hooks, which run on every call, even if the value hasn't changed.
        IsActive = active;
        if (active)
            OnActivate();
        else
            OnDeactivate();
    }

    public sealed override void BeforeCulling(PassQueue renderer, Camera camera)
    {
        if (Initialized)
            OnCameraPreCull(renderer, camera);
    }

    public sealed override void AddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (Initialized)
            OnAddRenderPasses(renderer, data);
    }

    public sealed override void SetupRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (Initialized)
            OnSetupRenderPasses(renderer, data);
    }

    public override void Dispose()
    {
        // Skips the teardown if it was already done or initializing never succeeded.
        if (Initialized)
            Deinitialize();
    }

    /// <summary>Returns whether the feature is ready to draw.</summary>
    protected abstract bool OnInitialize();

    /// <summary>May come before any <see cref="OnInitialize"/>.</summary>
    protected virtual void OnDeinitailize() { }

    protected virtual void OnCameraPreCull(PassQueue renderer, Camera camera) { }

    protected virtual void OnAddRenderPasses(PassQueue renderer, in RenderingData data) { }

    protected virtual void OnSetupRenderPasses(PassQueue renderer, in RenderingData data) { }

    protected virtual void OnActivate() { }

    protected virtual void OnDeactivate() { }
}
