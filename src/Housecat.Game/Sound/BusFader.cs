using Housecat.Engine.Audio;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Sound;

/// <summary>Fades one bus in real time. A new fade replaces the running one, so the last request always wins.</summary>
internal sealed class BusFader(SoundBus bus, TweenSystem tweens)
{
    private Tween? _fade;

    public SoundBus Bus => bus;

    public void FadeTo(float volume, float seconds)
    {
        _fade?.Kill();
        _fade = tweens.Value(bus.Volume, volume, seconds, value => bus.Volume = value).Unscaled();
    }
}
