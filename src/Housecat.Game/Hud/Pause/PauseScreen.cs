/*
 * Fades the overlay in and out on unscaled time, so it still moves while the time scale is zero.
 * Show and Hide first record the wanted state, then switch the covered canvases and claim or
 * release the free pointer. After Hide the object stays active until the fade has ended.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Pause;

/// <summary>The pause menu's overlay. The pointer is free while it shows.</summary>
public sealed class PauseScreen : Component
{
    /// <summary>Seconds of real time.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>What would stick out from under it.</summary>
    internal Canvas[] _covered = [];

    private bool _isShowing;

    private UiGroup Group => field ??= Require<UiGroup>();

    public void Show()
    {
        // Set before the activation below: if that wakes the component, OnWake reads this flag and
        // would otherwise switch the object off again.
        _isShowing = true;
        Cover(true);
        SceneObject.SetActive(true);
        Input.FreePointerFor(this);
        Group.FadeTo(1f, FadeTime).Unscaled();
    }

    public void Hide()
    {
        _isShowing = false;
        Cover(false);
        Input.StopFreeingPointerFor(this);
        Group.FadeTo(0f, FadeTime).Unscaled().OnComplete(() => SceneObject.SetActive(false));
    }

    protected override void OnWake()
    {
        Group.Alpha = 0f;
        SceneObject.SetActive(_isShowing);
    }

    private void Cover(bool isCovered)
    {
        foreach (var canvas in _covered)
            canvas.Enabled = !isCovered;
    }

    protected override void OnDisable() => Input.StopFreeingPointerFor(this);
}
