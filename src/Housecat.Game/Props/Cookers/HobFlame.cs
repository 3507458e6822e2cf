/*
 * Drives one flame's scale through a single tween field, so that each change replaces the last.
 * IsEnabled turns true when the pop has ended, and false as soon as the flame is put out.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Cookers;

/// <summary>A gas flame that pops up, follows the knob and shrinks away.</summary>
public sealed class HobFlame : Component
{
    private const float Flare = 1.2f;

    // Seconds.
    private const float ChangeTime = 0.1f;
    private const float FadeTime = 0.2f;

    private Vector3 _startScale;
    private Tween? _change;

    public bool IsEnabled { get; private set; }

    public void EnableFlame()
    {
        SceneObject.SetActive(true);
        _change?.Kill();
        _change = Tweens
            .Sequence()
            .Append(Transform.TweenScale(_startScale * Flare, ChangeTime))
            .Append(Transform.TweenScale(_startScale, ChangeTime))
            .OnComplete(() => IsEnabled = true)
            .For(this);
    }

    public void DisableFlame()
    {
        IsEnabled = false;
        _change?.Kill();
        // Relighting during the shrink kills this tween, so that it does not switch the new flame
        // off.
        _change = Transform.TweenScale(0f, FadeTime).OnComplete(() => SceneObject.SetActive(false));
    }

    public void SetFlameSize(float size)
    {
        // A size taken during the pop would kill it, together with the callback that sets
        // IsEnabled.
        if (!IsEnabled)
            return;
        _change?.Kill();
        _change = Transform.TweenScale(size, ChangeTime);
    }

    protected override void OnWake() => _startScale = Transform.LocalScale;
}
