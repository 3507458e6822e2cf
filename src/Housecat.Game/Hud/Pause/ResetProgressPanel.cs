using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Pause;

/// <summary>The question before all progress is erased. It works in the paused game.</summary>
public sealed class ResetProgressPanel : Component
{
    // Seconds of real time.
    private const float ChangeTime = 0.2f;
    private const float SecondStepDelay = 0.15f;

    internal Image background;
    internal Transform panelTransform;
    internal Button yesButton;
    internal Button noButton;

    private float _backAlpha;
    private Sequence? _change;

    public event Action? OnYesButtonClick;
    public event Action? OnNoButtonClick;

    public void Show(bool immediate)
    {
        // If this is what wakes it, the waking hides it again.
        if (!IsAwake)
            SceneObject.SetActive(true);
        SceneObject.SetActive(true);
        Get<MenuKeys>()?.Enabled = true;
        Require<UiGroup>().Alpha = 1f;
        Change(background.TweenAlpha(_backAlpha, ChangeTime), panelTransform.TweenScale(1f, ChangeTime));
        if (immediate)
            _change?.Complete();
    }

    public void Hide(bool immediate)
    {
        // On its way out it must not take a key for a "yes".
        Get<MenuKeys>()?.Enabled = false;
        Change(panelTransform.TweenScale(0f, ChangeTime), background.TweenAlpha(0f, ChangeTime))
            .OnComplete(() => SceneObject.SetActive(false));
        if (immediate)
            _change?.Complete();
    }

    protected override void OnWake()
    {
        _backAlpha = background.Alpha;
        yesButton.Clicked += () => OnYesButtonClick?.Invoke();
        noButton.Clicked += () => OnNoButtonClick?.Invoke();
        Hide(immediate: true);
    }

    private Sequence Change(Tween first, Tween second)
    {
        _change?.Kill();
        return _change = Tweens.Sequence().Insert(0f, first).Insert(SecondStepDelay, second).Unscaled().For(this);
    }
}
