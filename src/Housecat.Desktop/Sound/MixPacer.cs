using Housecat.Engine.Audio;

namespace Housecat.Desktop.Sound;

/// <summary>Decides how much to mix, so that the sounds keep step with the game whatever the device does.</summary>
internal sealed class MixPacer
{
    /// <summary>Seconds for which a device may take nothing. After that, what was missed is dropped.</summary>
    private const double Patience = 0.25;

    /// <summary>Seconds. No sound that ends by itself is longer.</summary>
    private const double LongestGap = 20;

    private double? _mixedAt;

    /// <summary>Returns how many frames to mix now, and whether anybody will hear them.</summary>
    /// <param name="room">Frames that the device would take.</param>
    public (int Frames, bool AreHeard) Take(double now, int room)
    {
        var gap = now - (_mixedAt ??= now);
        var isMissed = gap > Patience;
        if (isMissed || room > 0)
            _mixedAt = now;
        return isMissed
            ? ((int)(Math.Min(gap, LongestGap) * AudioSystem.OutputRate), false)
            : (Math.Max(room, 0), true);
    }
}
