using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;

namespace Housecat.Engine.UI;

/// <summary>Tweens of interface elements. The element is their target, so they die with it.</summary>
public static class UiTweens
{
    public static Tween TweenAlpha(this UiGroup group, float end, float duration) =>
        group.Runtime.Tweens.To(() => group.Alpha, value => group.Alpha = value, end, duration).For(group);

    public static Tween TweenAlpha(this Graphic graphic, float end, float duration) =>
        graphic.Runtime.Tweens.To(() => graphic.Alpha, value => graphic.Alpha = value, end, duration).For(graphic);

    public static Tween TweenColour(this Graphic graphic, Colour end, float duration) =>
        graphic.Runtime.Tweens.To(() => graphic.Colour, value => graphic.Colour = value, end, duration).For(graphic);

    public static Tween TweenFill(this Image image, float end, float duration) =>
        image.Runtime.Tweens.To(() => image.FillAmount, value => image.FillAmount = value, end, duration).For(image);

    public static Tween TweenAnchoredPosition(this Panel panel, Vector2 end, float duration) =>
        panel
            .Runtime.Tweens.To(() => panel.AnchoredPosition, value => panel.AnchoredPosition = value, end, duration)
            .For(panel);

    public static Tween TweenSizeDelta(this Panel panel, Vector2 end, float duration) =>
        panel.Runtime.Tweens.To(() => panel.SizeDelta, value => panel.SizeDelta = value, end, duration).For(panel);
}
