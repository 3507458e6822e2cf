using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Old tyres, to climb and to swing on.</summary>
public static class Tyres
{
    private const float Thick = 0.15f;
    private const int Sides = 24;

    /// <summary>From the rim round the outside, and back to the rim.</summary>
    private static readonly (float Radius, float Y)[] Section =
    [
        (0.17f, 0.02f),
        (0.26f, 0),
        (0.29f, 0.035f),
        (0.29f, Thick - 0.035f),
        (0.26f, Thick),
        (0.17f, Thick - 0.02f),
    ];

    /// <summary>Under a board, which makes it a step.</summary>
    public static Prop Stack(int tyres = 3)
    {
        const int Lugs = 16;
        var tyre = Lathe(Section, Sides);
        var tread = Block(0.066f, 0.09f, 0.024f).At(0, 0.03f, 0.286f);
        var (model, top) = (new Model(), tyres * Thick + 0.015f);
        for (var i = 0; i < tyres; i++)
        {
            var (x, y, rubber) = (i % 2 * 0.03f - 0.015f, i * Thick, Palette.Charcoal.Lighter(i % 2 * 0.08f));
            model.Add(tyre.At(x, y), rubber).Add(tread.Around(Lugs).At(x, y), rubber.Lighter(0.06f));
        }
        model.Add(Cylinder(0.25f, 0.02f, sides: 14).At(y: top - 0.02f), Palette.Pine).Solid(Block(0.52f, top, 0.52f));
        return Prop.Named("Tyres").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(top);
    }

    /// <summary>Hangs from its origin.</summary>
    public static Prop Swing(float drop = 2.1f) =>
        Prop.Named("Tyre swing")
            .Looks(
                new Model()
                    .Add(Cylinder(0.012f, drop - 0.24f, sides: 4).At(y: 0.24f - drop), Palette.Linen)
                    .Solid(Lathe([.. Section, Section[0]], 28).Centred().Facing().At(y: -drop), Palette.Charcoal)
                    .Add(
                        Block(0.045f, 0.012f, 0.05f)
                            .At(0, -0.006f, 0.29f)
                            .Row(2, y: 0.07f)
                            .Around(22)
                            .Facing()
                            .At(y: -drop),
                        Palette.Charcoal.Lighter(0.07f)
                    )
                    .Floating()
            )
            .Fixed();
}
