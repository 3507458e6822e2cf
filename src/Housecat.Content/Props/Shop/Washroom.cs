/*
 * Builds three washroom props: a lavatory, a roll of paper and a mop in its bucket. The lavatory
 * is one chain of shapes with two ledges, at 0.425 and 0.85, that match the tops of its solid
 * parts. The paper roll takes both its loose sheet and its tear line from LooseEnd, so the two
 * bend together. The mop and bucket are put together from Strings, Suds and the tint Wet, which
 * all measure from WaterLine. Nothing is kept between calls.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The fittings of a toilet and its cleaning things.</summary>
public static class Washroom
{
    /// <summary>Metres up in the bucket.</summary>
    private const float WaterLine = 0.21f;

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
        // Radius of the hole. The paper starts at it and the cardboard lines it, 2.2 mm thick. The
        // card's rim stands 1.2 mm above the paper's end at 0.11, so the two never share a plane.
        const float Tube = 0.022f;
        // The inside of the tube darkens with depth, from 0.15 at the rim through 0.4 at a height
        // of 0.07 to 0.65 at 0.03. The tear line is one tiny patch of the LooseEnd surface
        // repeated seven times up the sheet. The collision cylinder is filled in and just wider
        // than the roll, and leaves out the loose end, which reaches beyond it.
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
        // Both arguments run from 0 to 1: along from the roll to the free edge, up from bottom to
        // top. The radius is 0.6 mm more than the roll's 0.06, so the part that still lies on the
        // paper is drawn over it and not inside it.
        const float Roll = 0.0606f;
        // Radians from the front, which is -Z. The sheet leaves the roll at 1.25, on its right
        // side, and its free edge ends at -0.2, just past the front.
        var turn = 1.25f - along * 1.45f;
        // Zero for the first fifth, which therefore clings to the roll, then rising ever faster:
        // about 0.31 at 0.6 and 1 at the free edge.
        var away = MathF.Pow(Scalar.Clamp01(along * 1.25f - 0.25f), 1.7f);
        var (sin, cos) = MathF.SinCos(turn);
        // The sine makes the lower half bulge out and pulls the top edge in, so the sheet looks
        // limp. The eighth power is under 1 mm until 0.7 of the way and 10 mm at the end, which
        // bends only the last part back. The bottom corner of the free edge ends 0.0766 from the
        // axis.
        var reach = Roll + away * (0.026f + 0.006f * float.SinPi(up * 1.3f)) - MathF.Pow(along, 8) * 0.01f;
        // The height runs from 0.002 to 0.108, within the roll's 0.11, and the free edge is 4 mm
        // shorter at the top.
        return new(sin * reach, 0.002f + up * (0.106f - away * 0.004f), -cos * reach);
    }

    /// <summary>
    /// The origin is under the bucket, and the handle leans back from the clamp to a height of 1.4.
    /// The only Solid shape is a cube of 0.28 around the bucket. The mustard band follows the slope
    /// of the wall a millimetre or so outside it, so a change to the bucket's profile has to be
    /// repeated there.
    /// </summary>
    public static Prop MopAndBucket() =>
        Prop.Named("Mop and bucket")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(0.126f, 0), (0.132f, 0.006f), (0.165f, 0.262f), (0.172f, 0.268f)], 0.006f, sides: 36),
                        Palette.SafetyYellow
                    )
                    .Add(Torus(0.171f, 0.008f, sides: 36).At(y: 0.27f), Palette.Mustard)
                    .Add(Lathe([(0.1395f, 0.055f), (0.1435f, 0.085f)], sides: 36), Palette.Mustard)
                    .Add(Suds())
                    .Add(Strings(22), Palette.Linen.Lighter(0.2f), Wet)
                    .Add(Lathe([(0.1f, WaterLine), (0.088f, 0.28f), (0.03f, 0.325f)], sides: 12), Palette.Linen, Wet)
                    .Add(Lathe([(0.046f, 0.325f), (0.04f, 0.352f), (0.02f, 0.372f)], sides: 16), Palette.Tomato)
                    .Add(Rod(new(0, 0.34f, 0), new(0.04f, 1.4f, 0.16f), 0.014f, sides: 12), Palette.Cobalt)
                    .Solid(Block(0.28f, 0.28f, 0.28f))
            )
            .Fixed();

    /// <summary>A mop's, which hang from its clamp into the water.</summary>
    private static Shape Strings(int count) =>
        Tube(
                [
                    (0.012f, 0.335f, 0),
                    (0.062f, 0.329f, 0.004f),
                    (0.106f, 0.275f, -0.003f),
                    (0.112f, WaterLine - 0.015f, 0.004f),
                ],
                0.009f,
                0.013f,
                steps: 2,
                sides: 5
            )
            .Around(count);

    /// <summary>
    /// Tints the mop by height: pale slate at the water, half way to white at 0.265 and white at
    /// 0.32, so it looks soaked below and dry near the clamp.
    /// </summary>
    private static Colour Wet(Vector3 at) =>
        Colour.Lerp(Palette.Slate.Lighter(0.5f), Colour.White, Scalar.InverseLerp(WaterLine, 0.32f, at.Y));

    /// <summary>The water in the bucket, deep in its middle, with foam that has drifted to the edge.</summary>
    private static Model Suds()
    {
        var water = Palette.Teal.Lighter(0.12f);
        // The profile rises 4 mm near the wall, as water does. Its edge of 0.1575 is just within
        // the bucket's profile, which is about 0.158 at this height. The bucket narrows downwards,
        // so a WaterLine of 0.20 would already push the edge out through the wall unless the
        // radius shrinks too. The tint is darkest in the middle, at 0.3, and fades to none at
        // 0.15.
        var foam = new Model().Add(
            Lathe([(0.1575f, 0), (0.15f, 0.004f), (0.1f, 0.0005f), (0, 0)], sides: 32).At(y: WaterLine),
            water.Glossy(),
            at => Colour.White.Darker(0.3f - 2 * at.XZ.Length())
        );
        for (var i = 0; i < 15; i++)
        {
            // Multiplication and remainder go from left to right, so this is (i * 7 % 5) * 0.0025.
            // The steps run 0, 2, 4, 1, 3 and give sizes between 0.008 and 0.018 in a mixed order
            // that is the same in every build.
            var size = 0.008f + i * 7 % 5 * 0.0025f;
            // The golden angle spreads the bubbles round the rim without visible spokes. Taking
            // off the size keeps the outer side of each within 0.152, clear of the wall; the last
            // term then moves some inwards by up to 0.018. Bubble 2, for one, has size 0.018 and
            // sits at 0.122.
            var place =
                Quaternion.Euler(0, i * Scalar.GoldenAngle, 0) * Vector3.Forward * (0.152f - size - i * 3 % 4 * 0.006f);
            foam.Add(Dome(size, sides: 8).At(place.WithY(WaterLine)), Palette.China);
        }
        return foam;
    }
}
