using System.Runtime.InteropServices;

namespace Housecat.Engine.Audio.Mixing;

/// <summary>Sums the channels into stereo. The one place where the game's thread and the device's thread meet.</summary>
internal sealed class Mixer
{
    private const float Ceiling = 0.95f;

    /// <summary>The share of the way back to full level that one sample covers: a time constant of 0.2 s.</summary>
    private const float LimiterRecovery = 1f / (0.2f * AudioSystem.OutputRate);

    private readonly Lock _gate = new();
    private readonly List<Channel> _channels = [];
    private readonly Stack<Channel> _spare = [];
    private readonly Reverb _reverb = new();
    private float _limiterGain = 1f;
    private float[] _echo = [];
    private Vector2[] _alone = [];

    public ISoundMonitor? Monitor { get; set; }

    public Channel Open(in ChannelSettings settings, float atSeconds)
    {
        lock (_gate)
        {
            var channel = _spare.TryPop(out var spare) ? spare : new Channel();
            channel.Open(settings, atSeconds);
            _channels.Add(channel);
            Monitor?.Begin(settings.Sound, settings.Clip);
            return channel;
        }
    }

    public void Set(Channel channel, in ChannelSettings settings)
    {
        lock (_gate)
            channel.Set(settings);
    }

    public void Close(Channel channel, bool isCut)
    {
        lock (_gate)
            channel.Close(isCut);
    }

    public void SetEcho(Echo echo)
    {
        lock (_gate)
            _reverb.Echo = echo;
    }

    public void Render(Span<float> stereo)
    {
        stereo.Clear();
        var frames = MemoryMarshal.Cast<float, Vector2>(stereo);
        if (_echo.Length < frames.Length)
            _echo = new float[frames.Length];
        var echo = _echo.AsSpan(0, frames.Length);
        echo.Clear();
        lock (_gate)
        {
            for (var i = _channels.Count - 1; i >= 0; i--)
            {
                var channel = _channels[i];
                if (Monitor is null)
                    channel.AddTo(frames, echo);
                else
                    AddMonitored(channel, frames, echo);
                if (!channel.IsSpent)
                    continue;

                _channels.RemoveAt(i);
                _spare.Push(channel);
            }
            _reverb.AddTo(frames, echo);
        }

        Limit(frames);
    }

    private void AddMonitored(Channel channel, Span<Vector2> frames, Span<float> echo)
    {
        if (_alone.Length < frames.Length)
            _alone = new Vector2[frames.Length];

        var alone = _alone.AsSpan(0, frames.Length);
        alone.Clear();
        channel.AddTo(alone, echo);
        Monitor!.Hear(channel.Sound, alone);
        for (var i = 0; i < frames.Length; i++)
            frames[i] += alone[i];
    }

    /// <summary>Ducks the whole mix under a peak, so a shelf of plates coming down doesn't distort.</summary>
    private void Limit(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            _limiterGain += (1f - _limiterGain) * LimiterRecovery;
            var peak = MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y));
            if (peak * _limiterGain > Ceiling)
                _limiterGain = Ceiling / peak;
            frame *= _limiterGain;
        }
    }
}
