using System.Runtime.InteropServices;

namespace Housecat.Engine.Audio.Mixing;

/// <summary>
/// Sums the channels into stereo. The one place where the game's thread and the device's thread meet.
/// </summary>
internal sealed class Mixer
{
    /// <summary>
    /// Added to whatever fades away: far below hearing, but processors are slow with numbers that are nearly zero.
    /// </summary>
    public const float Hush = 1e-15f;

    private const float Ceiling = 0.95f;

    /// <summary>The share of the way back to full level that one sample covers: a time constant of 0.2 s.</summary>
    private const float LimiterRecovery = 1f / (0.2f * AudioSystem.OutputRate);

    private readonly Lock _gate = new();
    private readonly List<Channel> _channels = [];
    private readonly Stack<Channel> _spare = [];
    private readonly Reverb _reverb = new();
    private float _limiterGain = 1f;
    private Vector4[] _mix = [];
    private Vector4[] _alone = [];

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
        var frames = MemoryMarshal.Cast<float, Vector2>(stereo);
        var mix = Cleared(ref _mix, frames.Length);
        lock (_gate)
        {
            for (var i = _channels.Count - 1; i >= 0; i--)
            {
                var channel = _channels[i];
                if (Monitor is null)
                    channel.AddTo(mix);
                else
                    AddMonitored(channel, mix);
                if (!channel.IsSpent)
                    continue;

                _channels.RemoveAt(i);
                _spare.Push(channel);
            }

            for (var i = 0; i < frames.Length; i++)
                frames[i] = new Vector2(mix[i].X, mix[i].Y);
            _reverb.AddTo(frames, mix);
        }

        Limit(frames);
    }

    private static Span<Vector4> Cleared(ref Vector4[] buffer, int length)
    {
        if (buffer.Length < length)
            buffer = new Vector4[length];

        var part = buffer.AsSpan(0, length);
        part.Clear();
        return part;
    }

    private void AddMonitored(Channel channel, Span<Vector4> mix)
    {
        var alone = Cleared(ref _alone, mix.Length);
        channel.AddTo(alone);
        Monitor!.Hear(channel.Sound, alone);
        for (var i = 0; i < mix.Length; i++)
            mix[i] += alone[i];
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
