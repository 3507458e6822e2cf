/*
 * Each picture starts from an emptied pass queue, which the active features fill, and two draw
 * lists collected for the camera's view. Control then alternates between queued passes and draws
 * into the camera's own target, or into a scene texture that is brought to the screen at the end.
 * An unseen camera skips the drawing, but its queue is still drained. Queue, lists and targets are
 * reused from call to call, so renders mustn't overlap.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Logging;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>Makes one camera's picture, with the passes of its features in between the steps.</summary>
internal sealed class CameraRenderer(GraphicsSystem graphics, Log log)
{
    private static readonly ShaderProperty CameraDepth = "cameraDepth";

    private readonly PassQueue _passes = new();
    private readonly DrawList _visible = new();
    private readonly DrawList _overlay = new();
    private readonly FrameTargets _targets = new(graphics);

    private CommandBuffer Commands => graphics.Commands;

    public void Render(Camera camera, bool isShown)
    {
        var features = graphics.Renderers[camera.RendererIndex].Features;
        _passes.Clear();
        foreach (var feature in features)
        {
            if (feature.IsActive)
                feature.BeforeCulling(_passes, camera);
        }

        var data = new RenderingData(camera, camera.View, _visible, _overlay, isShown);
        var layers = isShown ? camera.CullingMask : default;
        // The two masks split the layers, so a renderer lands in one list at most; occlusion only
        // thins out the first.
        _visible.Collect(graphics.Drawables, data.View, layers & ~camera.OverlayLayers, graphics.Occlusion);
        _overlay.Collect(graphics.Drawables, data.View, layers & camera.OverlayLayers);
        GatherPasses(features, data);
        if (isShown)
            DrawPicture(data);
        // Drains what is left: for a shown camera the passes from AfterRendering on, which get the
        // screen itself when the camera has no target.
        RunPassesBefore(int.MaxValue, data, camera.Target);
    }

    private void GatherPasses(List<RendererFeature> features, in RenderingData data)
    {
        foreach (var feature in features)
        {
            if (feature.IsActive)
                feature.AddRenderPasses(_passes, data);
        }
        // Comes after each active feature has added its passes and before any sets up, so setup
        // can see the whole queue.
        graphics.AnnounceAddingPasses(_passes, data);
        foreach (var feature in features)
        {
            if (feature.IsActive)
                feature.SetupRenderPasses(_passes, data);
        }
    }

    private void DrawPicture(in RenderingData data)
    {
        var camera = data.Camera;
        var target = camera.Target ?? _targets.Scene;

        RunPassesBefore(PassEvents.AfterShadows, data, target);
        var hasNewShadows = camera.Target is null && graphics.Shadows.Prepare(camera, graphics.Lighting);

        RunPassesBefore(PassEvents.BeforeOpaques, data, target);
        if (camera.Target is null)
            graphics.RehearseMaterials();
        Commands.Clear(camera.Background);
        if (camera.Target is null)
            DrawCovers();

        // The overlay lies over everything, so nothing behind it need be shaded.
        var inFront = data with
        {
            View = data.View.InFront,
        };
        Restore(inFront, target);
        Commands.Draw(_overlay.Opaque);

        // Also swaps the InFront view for the full one, even with no pass due, as the restore
        // comes before the loop.
        RunPassesBefore(PassEvents.AfterOpaques, data, target);
        Commands.Draw(_visible.Plain);
        Commands.DrawSky();
        Commands.Draw(_visible.Detailed);

        RunPassesBefore(PassEvents.BeforeTransparents, data, target);
        // Copied between the opaque and the transparent draws, so transparent things don't find
        // their own depth in it; without a reader the copy is spared.
        if (graphics.KeepsDepthTexture && camera.Target is null && ReadsDepth(_visible.Transparent))
            graphics.Globals.SetTexture(CameraDepth, _targets.CopyDepth(target));

        RunPassesBefore(PassEvents.AfterTransparents, data, target);
        Commands.Draw(_visible.Transparent);
        RunPassesBefore(PassEvents.AfterOverlay, data, target);
        graphics.Globals.SetTexture(CameraDepth, null);
        Restore(inFront, target);
        Commands.Draw(_overlay.Transparent);

        RunPassesBefore(PassEvents.AfterRendering, inFront, target);
        if (camera.Target is not null)
            return;

        // A camera with its own target also has false here, but it has returned by now, so only a
        // false from Prepare leads in.
        if (!hasNewShadows)
        {
            graphics.Shadows.Update(camera, graphics.Lighting);
            Restore(data, target);
        }
        _targets.ShowOnScreen(target);
    }

    private static bool ReadsDepth(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
        {
            if (item.Material.Shader.ReadsDepth)
                return true;
        }
        return false;
    }

    /// <summary>What will hide a part of the scene comes first, or that part would be shaded in vain.</summary>
    private void DrawCovers()
    {
        // Leaves a view in pixels behind, so the caller must restore its own before it draws.
        Commands.SetView(CameraView.Pixels(graphics.ScreenSize));
        graphics.AnnounceCoveringScene();
    }

    /// <summary>Leaves the camera's target and view in place.</summary>
    private void RunPassesBefore(int passEvent, in RenderingData data, RenderTexture? target)
    {
        Restore(data, target);
        while (_passes.TakeBefore(passEvent) is { } pass)
        {
            // Already off the queue, so the pass is dropped for this picture, not put off.
            if (!data.IsShown && !pass.RunsUnseen)
                continue;

            try
            {
                pass.Execute(Commands, data);
            }
            catch (Exception exception)
            {
                log.Exception(exception, pass);
            }
            // Reached after a failed pass too, so a target, view or scissor it left behind can't
            // affect the next one.
            Restore(data, target);
        }
    }

    private void Restore(in RenderingData data, RenderTexture? target)
    {
        Commands.SetTarget(target);
        Commands.SetView(data.View);
    }
}
