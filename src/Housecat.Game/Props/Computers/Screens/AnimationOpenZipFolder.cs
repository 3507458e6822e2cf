/*
 * Plays the unzipping of a folder as one timed sequence, with its visuals shown just for that
 * time. A mask narrows to nothing while the zip slides along, then a particle burst plays and the
 * visuals are hidden again. ScreenFolder adds AnimationDuration and ActiovationGap to know when to
 * change its own sprite, so the sequence must keep to that sum.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Pulls the zip across a folder.</summary>
public sealed class AnimationOpenZipFolder : Behaviour
{
    // Shares of the whole animation.
    private const float PullStart = 0.075f;
    /// <summary>
    /// With 1.2 seconds in all, the pull runs from 0.09 to 0.93, so it ends before the mask is
    /// gone.
    /// </summary>
    private const float PullLength = 0.7f;

    private const float PullEndX = 0.0248f;

    // Seconds.
    public float AnimationDuration = 1.2f;
    public float ActiovationGap = 0.05f;

    /// <summary>Shrinks to no width, uncovering the open folder.</summary>
    internal Panel _mask;

    internal SceneObject _animationVisual;
    internal Transform _zipDog;
    internal ParticleSystem _pff;

    /// <summary>
    /// Kept because playing leaves the mask without width, and a replay must start from the full
    /// one.
    /// </summary>
    private float _closedFolderWidth;

    public void PlayOpenAnimation()
    {
        Show(true);
        Tweens
            .Sequence()
            .Append(
                Tweens.Value(
                    _closedFolderWidth,
                    0f,
                    AnimationDuration,
                    width => _mask.Size = _mask.Size with { X = width }
                )
            )
            .Insert(PullStart * AnimationDuration, _zipDog.TweenLocalX(PullEndX, PullLength * AnimationDuration))
            .InsertCallback(AnimationDuration, () => _pff.Play())
            .InsertCallback(AnimationDuration + ActiovationGap, () => Show(false))
            .For(this);
    }

    protected override void OnWake() => Show(false);

    protected override void OnStart() => _closedFolderWidth = _mask.Size.X;

    private void Show(bool isShown)
    {
        _animationVisual.SetActive(isShown);
        _zipDog.SceneObject.SetActive(isShown);
    }
}
