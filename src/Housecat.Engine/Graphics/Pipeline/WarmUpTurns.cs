using System.Diagnostics;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>
/// Tells whoever has shaders compiled and pictures handed over ahead of need whether to go on now. In the dark all of
/// it can be done at once.
/// </summary>
internal sealed class WarmUpTurns
{
    /// <summary>For each picture. A single shader can take ten times as long.</summary>
    private static readonly TimeSpan TimeInPicture = TimeSpan.FromMilliseconds(8);

    private long _pictureStart;
    private bool _hasBegun;
    private bool _isFirst;

    /// <summary>
    /// Only a little between two pictures, since somebody is looking. The first one isn't held up at all.
    /// </summary>
    public bool AreShort
    {
        get;
        set => field = _isFirst = value;
    }

    public void StartPicture()
    {
        (_pictureStart, _hasBegun) = _isFirst ? (0, true) : (Stopwatch.GetTimestamp(), false);
        _isFirst = false;
    }

    /// <summary>
    /// Asked before each step. One in each later picture is always granted, so that it comes to an end.
    /// </summary>
    public bool Take()
    {
        if (!AreShort || !_hasBegun)
            return _hasBegun = true;
        return Stopwatch.GetElapsedTime(_pictureStart) < TimeInPicture;
    }
}
