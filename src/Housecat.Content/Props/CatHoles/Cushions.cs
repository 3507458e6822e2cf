using Housecat.Content.Hud;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;

namespace Housecat.Content.Props;

/// <summary>Cushions in a cat's baskets, to drop off on.</summary>
internal static class Cushions
{
    /// <summary>
    /// Held until its ring is full, by a cat in the basket or beside it. The ring is on the screen, since that cat may look
    /// anywhere.
    /// </summary>
    /// <param name="wakesIn">The scene that is loaded then, afresh if it is the same.</param>
    public static Prop SleepCushion(this Prop basket, Model look, Vector3 at, SceneType wakesIn)
    {
        var cushion = basket.TouchPad("Cushion", look, at);
        var dial = Canvas
            .OnScreen("Dropping off", CanvasOrder.Controls, basket)
            .AddDisc(Theme.Night, 100)
            .At(Anchor.Bottom, 0, 90);
        dial.AddImage(Glyphs.Sleep).Sized(54);
        var ring = dial.AddRing(Theme.Accent, 94, 11);

        var words = dial.AddCard(Theme.Night, Image.Round).Sized(104, 36).At(Anchor.Bottom, 0, -42);
        words.AddLine("hold", 19, Theme.Paper, 50).At(Anchor.Left, 14, 1);
        words.AddKey("E", 21).At(Anchor.Right, -14, 1);

        var hold = cushion.Get<TouchHoldInteractable>();
        (hold.isMeantFromOnTop, hold._sign) = (true, dial.SceneObject);
        return basket.With(
            new TransitionButton
            {
                _circleImage = ring,
                _touchPanel = cushion.Get<TouchPanel>(),
                _transitToScene = wakesIn,
            }
        );
    }
}
