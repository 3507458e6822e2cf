namespace Housecat.Desktop.Sound;

/// <summary>Plays stereo on the system's default device, and moves there when the player chooses another.</summary>
internal interface ISpeaker : IDisposable
{
    public const int Channels = 2;

    /// <summary>For the log.</summary>
    string? Name { get; }

    /// <summary>It will never play again.</summary>
    bool IsLost { get; }

    /// <summary>Frames that it would take now. None while it is suspended.</summary>
    int Room { get; }

    void Play(ReadOnlySpan<float> stereo);
}
