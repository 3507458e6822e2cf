/*
 * Reads back the pixels of one camera by joining its frame as a render pass. Take listens for
 * passes during a single call of drawFrame, Press enqueues this pass for the wanted camera alone,
 * and Execute fills the field that Take returns.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Dev.Shots;

/// <summary>Keeps what a camera shows, before the interface is drawn over it.</summary>
internal sealed class Shutter(GraphicsSystem graphics, Camera camera) : RenderPass(PassEvents.AfterRendering)
{
    private ImageTexture? _picture;

    public ImageTexture Take(Action drawFrame)
    {
        // Forgets the last picture, so that a frame without this camera throws instead of
        // returning an old one.
        _picture = null;
        graphics.AddingPasses += Press;
        drawFrame();
        graphics.AddingPasses -= Press;
        return _picture ?? throw new InvalidOperationException($"{camera} was gone before its picture.");
    }

    public override void Execute(CommandBuffer commands, in RenderingData data) => _picture = graphics.ReadPixels();

    private void Press(PassQueue passes, in RenderingData data)
    {
        if (data.Camera == camera)
            passes.Enqueue(this);
    }
}
