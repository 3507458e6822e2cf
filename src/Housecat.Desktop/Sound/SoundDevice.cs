using System.Diagnostics;
using Housecat.Engine.Audio;
using Housecat.Engine.Logging;
using SDL;

namespace Housecat.Desktop.Sound;

/// <summary>Mixes on a thread of its own, for whichever speaker there is. One at a time per process.</summary>
internal sealed class SoundDevice : ISoundOutput, IDisposable
{
    /// <summary>
    /// Frames that wait for the device: 50 ms. They cover for what holds the mixing up, and delay every sound.
    /// </summary>
    public const int Lead = AudioSystem.OutputRate / 20;

    private const string FirstCardOnLinux = "/dev/snd/controlC0";

    private static readonly TimeSpan TimeBetweenMixes = TimeSpan.FromMilliseconds(5);
    private static readonly TimeSpan TimeBetweenSearches = TimeSpan.FromSeconds(2);

    /// <summary>How long the end waits for a device that is slow to close.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(0.3);

    private readonly Lock _gate = new();
    private readonly float[] _buffer = new float[ISpeaker.Channels * Lead];
    private Thread? _thread;
    private SoundFeed? _feed;
    private volatile bool _isEnding;

    public void Start(SoundFeed feed)
    {
        lock (_gate)
            _feed = feed;
    }

    public void Stop()
    {
        lock (_gate)
            _feed = null;
    }

    /// <summary>Begins to play, and from then on looks for a speaker whenever there is none.</summary>
    public void Open(Log log)
    {
        _thread = new Thread(() => Run(log)) { IsBackground = true, Name = "Sound" };
        _thread.Start();
    }

    public void Dispose()
    {
        _isEnding = true;
        _thread?.Join(Grace);
    }

    private static ISpeaker? FindSpeaker(bool isFirstSearch)
    {
        if (!OperatingSystem.IsLinux())
            return SystemSpeaker.TryOpen();
        if (PulseSpeaker.TryOpen() is { } speaker)
            return speaker;

        // A server that starts later, or again, needs the card for itself.
        return isFirstSearch && File.Exists(FirstCardOnLinux) ? SystemSpeaker.TryOpen() : null;
    }

    /// <summary>The same, unless there is none or it has been lost.</summary>
    private static ISpeaker? Replace(ISpeaker? speaker, Log log)
    {
        if (speaker is { IsLost: false })
            return speaker;

        speaker?.Dispose();
        var found = FindSpeaker(isFirstSearch: false);
        if (speaker is not null || found is not null)
            Report(found, log);
        return found;
    }

    private void Run(Log log)
    {
        // The runtime's own setting does nothing on Linux, and a load keeps all cores busy.
        SDL3.SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_HIGH);
        var clock = Stopwatch.StartNew();
        var pacer = new MixPacer();
        var speaker = FindSpeaker(isFirstSearch: true);
        Report(speaker, log);
        for (var nextSearch = TimeBetweenSearches; !_isEnding; Thread.Sleep(TimeBetweenMixes))
        {
            if (clock.Elapsed > nextSearch)
            {
                speaker = Replace(speaker, log);
                nextSearch = clock.Elapsed + TimeBetweenSearches;
            }

            var (frames, areHeard) = pacer.Take(clock.Elapsed.TotalSeconds, speaker?.Room ?? 0);
            Mix(frames, areHeard ? speaker : null);
        }

        speaker?.Dispose();
    }

    private static void Report(ISpeaker? speaker, Log log)
    {
        if (speaker is null)
            log.Warning("There is no sound device, so the game is silent until one turns up.");
        else
            log.Info($"Playing on \"{speaker.Name}\".");
    }

    private void Mix(int frames, ISpeaker? speaker)
    {
        for (var left = frames * ISpeaker.Channels; left > 0; left -= _buffer.Length)
        {
            var part = _buffer.AsSpan(0, Math.Min(left, _buffer.Length));
            lock (_gate)
            {
                if (_feed is null)
                    part.Clear();
                else
                    _feed(part);
            }
            speaker?.Play(part);
        }
    }
}
