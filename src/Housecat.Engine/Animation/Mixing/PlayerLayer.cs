using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>One layer of a <see cref="ClipPlayer"/>.</summary>
public sealed class PlayerLayer
{
    private readonly List<Playable> _playables = [];

    internal PlayerLayer() { }

    public float Weight { get; set; } = 1;
    public BoneMask? Mask { get; set; }

    /// <summary>What was last asked to play.</summary>
    public Playable? Current { get; private set; }

    /// <summary>
    /// Fades this in and everything else out. The fade has a fixed speed, so what is partly in arrives sooner, and
    /// it starts from its beginning only if it had faded out.
    /// </summary>
    public T Play<T>(T playable, float fadeSeconds = 0)
        where T : Playable
    {
        if (!_playables.Contains(playable))
            _playables.Add(playable);
        if (playable.Weight <= 0)
            playable.Restart();

        var seconds = Current is null ? 0 : fadeSeconds * (1 - playable.Weight);
        foreach (var each in _playables)
            each.FadeTo(each == playable ? 1 : 0, seconds);
        Current = playable;
        return playable;
    }

    internal void Advance(float seconds, List<string> events)
    {
        foreach (var playable in _playables)
        {
            playable.AdvanceFade(MathF.Abs(seconds));
            if (playable.Weight > 0)
                playable.Advance(seconds, Weight > 0 ? events : null);
        }
    }

    internal void AddTo(PoseBlender blender)
    {
        foreach (var playable in _playables)
            playable.AddTo(blender, playable.Weight);
        blender.EndLayer(Math.Clamp(Weight, 0, 1), Mask);
    }
}
