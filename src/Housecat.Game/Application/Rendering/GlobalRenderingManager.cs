/*
 * Looks up, once, the pipeline index of each scene's renderer, then at the end of every load
 * points the main camera at the right one and restarts its configurable features. The feature
 * queries read whichever renderer is current, so their answers can change with a load.
 */
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Toolkit.Rendering;

namespace Housecat.Game.Application.Rendering;

/// <summary>Gives each scene its own renderer, and starts that renderer's features afresh at every load.</summary>
public sealed class GlobalRenderingManager : Component, IGlobalInitializable
{
    private const string Prefix = "[GlobalRenderingManager]";

    /// <summary>Each must also be among the pipeline's renderers.</summary>
    internal RenderersDictionary renderers = [];

    private readonly Dictionary<SceneType, int> _indexes = [];
    private SceneLoadingService _sceneLoadingService;
    /// <summary>
    /// Stays 0 until the first switch, so the queries read the pipeline's first renderer until
    /// then.
    /// </summary>
    private int _currentRendererIndex;

    public bool Initialized { get; private set; }

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    public void OnInitialize()
    {
        Graphics.KeepsDepthTexture = false;
        foreach (var (scene, renderer) in renderers)
        {
            // A renderer that is missing gets no index, and SetupRenderers then keeps the previous
            // renderer for its scene.
            if (Graphics.Renderers.IndexOf(renderer) is >= 0 and var index)
                _indexes.Add(scene, index);
            else
                Log.Error($"{Prefix} Renderer {renderer.Name} is not in the pipeline asset.");
        }

        _sceneLoadingService.OnEndSceneLoading += SetupRenderers;
    }

    public void SetupRenderers()
    {
        Log.Info($"{Prefix} Begin configuring renderers");
        // Set before the checks, so a load that switches nothing still counts, and the queries
        // answer from the renderer in use before.
        Initialized = true;
        var scene = _sceneLoadingService.CurrentSceneType;
        if (scene is SceneType.VoidScene or SceneType.None)
            Log.Info($"{Prefix} Unsupported scene type {scene}. Ignoring...");
        else if (Graphics.MainCamera is not { } camera)
            Log.Error($"{Prefix} Main camera not found, rendering initialization failed.");
        else if (!_indexes.TryGetValue(scene, out var index))
            Log.Error($"{Prefix} Renderer for scene {scene} not found, keeping previous renderer.");
        else
            SwitchTo(camera.RendererIndex = index, scene);
    }

    public RendererData GetCurrentRendererData() => Graphics.Renderers[_currentRendererIndex];

    /// <summary>
    /// Indexing is possible because GetRenderFeatures gives null rather than an empty array. With
    /// several of the type, the first in the renderer's order wins.
    /// </summary>
    public T? GetRenderFeature<T>()
        where T : RendererFeature => GetRenderFeatures<T>()?[0];

    /// <summary>Null, not empty, when the current renderer has none.</summary>
    public T[]? GetRenderFeatures<T>()
        where T : RendererFeature
    {
        // Only reports: the lookup still goes ahead.
        if (!Initialized)
            Log.Error($"{Prefix} System not initialized yet.");
        return FeaturesOfType<T>() is { Length: > 0 } found ? found : null;
    }

    private void SwitchTo(int index, SceneType scene)
    {
        // Must run before the index changes, since FeaturesOfType reads the current renderer. At
        // the first switch, it reaches features that this manager has not initialized yet. When
        // the index stays the same, the same features are stopped and started again.
        foreach (var feature in FeaturesOfType<ConfigurableRendererFeature>())
            feature.Deinitialize();

        _currentRendererIndex = index;
        Log.Info($"{Prefix} Initializing renderer for scene {scene}.");
        foreach (var feature in FeaturesOfType<ConfigurableRendererFeature>())
            feature.Initialize();
    }

    private T[] FeaturesOfType<T>() => [.. GetCurrentRendererData().Features.OfType<T>()];
}
