using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud;

internal static class UiGroups
{
    /// <summary>Opaque and usable, or neither.</summary>
    public static void SetShown(this UiGroup group, bool isShown) =>
        (group.Alpha, group.Interactable, group.BlocksPointer) = (isShown ? 1f : 0f, isShown, isShown);

    /// <summary>Takes over from any fade that is still running.</summary>
    public static Tween FadeTo(this UiGroup group, float alpha, float seconds)
    {
        group.Runtime.Tweens.Kill(group);
        return group.TweenAlpha(alpha, seconds);
    }
}
