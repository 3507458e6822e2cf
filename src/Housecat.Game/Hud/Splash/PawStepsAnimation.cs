using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Hud.Splash;

/// <summary>A trail of paw prints that come and go, one after the other, for ever.</summary>
public sealed class PawStepsAnimation : Behaviour
{
    /// <summary>The share of <see cref="_time"/> from one print to the next.</summary>
    private const float StepShare = 0.2f;

    internal Transform[] _paws;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _time = 1f;

    protected override void OnStart()
    {
        var step = _time * StepShare;
        var trail = Tweens.Sequence().For(this).Looped();
        foreach (var (index, paw) in _paws.Index())
        {
            trail.Insert(index * step, paw.TweenScale(1f, step / 2f).Eased(Ease.InOutSine));
            trail.Insert((index + 1) * step, paw.TweenScale(0f, step / 2f).Eased(Ease.InOutSine));
        }
    }
}
