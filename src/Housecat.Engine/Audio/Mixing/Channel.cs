namespace Housecat.Engine.Audio.Mixing;

/// <summary>Reads one clip into the mix, gliding between gains so that no change clicks.</summary>
internal sealed class Channel
{
    /// <summary>The share of the way to the wanted gain that one sample covers: a time constant of 5 ms.</summary>
    private const float Glide = 1f / (0.005f * AudioSystem.OutputRate);
    private const float Inaudible = 1e-4f;

    private ChannelSettings _settings;
    private Vector3 _gain;
    private double _cursor;
    private float _muffled;
    private bool _isClosed;
    private bool _isCut;

    public SoundDefinition Sound => _settings.Sound;

    public SoundClip Clip => _settings.Clip;

    /// <summary>True once its voice has let go of it and there is nothing left to hear.</summary>
    public bool IsSpent => _isClosed && (HasEnded || (_isCut && IsSilent));

    private bool HasEnded => !_settings.IsLoop && _cursor >= Clip.Length;

    private bool IsSilent => Vector3.Dot(_gain + _settings.Gain, Vector3.One) < Inaudible;

    public void Open(in ChannelSettings settings, float atSeconds)
    {
        _settings = settings;
        _cursor = (double)atSeconds * SoundClip.SampleRate;
        _muffled = 0f;
        _isClosed = false;
        _isCut = false;

        // A loop starts in mid-wave and has to be eased in; a one-shot would lose its attack.
        _gain = settings.IsLoop ? Vector3.Zero : settings.Gain;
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
            _settings = _settings with { Gain = Vector3.Zero };
    }

    /// <param name="echo">What the room hears of the mix.</param>
    public void AddTo(Span<Vector2> frames, Span<float> echo)
    {
        if (!Clip.IsReady)
        {
            _gain = _isCut ? Vector3.Zero : _gain;
            return;
        }

        var step = (double)_settings.Speed * SoundClip.SampleRate / AudioSystem.OutputRate;
        if (IsSilent)
        {
            _gain = Vector3.Zero;
            _cursor += step * frames.Length;
            return;
        }

        var samples = Clip.Prepare();
        var brightness = 1f - MathF.Exp(-MathF.Tau * _settings.MuffledAbove / AudioSystem.OutputRate);
        for (var i = 0; i < frames.Length; i++)
        {
            if (_cursor >= samples.Length)
            {
                if (!_settings.IsLoop)
                    return;
                _cursor %= samples.Length;
            }

            _muffled += (Read(samples) - _muffled) * brightness;
            _gain += (_settings.Gain - _gain) * Glide;
            var heard = _gain * _muffled;
            frames[i] += new Vector2(heard.X, heard.Y);
            echo[i] += heard.Z;
            _cursor += step;
        }
    }

    /// <summary>Catmull-Rom interpolation; a straight line would dull china and glass.</summary>
    private float Read(short[] samples)
    {
        var index = (int)_cursor;
        var t = (float)(_cursor - index);
        float a = At(samples, index - 1),
            b = samples[index],
            c = At(samples, index + 1),
            d = At(samples, index + 2);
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
