using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;

namespace Housecat.Content.Props;

/// <summary>
/// What fills while a pad is held. It is on the screen, as the foreleg hides the pad, and the cat may look anywhere.
/// </summary>
internal static class HoldDials
{
    /// <summary>It shows for as long as the pad is offered or held.</summary>
    /// <returns>The ring, which is to be filled.</returns>
    public static Image AddHoldDial(this Prop pad, Sprite glyph)
    {
        var dial = Canvas
            .OnScreen($"{pad.SceneObject.Name} dial", CanvasOrder.Controls, pad)
            .AddDisc(Theme.Night, 100)
            .At(Anchor.Bottom, 0, 90);
        dial.AddImage(glyph, Theme.Paper).Sized(54);
        var ring = dial.AddRing(Theme.Accent, 94, 11);

        var words = dial.AddCard(Theme.Night, Image.Round).Sized(104, 36).At(Anchor.Bottom, 0, -42);
        words.AddLine("hold", 19, Theme.Paper, 50).At(Anchor.Left, 14, 1);
        words.AddKey("E", 21).At(Anchor.Right, -14, 1);
        pad.Get<TouchHoldInteractable>()._sign = dial.SceneObject;
        return ring;
    }
}
