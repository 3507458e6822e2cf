using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What belongs in a bin.</summary>
public static class Rubbish
{
    public static Prop BinBag(Colour? plastic = null) =>
        Prop.Named("Bin bag")
            .Looks(
                new Model()
                    .Add(
                        Blob(0.42f, 0.4f, 0.38f, squareness: 0.3f, sides: 16).Lumpy(0.12f).At(y: 0.19f),
                        plastic ?? Palette.Charcoal
                    )
                    .Add(Cone(0.02f, 0.1f, 0.07f, sides: 10).At(y: 0.37f), plastic ?? Palette.Charcoal)
                    .Add(Cylinder(0.035f, 0.02f, sides: 10).At(y: 0.385f), Palette.Lemon)
                    .Glossy()
            )
            .Body(mass: 2, material: SurfaceMaterial.Fabric);

    /// <summary>Something for the bin: a ball of paper, a fish bone or a crushed can, by turns.</summary>
    public static Prop Litter(int number = 0)
    {
        var (name, look) = (number % 3) switch
        {
            0 => (
                "Paper ball",
                new Model().Add(Blob(0.11f, 0.09f, 0.11f, sides: 7).Lumpy(0.3f, number).Standing(), Palette.Cardboard)
            ),
            1 => (
                "Fish bone",
                new Model()
                    .Add(Rod(new(-0.07f, 0.02f, 0), new(0.09f, 0.02f, 0), 0.007f), Palette.Linen)
                    .Add(
                        Rod(new(0, 0.02f, -0.04f), new(0, 0.02f, 0.04f), 0.005f, sides: 5).Row(4, x: 0.028f).At(0.01f),
                        Palette.Linen
                    )
                    .Add(Blob(0.08f, 0.04f, 0.075f).At(-0.085f, 0.02f), Palette.Slate)
                    .Add(Slab([(0.08f, 0), (0.13f, -0.04f), (0.13f, 0.04f)], 0.014f).At(y: 0.013f), Palette.Slate)
                    .Solid(Block(0.24f, 0.04f, 0.08f))
            ),
            _ => (
                "Crushed can",
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.042f, 0),
                                (0.03f, 0.025f),
                                (0.046f, 0.045f),
                                (0.032f, 0.065f),
                                (0.042f, 0.085f),
                                (0, 0.085f),
                            ],
                            sides: 7
                        ),
                        Palette.Leaf
                    )
                    .Add(Cylinder(0.04f, 0.006f, sides: 7).At(y: 0.085f), Palette.Silver)
            ),
        };
        var litter = Prop.Named(name).Looks(look).Body(mass: 0.5f, material: SurfaceMaterial.Fabric).Grabbable();
        litter.Rigidbody.AngularDrag = 4;
        return litter.Tagged<TrashTag>();
    }
}
