using Housecat.Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Housecat.Desktop.Sound;

/// <summary>The sound of Windows and macOS, and of a Linux without a sound server.</summary>
internal sealed unsafe class SystemSpeaker : ISpeaker
{
    private const int BytesPerFrame = ISpeaker.Channels * sizeof(float);

    private readonly SDL_AudioStream* _stream;

    private SystemSpeaker(SDL_AudioStream* stream) => _stream = stream;

    public string? Name => SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(_stream));

    /// <summary>Its device has gone, and there was no other to take its place.</summary>
    public bool IsLost
    {
        get
        {
            var name = Name;
            using var devices = SDL_GetAudioPlaybackDevices();
            for (var i = 0; i < devices?.Count; i++)
            {
                if (SDL_GetAudioDeviceName(devices[i]) == name)
                    return false;
            }
            return true;
        }
    }

    public int Room => SoundDevice.Lead - SDL_GetAudioStreamQueued(_stream) / BytesPerFrame;

    /// <summary>Null when there is no device.</summary>
    public static SystemSpeaker? TryOpen()
    {
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "alsa"u8);

        // Once started this goes on by itself, and notices devices that come and go.
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;

        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = ISpeaker.Channels,
            freq = AudioSystem.OutputRate,
        };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
            return null;

        SDL_ResumeAudioStreamDevice(stream);
        return new SystemSpeaker(stream);
    }

    public void Play(ReadOnlySpan<float> stereo)
    {
        fixed (float* samples = stereo)
            SDL_PutAudioStreamData(_stream, (nint)samples, stereo.Length * sizeof(float));
    }

    public void Dispose() => SDL_DestroyAudioStream(_stream);
}
