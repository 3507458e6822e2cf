namespace Housecat.Desktop.Hosting;

/// <summary>Decides how many fixed-length frames to run before each drawing, whatever the monitor does.</summary>
internal sealed class FramePacer
{
    public const int MostFramesPerDrawing = 4;

    /// <summary>
    /// Of a frame. A monitor at about the frame rate delivers us on the very edge of a frame, where jitter would
    /// give none and then two; a further frame has to be overdue by this much.
    /// </summary>
    private const double Slack = 0.25;

    private double? _nextFrameAt;

    /// <summary>Seconds until a frame is due.</summary>
    public double TimeToWait(double now) => Math.Max(0, (_nextFrameAt ?? now) - now);

    /// <summary>The number of frames to run now, 1 at least. Time that cannot be made up is forgotten.</summary>
    public int TakeFrames(double now, double frameTime)
    {
        var dueAt = _nextFrameAt ?? now;
        var frames = 1 + Math.Max(0, Math.Floor((now - dueAt) / frameTime - Slack));
        if (frames > MostFramesPerDrawing)
        {
            _nextFrameAt = now + frameTime;
            return MostFramesPerDrawing;
        }

        _nextFrameAt = dueAt + frames * frameTime;
        return (int)frames;
    }
}
