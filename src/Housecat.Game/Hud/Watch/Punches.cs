using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Watch;

/// <summary>The little jolt of a number or an icon that has just changed.</summary>
internal static class Punches
{
    /// <summary>Seconds.</summary>
    public const float Duration = 0.5f;

    private const float Strength = 0.2f;

    /// <summary>An earlier punch is finished first, or the two would leave the element the wrong size.</summary>
    public static void Punch(this UiElement element, float duration = Duration)
    {
        element.Transform.KillTweens(complete: true);
        element.Transform.PunchScale(new Vector3(Strength), duration);
    }
}
