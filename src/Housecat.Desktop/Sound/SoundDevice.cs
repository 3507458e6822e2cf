using System.Runtime.InteropServices;
using Housecat.Engine.Audio;
using Raylib_cs;

namespace Housecat.Desktop.Sound;

/// <summary>The system's default sound device. One at a time per process.</summary>
internal sealed unsafe class SoundDevice : ISoundOutput, IDisposable
{
    private const int Channels = 2;
    private const int BitsPerSample = 32;

    private readonly Lock _gate = new();
    private readonly AudioStream _stream;

    /// <summary>Native code holds a pointer to this delegate, which must outlive the stream.</summary>
    private readonly Pull _pull;

    private SoundFeed? _feed;

    private SoundDevice()
    {
        _pull = Fill;
        _stream = Raylib.LoadAudioStream(AudioSystem.OutputRate, BitsPerSample, Channels);
        var callback = (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_pull);
        Raylib.SetAudioStreamCallback(_stream, callback);
        Raylib.PlayAudioStream(_stream);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Pull(float* stereo, uint frameCount);

    /// <summary>Null when there is no sound device.</summary>
    public static SoundDevice? TryOpen()
    {
        AlsaMessages.Silence();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady() ? new SoundDevice() : null;
    }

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

    public void Dispose()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        GC.KeepAlive(_pull);
    }

    private void Fill(float* stereo, uint frameCount)
    {
        var buffer = new Span<float>(stereo, (int)frameCount * Channels);
        lock (_gate)
        {
            if (_feed is null)
                buffer.Clear();
            else
                _feed(buffer);
        }
    }
}
