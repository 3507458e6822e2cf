/*
 * Queues a pass that draws the side view into a square texture, which others read through
 * RenderTexture. OnInitialize finds the point, the main camera and a culling camera before it
 * makes the texture and the pass, so a failed lookup leaves nothing to dispose of.
 * OnAddRenderPasses then decides frame by frame whether the pass runs, and OnDeinitailize lets
 * both go.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Rendering;

namespace Housecat.Game.Props.Cameras;

/// <summary>Draws a second, square view of the scene into a texture.</summary>
public sealed class SideCameraRenderFeature : ConfigurableRendererFeature
{
    internal int textureResolution = 256;
    internal LayerMask layerMask = LayerMask.All;

    /// <summary>Degrees.</summary>
    internal float fov = 60;

    /// <summary>A scene without a side view is no mistake.</summary>
    internal bool _isOptional;

    private SideCameraRenderPass? _pass;

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>Draws in frames that the screen skips too, for a picture that is about to be kept.</summary>
    public bool DrawsEveryFrame { get; set; }

    protected override bool OnInitialize()
    {
        var runtime = Runtime.Current;
        // Without a point the result is false either way; _isOptional only keeps the error out of
        // the log.
        if (runtime.Scene.Find<SideCameraPoint>() is not { } point)
            return !_isOptional && Fail("No SideCameraPoint found in the scene");
        if (runtime.Graphics.MainCamera is not { } main)
            return Fail("No MainCamera found in the scene");
        // Inactive objects are searched too, since this camera is kept disabled and only its
        // culling mask is used.
        if (point.GetInChildren<Camera>(includeInactive: true) is not { } culling)
            return Fail("No camera for culling found in child of SideCameraPoint");

        RenderTexture = new RenderTexture(textureResolution, textureResolution) { HasDepth = true };
        // A layer must be in both masks to reach the pass.
        _pass = new SideCameraRenderPass(RenderTexture, point, main, fov, layerMask & culling.CullingMask);
        return true;

        bool Fail(string reason)
        {
            runtime.Log.Error($"[SideCameraRenderFeature] {reason}");
            return false;
        }
    }

    protected override void OnDeinitailize()
    {
        RenderTexture?.Dispose();
        (RenderTexture, _pass) = (null, null);
    }

    protected override void OnAddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (data.IsShown || DrawsEveryFrame)
            renderer.Enqueue(_pass!);
    }
}
