using Housecat.Engine.Graphics.Textures;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>An animation that is drawn while it plays, frame by frame, so that it takes no memory.</summary>
/// <param name="draw">Draws the frame of that index. It runs on any thread, for several players at once.</param>
public sealed class DrawnFrames(int width, int height, int count, float duration, Action<int, ImageTexture> draw)
    : IFrameSource
{
    public int Width => width;
    public int Height => height;
    public int ImageCount => count;
    public float Duration => duration;

    AvifResult IFrameSource.Decode(int frame, ImageTexture into)
    {
        if (frame >= count)
            return AvifResult.NoImagesRemaining;
        draw(frame, into);
        return AvifResult.Ok;
    }
}
