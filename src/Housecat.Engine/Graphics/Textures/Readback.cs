using Housecat.Engine.Routines;

namespace Housecat.Engine.Graphics.Textures;

/// <summary>The pixels of a render texture on their way back from the device.</summary>
public sealed class Readback : IWaitable
{
    /// <summary>Fixed, so that a game plays the same on any device.</summary>
    public const int Frames = 2;

    private readonly Action<ImageTexture> _finishRead;
    private readonly Action<ImageTexture>? _onDone;

    internal Readback(
        ImageTexture image,
        Action<ImageTexture> finishRead,
        Action<ImageTexture>? onDone,
        int dueFrame
    ) => (Image, _finishRead, _onDone, DueFrame) = (image, finishRead, onDone, dueFrame);

    public bool IsDone { get; private set; }

    /// <summary>Filled once it is done.</summary>
    public ImageTexture Image { get; }

    internal int DueFrame { get; }

    internal void Finish(bool notify)
    {
        _finishRead(Image);
        Image.Apply();
        IsDone = true;
        if (notify)
            _onDone?.Invoke(Image);
    }
}
