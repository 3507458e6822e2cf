using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Lamps that are always lit. They glow, but cast no light.</summary>
public static class Lamps
{
    public static Prop Table(Colour? glaze = null) =>
        Prop.Named("Table lamp")
            .Looks(
                new Model()
                    .Add(
                        Lathe([
                            (0, 0),
                            (0.07f, 0),
                            (0.065f, 0.02f),
                            (0.09f, 0.08f),
                            (0.08f, 0.14f),
                            (0.03f, 0.2f),
                            (0, 0.21f),
                        ]),
                        glaze ?? Palette.Teal
                    )
                    .Add(Cylinder(0.012f, 0.08f).At(y: 0.2f), Palette.Brass)
                    .Add(Shade(0.15f, 0.17f, Palette.Coral), new Vector3(0, 0.25f, 0))
                    .Solid(Block(0.14f, 0.25f, 0.14f))
                    .Solid(Block(0.2f, 0.17f, 0.2f).At(y: 0.25f))
            )
            .Body(mass: 1.5f, InteractionObject.Vase, SurfaceMaterial.Glass)
            .Grabbable();

    public static Prop Floor() =>
        Prop.Named("Floor lamp")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0.17f, 0),
                                (0.17f, 0.025f),
                                (0.06f, 0.06f),
                                (0.02f, 0.13f),
                                (0.034f, 0.2f),
                                (0.016f, 0.28f),
                                (0.016f, 0.75f),
                                (0.03f, 0.8f),
                                (0.014f, 0.86f),
                                (0.014f, 1.4f),
                            ],
                            sides: 14
                        ),
                        Palette.Walnut
                    )
                    .Add(Shade(0.27f, 0.32f, Palette.DustyRose), new Vector3(0, 1.32f, 0))
                    .Solid(Block(0.06f, 1.32f, 0.06f))
                    .Solid(Block(0.36f, 0.32f, 0.36f).At(y: 1.32f))
            )
            .Fixed();

    /// <summary>Hangs down from its origin.</summary>
    public static Prop Pendant(float drop = 0.55f) =>
        Prop.Named("Ceiling lamp")
            .Looks(
                new Model()
                    .Add(Dome(0.07f).Scaled(1, -0.5f, 1), Palette.Brass)
                    .Add(Cylinder(0.007f, drop - 0.1f).At(y: 0.1f - drop), Palette.Brass)
                    .Add(Shade(0.25f, 0.22f, Palette.Coral), new Vector3(0, -drop, 0))
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>Stands on its fringe, with the bulb showing from below.</summary>
    private static Model Shade(float radius, float height, Colour fringe)
    {
        const int Pleats = 14;
        var cloth = Lathe([(radius, 0), (radius * 0.72f, height * 0.5f), (radius * 0.56f, height)], Pleats).TwoSided();
        return new Model()
            .Add(
                cloth,
                Colour.White.Glowing(),
                at => Colour.Lerp(Palette.Cream, Palette.Butter.Darker(0.04f), at.Y / height)
            )
            .Add(Sphere(radius * 0.2f, sides: 8).At(y: height * 0.45f), Colour.White.Glowing())
            .Add(Torus(radius, radius * 0.04f, Pleats), fringe)
            .Add(Torus(radius * 0.56f, radius * 0.03f, Pleats).At(y: height), fringe)
            .Add(Cone(radius * 0.05f, radius * 0.16f, sides: 4).At(0, -radius * 0.16f, radius).Around(Pleats), fringe);
    }
}
