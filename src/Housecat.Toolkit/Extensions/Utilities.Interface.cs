using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    /// <summary>Starts from where the panel is at the call, and never passes the target, whatever the ease.</summary>
    public static Tween TweenMoveUI(this Panel transform, Vector2 target, float duration)
    {
        var start = transform.AnchoredPosition;
        return transform
            .Runtime.Tweens.Progress(duration, t => transform.AnchoredPosition = Vector2.LerpClamped(start, target, t))
            .For(transform);
    }

    public static Tween TweenColorLerpUI(this Graphic target, Colour endValue, float duration) =>
        target.TweenColour(endValue, duration);

    public static Tween TweenFadeAlphaUI(this Graphic target, float endValue, float duration) =>
        target.TweenAlpha(endValue, duration);

    public static Tween TweenGroupFade(this UiGroup group, float a, float duration) => group.TweenAlpha(a, duration);

    /// <summary>The world position on a screen canvas that covers the transform, as the main camera sees it.</summary>
    public static Vector3 TransformToCanvasSpace(this Transform transform, Canvas targetCanvas) =>
        (MainCamera?.WorldToScreenPoint(transform.Position) ?? Vector3.Zero).WithZ(targetCanvas.Transform.Position.Z);
}
