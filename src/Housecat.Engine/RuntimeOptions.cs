using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;

namespace Housecat.Engine;

/// <summary>The surroundings of a <see cref="Runtime"/>. The defaults make it headless and repeatable.</summary>
public sealed record RuntimeOptions
{
    public int Seed { get; init; } = 1;

    /// <summary>Lets a job take as many frames as it needs. Otherwise the next frame waits for it.</summary>
    public bool IsRealTime { get; init; }

    public string Version { get; init; } = typeof(Runtime).Assembly.GetName().Version!.ToString(3);

    /// <summary>Where settings and other files are kept. Without one they live in memory.</summary>
    public string? DataFolder { get; init; }

    public IGraphicsDevice? GraphicsDevice { get; init; }

    public IInputSource? InputSource { get; init; }

    /// <summary>Without one, sounds keep their state but are never synthesised or mixed.</summary>
    public ISoundOutput? SoundOutput { get; init; }

    /// <summary>Shows a web page to the player. Without one, links open nothing.</summary>
    public Action<Uri>? Browser { get; init; }

    /// <summary>
    /// Called over and over during a load, which may take seconds, so that the host can answer its window.
    /// </summary>
    public Action? WhileLoading { get; init; }

    public ILogSink? LogSink { get; init; }

    public TimeProvider WallClock { get; init; } = TimeProvider.System;
}
