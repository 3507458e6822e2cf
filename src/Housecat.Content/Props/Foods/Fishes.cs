using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Fish that are past swimming.</summary>
public static class Fishes
{
    /// <summary>Lies on its side, nose to the left.</summary>
    public static Prop Sardine(Colour? scales = null)
    {
        var back = scales ?? Palette.SkyBlue;
        var model = new Model()
            .Add(
                Blob(0.2f, 0.04f, 0.085f).At(y: 0.02f),
                Colour.White.Cookable(),
                at => Colour.Lerp(Palette.China, back, 0.55f + at.Z * 16f)
            )
            .Add(
                Slab([(0.075f, 0), (0.145f, 0.045f), (0.125f, 0), (0.145f, -0.045f)], 0.012f, bevel: 0.003f)
                    .At(y: 0.014f),
                back.Darker().Cookable()
            )
            .Add(
                Slab([(-0.03f, 0.035f), (0.015f, 0.066f), (0.045f, 0.03f)], 0.008f).At(y: 0.016f),
                back.Darker().Cookable()
            )
            .Add(Sphere(0.011f).At(-0.062f, 0.032f, 0.004f), Palette.China.Cookable())
            .Add(Sphere(0.006f).At(-0.063f, 0.039f, 0.003f), Palette.Ink.Cookable());
        return Prop.Named("Sardine")
            .Looks(model)
            .Body(mass: 0.5f, InteractionObject.Fish, SurfaceMaterial.Fabric)
            .EdibleIf(back)
            .Cooks(FoodType.Fish);
    }
}
