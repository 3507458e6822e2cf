using System.Diagnostics;
using System.Runtime.InteropServices;
using Housecat.Engine.Audio;
using static Housecat.Desktop.Sound.PulseLibrary;

namespace Housecat.Desktop.Sound;

/// <summary>
/// The sound server of a Linux desktop, PulseAudio or PipeWire. The window library can play there too, but waits for
/// ever for a server that has died.
/// </summary>
internal sealed unsafe class PulseSpeaker : ISpeaker
{
    private const int BytesPerFrame = ISpeaker.Channels * sizeof(float);

    private const int BytesPerMillisecond = AudioSystem.OutputRate / 1000 * BytesPerFrame;

    /// <summary>The server keeps 25 ms of it for the device. The rest waits there, in case we are held up.</summary>
    private const int Delay = 70 * BytesPerMillisecond;
    private const int SmallestRequest = 10 * BytesPerMillisecond;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly nint _loop = pa_mainloop_new();
    private readonly nint _context;
    private readonly nint _stream;

    private PulseSpeaker()
    {
        _context = pa_context_new(pa_mainloop_get_api(_loop), "Housecat");
        if (
            pa_context_connect(_context, null, NoStarting, null) < 0
            || !Await(() => pa_context_get_state(_context), ContextReady)
        )
            return;

        var format = new SampleFormat
        {
            Format = Float32,
            Rate = AudioSystem.OutputRate,
            Channels = ISpeaker.Channels,
        };
        var sizes = new BufferSizes
        {
            Most = Default,
            Target = Delay,
            BeforeStart = Default,
            SmallestRequest = SmallestRequest,
            Recorded = Default,
        };
        _stream = pa_stream_new(_context, "Game", &format, null);
        if (pa_stream_connect_playback(_stream, null, &sizes, AdjustLatency, null, 0) >= 0)
            Await(() => pa_stream_get_state(_stream), StreamReady);
    }

    public string? Name => Marshal.PtrToStringUTF8(pa_stream_get_device_name(_stream));

    public bool IsLost => _stream == 0 || pa_stream_get_state(_stream) != StreamReady;

    public int Room
    {
        get
        {
            Exchange();
            return IsLost ? 0 : (int)pa_stream_writable_size(_stream) / BytesPerFrame;
        }
    }

    /// <summary>Null when no server answers.</summary>
    public static PulseSpeaker? TryOpen()
    {
        if (!NativeLibrary.TryLoad(PulseLibrary.Name, out _))
            return null;

        var speaker = new PulseSpeaker();
        if (!speaker.IsLost)
            return speaker;

        speaker.Dispose();
        return null;
    }

    public void Play(ReadOnlySpan<float> stereo)
    {
        fixed (float* samples = stereo)
            pa_stream_write(_stream, samples, (nuint)stereo.Length * sizeof(float), null, 0, 0);
        Exchange();
    }

    public void Dispose()
    {
        if (_stream != 0)
            pa_stream_unref(_stream);
        pa_context_disconnect(_context);
        pa_context_unref(_context);
        pa_mainloop_free(_loop);
    }

    /// <summary>Nothing passes between us and the server but in here. It never waits.</summary>
    private void Exchange()
    {
        while (pa_mainloop_iterate(_loop, 0, null) > 0) { }
    }

    /// <summary>The states are in order, and failure comes after success.</summary>
    private bool Await(Func<int> state, int wanted)
    {
        for (var start = Stopwatch.GetTimestamp(); state() < wanted && Stopwatch.GetElapsedTime(start) < Patience; )
        {
            if (pa_mainloop_iterate(_loop, 0, null) == 0)
                Thread.Sleep(1);
        }
        return state() == wanted;
    }
}
