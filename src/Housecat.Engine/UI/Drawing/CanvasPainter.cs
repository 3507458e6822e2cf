using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Timing;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Brings the canvases' meshes up to date in frames that are shown, and draws those of the screen.</summary>
internal sealed class CanvasPainter(Runtime runtime, InterfaceSystem system)
{
    private const int PaintedAheadInFrame = 3;

    private readonly PictureCache _pictures = new();
    private Queue<Sprite>? _unpainted;

    private CanvasMesh Builder => field ??= new CanvasMesh(_pictures);

    public void JoinFrames()
    {
        runtime.Loop.On(FramePhase.Layout, Refresh);
        runtime.Graphics.DrawingScreen += DrawScreen;
        runtime.Scenes.OnSceneUnloaded += ForgetScene;
    }

    private void Refresh()
    {
        if (!runtime.Loop.IsDrawing)
            return;

        PaintAhead();
        foreach (var canvas in system.Canvases)
        {
            canvas.View ??= new CanvasView(canvas);
            canvas.View.Refresh(Builder, _pictures.Generation);
            canvas.Renderer?.Show(canvas.View);
        }
    }

    /// <summary>
    /// Paints a few pictures of closed menus in each of a scene's first frames, which are dark. All of them at once, when a
    /// menu opens, would be a hitch.
    /// </summary>
    private void PaintAhead()
    {
        if (_unpainted is null)
        {
            var images = runtime.Scene.FindAll<Image>(includeInactive: true);
            _unpainted = new(images.Select(image => image.Sprite).OfType<Sprite>().Distinct());
        }

        for (var painted = 0; painted < PaintedAheadInFrame && _unpainted.TryDequeue(out var sprite); painted++)
            _pictures.Get(sprite);
    }

    private void ForgetScene()
    {
        _pictures.ForgetSprites();
        _unpainted = null;
    }

    private void DrawScreen(CommandBuffer commands)
    {
        foreach (var canvas in system.Canvases)
        {
            if (canvas.IsOnScreen)
                canvas.View?.DrawOnScreen(commands);
        }
    }
}
