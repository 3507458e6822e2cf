using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Old tyres, to climb and to swing on.</summary>
public static class Tyres
{
    private const float Thick = 0.15f;
    private const int Sides = 28;

    /// <summary>From the rim round the outside, with a groove along the tread, and back to the rim.</summary>
    private static readonly (float Radius, float Y)[] Section =
    [
        (0.17f, 0.02f),
        (0.21f, 0.004f),
        (0.25f, 0),
        (0.279f, 0.014f),
        (0.29f, 0.04f),
        (0.29f, 0.069f),
        (0.28f, 0.071f),
        (0.28f, Thick - 0.071f),
        (0.29f, Thick - 0.069f),
        (0.29f, Thick - 0.04f),
        (0.279f, Thick - 0.014f),
        (0.25f, Thick),
        (0.21f, Thick - 0.004f),
        (0.17f, Thick - 0.02f),
    ];

    /// <summary>Under a board, which makes it a step.</summary>
    public static Prop Stack(int tyres = 3)
    {
        const int Lugs = 22;
        var tyre = Lathe(Section, Sides);
        var lug = Block(0.03f, 0.05f, 0.014f).Centred();
        var upper = lug.Turned(z: 28).At(0, Thick - 0.042f, 0.288f).Around(Lugs);
        var lower = lug.Turned(z: -28).At(0, 0.042f, 0.288f).Around(Lugs).Turned(y: 180f / Lugs);
        var (model, top) = (new Model(), tyres * Thick + 0.015f);
        for (var i = 0; i < tyres; i++)
        {
            var (x, y, rubber) = (i % 2 * 0.03f - 0.015f, i * Thick, Palette.Charcoal.Lighter(i % 2 * 0.08f));
            model
                .Add(tyre.At(x, y), Patterns.Plaster(rubber))
                .Add(upper.At(x, y), rubber.Lighter(0.1f))
                .Add(lower.At(x, y), rubber.Lighter(0.1f));
        }
        model
            .Add(Cylinder(0.25f, 0.02f, 0.006f, sides: 20).At(y: top - 0.02f), Patterns.Wood(Palette.Pine))
            .Solid(Block(0.52f, top, 0.52f));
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
