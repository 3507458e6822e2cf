using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Pause;

/// <summary>The pause menu's overlay. The pointer is free while it shows.</summary>
public sealed class PauseScreen : Component
{
    /// <summary>Seconds of real time.</summary>
    private const float FadeTime = 0.3f;

    private bool _isShowing;

    private UiGroup Group => field ??= Require<UiGroup>();

    public void Show()
    {
        _isShowing = true;
        SceneObject.SetActive(true);
        Input.FreePointerFor(this);
        Group.FadeTo(1f, FadeTime).Unscaled();
    }

    public void Hide()
    {
        _isShowing = false;
        Input.StopFreeingPointerFor(this);
        Group.FadeTo(0f, FadeTime).Unscaled().OnComplete(() => SceneObject.SetActive(false));
    }

    protected override void OnWake()
    {
        Group.Alpha = 0f;
        SceneObject.SetActive(_isShowing);
    }

    protected override void OnDisable() => Input.StopFreeingPointerFor(this);
}
