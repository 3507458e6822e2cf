/*
 * Grows and shrinks a marker while its child arrow bounces. The scale tween runs on this object
 * and is kept in _tweener, while the bounce runs on _arrow, so either can be stopped without the
 * other.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Interaction.Arrows;

/// <summary>An arrow that bounces over something in the world.</summary>
public sealed class ArrowMarker : Behaviour
{
    // Seconds.
    private const float ScaleTime = 0.5f;
    private const float BounceTime = 0.5f;

    /// <summary>Metres.</summary>
    private const float BounceHeight = 0.05f;

    /// <summary>The child that bounces.</summary>
    internal Transform _arrow;

    private Tween? _tweener;

    /// <summary>Lent to a hint.</summary>
    public bool IsHintBussy { get; set; }

    public void EnableArrow()
    {
        // A shrink that is still running would stop the new bounce when it completes.
        _tweener?.Kill();
        PlayArrowAnimation();
        _tweener = Transform.TweenScale(1f, ScaleTime);
    }

    public void DisableArrow()
    {
        _tweener?.Kill();
        // The arrow bounces on until it has shrunk away.
        _tweener = Transform.TweenScale(0f, ScaleTime).OnComplete(StopArrowAnimation);
    }

    public void PlayArrowAnimation()
    {
        // Each bounce starts from zero, and repeated calls don't stack tweens.
        StopArrowAnimation();
        _arrow.TweenLocalY(BounceHeight, BounceTime).Yoyo();
    }

    public void StopArrowAnimation()
    {
        _arrow.KillTweens();
        _arrow.LocalPosition = Vector3.Zero;
    }

    protected override void OnStart() => DisableArrow();
}
