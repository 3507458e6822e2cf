using System.Runtime.CompilerServices;

namespace Housecat.Engine.Audio.Mixing;

/// <summary>Reads one clip into the mix, gliding between gains so that no change clicks.</summary>
internal sealed class Channel
{
    /// <summary>The share of the way to the wanted gain that one sample covers: a time constant of 5 ms.</summary>
    private const float Glide = 1f / (0.005f * AudioSystem.OutputRate);
    private const float Inaudible = 1e-4f;

    private ChannelSettings _settings;
    private Vector4 _gain;
    private double _cursor;
    private float _muffled;
    private bool _isClosed;
    private bool _isCut;

    public SoundDefinition Sound => _settings.Sound;

    public SoundClip Clip => _settings.Clip;

    /// <summary>True once its voice has let go of it and there is nothing left to hear.</summary>
    public bool IsSpent => _isClosed && (HasEnded || (_isCut && IsSilent));

    private bool HasEnded => !_settings.IsLoop && _cursor >= Clip.Length;

    private bool IsSilent => Vector4.Sum(_gain + _settings.Gain) < Inaudible;

    public void Open(in ChannelSettings settings, float atSeconds)
    {
        _settings = settings;
        _cursor = (double)atSeconds * SoundClip.SampleRate;
        _muffled = 0f;
        _isClosed = false;
        _isCut = false;

        // A loop starts in mid-wave and has to be eased in; a one-shot would lose its attack.
        _gain = settings.IsLoop ? Vector4.Zero : settings.Gain;
    }

    public void Set(in ChannelSettings settings)
    {
        if (_settings.IsLoop)
            _cursor %= settings.Clip.Length;
        _settings = settings;
    }

    /// <summary>Unless it is cut, the clip plays to its end: the device runs a little behind the game.</summary>
    public void Close(bool isCut)
    {
        _isClosed = true;
        _isCut = isCut;
        if (isCut)
            _settings = _settings with { Gain = Vector4.Zero };
    }

    /// <param name="frames">Laid out like <see cref="ChannelSettings.Gain"/>.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // See Reverb.
    public void AddTo(Span<Vector4> frames)
    {
        if (!Clip.IsReady)
        {
            _gain = _isCut ? Vector4.Zero : _gain;
            return;
        }

        var step = (double)_settings.Speed * SoundClip.SampleRate / AudioSystem.OutputRate;
        if (IsSilent)
        {
            _gain = Vector4.Zero;
            _cursor += step * frames.Length;
            return;
        }

        var samples = Clip.Prepare();
        var brightness = 1f - MathF.Exp(-MathF.Tau * _settings.MuffledAbove / AudioSystem.OutputRate);
        var (wanted, gain, muffled) = (_settings.Gain, _gain, _muffled);
        foreach (ref var frame in frames)
        {
            if (_cursor >= samples.Length)
            {
                if (!_settings.IsLoop)
                    break;
                _cursor %= samples.Length;
            }

            muffled += (Read(samples) + Mixer.Hush - muffled) * brightness;
            gain += (wanted - gain) * Glide;
            frame += gain * muffled;
            _cursor += step;
        }
        (_gain, _muffled) = (gain, muffled);
    }

    /// <summary>Catmull-Rom interpolation; a straight line would dull china and glass.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Read(short[] samples)
    {
        var index = (int)_cursor;
        var t = (float)(_cursor - index);
        float a,
            b,
            c,
            d;
        if (index > 0 && index < samples.Length - 2)
        {
            var near = samples.AsSpan(index - 1, 4);
            (a, b, c, d) = (near[0], near[1], near[2], near[3]);
        }
        else
        {
            (a, b, c, d) = (At(samples, index - 1), samples[index], At(samples, index + 1), At(samples, index + 2));
        }
        var value = b + 0.5f * t * (c - a + t * (2f * a - 5f * b + 4f * c - d + t * (3f * (b - c) + d - a)));
        return value / short.MaxValue;
    }

    private short At(short[] samples, int index)
    {
        if ((uint)index < (uint)samples.Length)
            return samples[index];
        return _settings.IsLoop ? samples[(index + samples.Length) % samples.Length] : default;
    }
}
