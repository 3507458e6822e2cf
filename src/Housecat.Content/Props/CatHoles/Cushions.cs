using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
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
        const float Height = 0.08f;
        const float Skin = 0.004f;

        // Round and flat, so that it keeps out of the basket's rim.
        var look = new Model()
            .Add(Shapes.Blob(0.42f, 0.04f, 0.42f).At(y: 0.015f), Patterns.Gingham(Palette.Cobalt))
            .Solid(Shapes.Block(0.42f, 0.03f, 0.42f));
        var cushion = basket.TouchPad("Cushion", look, Vector3.Up * Height);

        // All of the bed counts, as a cat that stands in it has the cushion under its belly.
        foreach (var part in basket.SceneObject.GetAll<BoxCollider>())
            cushion.With(
                new BoxCollider { Centre = part.Centre - Vector3.Up * Height, Size = part.Size + new Vector3(Skin) }
            );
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
