using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The fittings of a toilet and its cleaning things.</summary>
public static class Washroom
{
    /// <summary>Its ledges are its lid and its cistern, each a jump above the last.</summary>
    public static Prop Toilet() =>
        Prop.Named("Lavatory")
            .Looks(
                new Model()
                    .Add(
                        Lathe([
                                (0, 0),
                                (0.15f, 0),
                                (0.12f, 0.08f),
                                (0.13f, 0.2f),
                                (0.2f, 0.32f),
                                (0.21f, 0.39f),
                                (0, 0.39f),
                            ])
                            .Scaled(1, 1, 1.25f)
                            .At(z: -0.14f),
                        Palette.China
                    )
                    .Add(Cylinder(0.22f, 0.035f, 0.014f).Scaled(1, 1, 1.25f).At(0, 0.39f, -0.14f), Palette.Tomato)
                    .Solid(Block(0.4f, 0.425f, 0.52f).At(z: -0.14f))
                    .Add(Box(0.22f, 0.42f, 0.24f, 0.04f).At(z: 0.2f), Palette.China)
                    .Solid(Box(0.5f, 0.42f, 0.28f, 0.04f).At(0, 0.4f, 0.25f), Palette.China)
                    .Solid(Box(0.53f, 0.04f, 0.3f, 0.016f).At(0, 0.81f, 0.25f), Palette.WhiteTile)
                    .Add(Fittings.Handle(0.08f).At(-0.16f, 0.73f, 0.11f), Palette.Steel)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Stone)
            .WithLedge(0.425f, z: -0.14f)
            .WithLedge(0.85f, z: 0.25f);

    public static Prop PaperRoll() =>
        Prop.Named("Paper roll")
            .Looks(
                new Model()
                    .Add(Cylinder(0.06f, 0.11f, 0.006f, sides: 24), Palette.Pink.Lighter(0.5f))
                    .Add(Cylinder(0.022f, 0.111f, sides: 12), Palette.Walnut)
                    .Add(Torus(0.045f, 0.0012f, sides: 20).Row(2, y: 0.11f).At(y: 0.055f), Palette.Pink.Lighter(0.2f))
                    // The loose end, with the holes along which it tears.
                    .Add(Box(0.05f, 0.106f, 0.0016f).At(0.016f, 0.002f, -0.0612f), Palette.Pink.Lighter(0.6f))
                    .Add(Card(0.0016f, 0.006f).Row(9, y: 0.0115f).At(-0.002f, 0.055f, -0.0622f), Palette.Pink)
            )
            .Body(mass: 0.5f, InteractionObject.Pillow, SurfaceMaterial.Fabric)
            .Grabbable();

    public static Prop MopAndBucket() =>
        Prop.Named("Mop and bucket")
            .Looks(
                new Model()
                    .Add(Vessel([(0.13f, 0), (0.17f, 0.28f)], 0.01f), Palette.SafetyYellow)
                    .Add(Torus(0.17f, 0.01f).At(y: 0.28f), Palette.Mustard)
                    .Add(Disc(0.155f).At(y: 0.22f), Palette.SkyBlue)
                    .Add(Blob(0.17f, 0.12f, 0.17f).Lumpy(0.25f).At(y: 0.25f), Palette.Linen)
                    .Add(Rod(new(0, 0.25f, 0), new(0.04f, 1.4f, 0.16f), 0.014f), Palette.Cobalt)
                    .Solid(Block(0.28f, 0.28f, 0.28f))
            )
            .Fixed();
}
