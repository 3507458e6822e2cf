using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Timing;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Brings the canvases' meshes up to date in frames that are shown, and draws those of the screen.</summary>
internal sealed class CanvasPainter(Runtime runtime, InterfaceSystem system)
{
    private readonly PictureCache _pictures = new();

    private CanvasMesh Builder => field ??= new CanvasMesh(_pictures);

    public void JoinFrames()
    {
        runtime.Loop.On(FramePhase.Layout, Refresh);
        runtime.Graphics.DrawingScreen += DrawScreen;
        runtime.Scenes.OnSceneUnloaded += _pictures.ForgetSprites;
    }

    private void Refresh()
    {
        if (!runtime.Loop.IsDrawing)
            return;

        foreach (var canvas in system.Canvases)
        {
            canvas.View ??= new CanvasView(canvas);
            canvas.View.Refresh(Builder, _pictures.Generation);
            canvas.Renderer?.Show(canvas.View);
        }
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
