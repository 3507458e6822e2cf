using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Doors;

/// <summary>
/// The wall watch that slides out while the cat is by it. It finishes each slide before it follows the cat again.
/// </summary>
public sealed class BigWatch : AreaListener
{
    /// <summary>Metres along the world's Z.</summary>
    private const float SlideDistance = 1f;

    /// <summary>Metres along the world's X, to clear the wall.</summary>
    private const float StepOutDistance = 0.02f;

    /// <summary>The share of the slide's time that the step takes.</summary>
    private const float StepOutShare = 0.005f;

    public bool IsWatchBlocked;

    internal DistanceCheckArea _dormerArea;

    /// <summary>The puff of dust as it shuts.</summary>
    internal TextureSheetAnimation _pffAnimation;

    /// <summary>Seconds.</summary>
    internal float _watchOpenTime = 1f;

    private bool _isSliding;

    public event Action? OnWatchStartOpen;

    [Uncalled]
    public event Action? OnWatchStartClose;

    public bool IsCatInArea { get; private set; }

    /// <summary>From the end of an opening until the end of a closing.</summary>
    public bool IsWatchOpen { get; private set; }

    public void OpenWatch()
    {
        if (IsWatchBlocked || IsWatchOpen || _isSliding)
            return;

        _isSliding = true;
        OnWatchStartOpen?.Invoke();
        Play(Tweens.Sequence().Append(Step(StepOutDistance)).Join(Slide(SlideDistance)));
    }

    public void CloseWatch()
    {
        if (IsWatchBlocked || !IsWatchOpen || _isSliding)
            return;

        _isSliding = true;
        OnWatchStartClose?.Invoke();
        Play(
            Tweens
                .Sequence()
                .Append(Slide(-SlideDistance))
                .AppendCallback(_pffAnimation.PlayOneLoop)
                .Append(Step(-StepOutDistance))
        );
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _dormerArea || !Carries(agent, SurfaceType.Player))
            return;
        IsCatInArea = entered;
        FollowCat();
    }

    private Tween Slide(float metres) => Transform.TweenZ(Transform.Position.Z + metres, _watchOpenTime);

    private Tween Step(float metres) => Transform.TweenX(Transform.Position.X + metres, _watchOpenTime * StepOutShare);

    private void Play(Sequence slide) =>
        slide
            .Eased(Ease.InOutQuint)
            .For(this)
            .OnComplete(() =>
            {
                (_isSliding, IsWatchOpen) = (false, !IsWatchOpen);
                FollowCat();
            });

    private void FollowCat()
    {
        if (IsCatInArea)
            OpenWatch();
        else
            CloseWatch();
    }
}
