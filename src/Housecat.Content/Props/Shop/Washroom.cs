using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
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
                    .Solid(Box(0.5f, 0.42f, 0.28f, 0.04f).At(0, 0.4f, 0.25f), Palette.Cream)
                    // A moulded shield with a painted flower.
                    .Add(
                        Moulding(0.34f, 0.22f, [(0.012f, 0), (0.006f, 0.007f), (0, 0)]).At(0, 0.6f, 0.11f),
                        Palette.China
                    )
                    .Add(
                        Disc(0.02f, sides: 14).Scaled(1, 1, 1.5f).At(z: 0.03f).Around(5).Facing().At(0, 0.6f, 0.109f),
                        Palette.Cobalt.Lighter(0.25f)
                    )
                    .Add(Disc(0.016f, sides: 14).Facing().At(0, 0.6f, 0.108f), Palette.Mustard)
                    .Solid(Box(0.53f, 0.04f, 0.3f, 0.016f).At(0, 0.81f, 0.25f), Palette.Tomato)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Stone)
            .WithLedge(0.425f, z: -0.14f)
            .WithLedge(0.85f, z: 0.25f);

    public static Prop PaperRoll()
    {
        const float Tube = 0.022f;
        return Prop.Named("Paper roll")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [(Tube, 0), (0.055f, 0), (0.06f, 0.005f), (0.06f, 0.105f), (0.055f, 0.11f), (Tube, 0.11f)],
                            sides: 28
                        ),
                        Palette.Pink.Lighter(0.5f)
                    )
                    .Add(
                        Lathe([(Tube, 0.1112f), (Tube - 0.0022f, 0.1112f)], sides: 20),
                        Palette.Cardboard.Lighter(0.2f)
                    )
                    .Add(
                        Lathe([(Tube - 0.0022f, 0.1112f), (Tube - 0.0022f, -0.0005f)], sides: 20),
                        at => Palette.Cardboard.Darker(0.15f + 0.5f * Scalar.InverseLerp(0.11f, 0.03f, at.Y))
                    )
                    // The edges of its layers.
                    .Add(
                        new Model()
                            .Add(Torus(0.049f, 0.0009f, sides: 24), Palette.Pink.Lighter(0.22f))
                            .Add(Torus(0.037f, 0.0009f, sides: 20), Palette.Pink.Lighter(0.22f)),
                        Vector3.Up * 0.11f
                    )
                    .Add(Sheet(10, 2, LooseEnd).TwoSided(), Palette.Pink.Lighter(0.6f))
                    // The holes along which it tears.
                    .Add(
                        Sheet(1, 1, (u, v) => LooseEnd(0.62f + u * 0.02f, 0.48f + v * 0.04f)).Row(7, y: 0.0145f),
                        Palette.Pink
                    )
                    .Solid(Cylinder(0.061f, 0.11f, sides: 16))
            )
            .Body(mass: 0.5f, InteractionObject.Pillow, SurfaceMaterial.Fabric)
            .Grabbable();
    }

    /// <summary>It comes away from the roll, and curls back towards it.</summary>
    private static Vector3 LooseEnd(float along, float up)
    {
        const float Roll = 0.0606f;
        var turn = 1.25f - along * 1.45f;
        var away = MathF.Pow(Scalar.Clamp01(along * 1.25f - 0.25f), 1.7f);
        var (sin, cos) = MathF.SinCos(turn);
        var reach = Roll + away * (0.026f + 0.006f * float.SinPi(up * 1.3f)) - MathF.Pow(along, 8) * 0.01f;
        return new(sin * reach, 0.002f + up * (0.106f - away * 0.004f), -cos * reach);
    }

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
