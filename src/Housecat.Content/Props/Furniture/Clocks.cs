using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Clocks to hang up, to knock off a shelf and to climb.</summary>
public static class Clocks
{
    /// <summary>A grandfather clock, flat enough in front to climb.</summary>
    public static Prop Longcase()
    {
        var wood = Patterns.Wood(Palette.Walnut);
        var model = new Model()
            .Add(Box(0.5f, 0.42f, 0.34f), wood)
            .Add(Box(0.4f, 1.05f, 0.28f).At(y: 0.4f), wood)
            .Add(Extrusion(Contours.Arch(0.5f, 0.55f, 0.12f), 0.34f, bevel: 0.012f).At(y: 1.42f), wood)
            .Add(Extrusion(Contours.Ellipse(0.36f, 0.36f, 32), 0.02f).At(0, 1.67f, -0.17f), Pictures.ClockFace)
            .Add(Torus(0.18f, 0.014f, sides: 32).Facing().At(0, 1.67f, -0.178f), Palette.Brass.Glossy())
            .Add(
                Extrusion(Contours.Arch(0.31f, 0.9f, 0.11f), 0.022f, bevel: 0.007f).At(0, 0.475f, -0.138f),
                Patterns.Wood(Palette.Oak)
            )
            .Add(Extrusion(Contours.Arch(0.26f, 0.85f, 0.1f), 0.01f).At(0, 0.5f, -0.1455f), Palette.Navy)
            .Add(Rod(new(0, 1.3f, -0.153f), new(0.03f, 0.72f, -0.153f), 0.006f, sides: 6), Palette.Brass.Glossy())
            .Add(Cylinder(0.07f, 0.014f).Facing().At(0.032f, 0.68f, -0.151f), Palette.Brass.Glossy())
            .Add(Card(0.4f, 0.28f).At(0, 0.21f, -0.171f), Palette.Walnut.Darker(0.4f))
            .Add(Box(0.36f, 0.24f, 0.03f, 0.014f).At(0, 0.09f, -0.17f), Patterns.Wood(Palette.Oak))
            .Solid(Block(0.5f, 1.95f, 0.34f));
        return Prop.Named("Grandfather clock").Looks(model).Fixed().Climbable();
    }

    public static Prop Mantel() =>
        Prop.Named("Mantel clock")
            .Looks(
                new Model()
                    .Solid(Box(0.24f, 0.025f, 0.1f), Palette.Walnut)
                    .Solid(
                        Extrusion(Contours.Arch(0.18f, 0.19f, 0.09f), 0.08f, bevel: 0.008f).At(y: 0.02f),
                        Palette.Oak
                    )
                    .Add(
                        Extrusion(Contours.Ellipse(0.125f, 0.125f, 24), 0.004f).At(0, 0.12f, -0.041f),
                        Pictures.ClockFace
                    )
                    .Add(Torus(0.064f, 0.006f, sides: 24).Facing().At(0, 0.12f, -0.042f), Palette.Brass)
            )
            .Body(mass: 1.2f, InteractionObject.WoodSmall)
            .Grabbable();

    public static Prop Wall() =>
        Prop.Named("Wall clock")
            .Looks(
                new Model()
                    .Add(Extrusion(Contours.Ellipse(0.32f, 0.32f, 32), 0.03f), Pictures.ClockFace)
                    .Add(Torus(0.165f, 0.022f, sides: 32).Facing().At(z: -0.008f), Palette.Tomato)
                    .Floating()
            )
            .Fixed();
}
