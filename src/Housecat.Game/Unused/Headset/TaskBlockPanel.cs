/*
 * Fades a block's content; TasksPanel calls this for each block but its first, and resizes the
 * block itself.
 */
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Hud;

namespace Housecat.Game.Unused.Headset;

/// <summary>One block of a <see cref="TasksPanel"/>.</summary>
public sealed class TaskBlockPanel : UiElement
{
    internal UiGroup _contentCanvasGroup;

    // Seconds.
    internal float contentAppearDuration = 0.2f;
    internal float contentDisappearDuration = 0.2f;

    /// <summary>
    /// TasksPanel tweens this panel's height between 0 and 100 alongside the fade.
    /// </summary>
    public Panel RectTransform => Panel;

    public void Appear() => _contentCanvasGroup.FadeTo(1f, contentAppearDuration).Eased(Ease.InCubic);

    public void Disappear() => _contentCanvasGroup.FadeTo(0f, contentDisappearDuration).Eased(Ease.OutCubic);
}
