using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;

namespace Housecat.Content.Props;

/// <summary>Cushions in a cat's baskets, to drop off on.</summary>
internal static class Cushions
{
    /// <summary>Held until its ring is full.</summary>
    /// <param name="wakesIn">The scene that is loaded then, afresh if it is the same.</param>
    public static Prop SleepCushion(this Prop basket, SceneType wakesIn)
    {
        // Round and flat, so that it keeps out of the basket's rim.
        var look = new Model()
            .Add(Shapes.Blob(0.42f, 0.04f, 0.42f).At(y: 0.015f), Patterns.Gingham(Palette.Cobalt))
            .Solid(Shapes.Block(0.42f, 0.03f, 0.42f));
        var cushion = basket.TouchPad("Cushion", look, new Vector3(0, 0.08f, 0));
        return basket.With(
            new TransitionButton
            {
                _circleImage = cushion.AddHoldDial(Glyphs.Sleep),
                _touchPanel = cushion.Get<TouchPanel>(),
                _transitToScene = wakesIn,
                _isBed = true,
            }
        );
    }
}
