using Housecat.Engine.UI;

namespace Housecat.Content.Hud;

/// <summary>
/// Where cards lie. There is only one at a time, so all share these places, clear of the watch and its list, the pause
/// button, the badge of whoever hunts the cat, and the keys at the foot of the screen.
/// </summary>
internal static class CardPlaces
{
    public const float TopWidth = 556;
    public const float TopHeight = 64;

    /// <summary>Between the open watch and the badge: for what can be read in passing.</summary>
    public static T AtTop<T>(this T card)
        where T : UiElement => card.At(Anchor.Top, 57, -14);

    /// <summary>For what has buttons: beside what the cat is looking at, under the badges.</summary>
    public static T AtSide<T>(this T card)
        where T : UiElement => card.At(Anchor.TopRight, -Theme.Margin, -Theme.Margin - 106);

    /// <summary>For what another cat says.</summary>
    public static T AtFoot<T>(this T card)
        where T : UiElement => card.CentredAt(Anchor.Bottom, 30, 170);
}
