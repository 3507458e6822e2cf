/*
 * Models the dashboard: a leaning face with two chrome dial rings and a key, a padded brow above
 * it, and a mat for the paws. Dashboard builds the face about its own middle and then sets it in
 * place with Fascia, while the brow and the mat are placed directly. All three wear strips of one
 * picture, Instruments, and OnPage picks the strip. The painting code reads the same dial and key
 * measures, which keeps rings and key over their painted places.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// What the driver looks at.
public static partial class Mowers
{
    // Metres.
    private const float FasciaWidth = 0.49f;
    private const float FasciaHeight = 0.165f;
    private const float DialRadius = 0.045f;
    private const float DialAt = 0.074f;
    private const float DialHeight = 0.018f;
    /// <summary>
    /// The brass key spans 0.015 to 0.037, with its middle here. Those numbers and the ring's are
    /// written out by hand, so they must be moved along with this one.
    /// </summary>
    private const float KeyHeight = 0.026f;

    /// <summary>Degrees that it leans back, towards the driver's eyes.</summary>
    private const float FasciaLean = 14;

    /// <summary>The middle of its face.</summary>
    private static readonly Matrix4x4 Fascia = Matrix4x4.TRS(
        new(0, 0.503f, 0.238f),
        Quaternion.Euler(FasciaLean, 0, 0),
        Vector3.One
    );

    private static Model Dashboard()
    {
        var (iron, chrome) = (Palette.Charcoal, Palette.Silver);
        // The driver is on the side of negative z. The box's front lies at 0.0265 - 0.05 / 2 =
        // 0.0015, just behind the card at 0, or the two would flicker.
        var face = new Model()
            .Add(Box(0.52f, 0.19f, 0.05f, 0.02f).At(0, -0.095f, 0.0265f), iron)
            .Add(Card(FasciaWidth, FasciaHeight).Mapped(uv => OnPage(uv, 0, FasciaEnd)), Instruments)
            .Add(Torus(DialRadius, 0.0042f, sides: 20).Facing().At(DialAt, DialHeight).Paired(), chrome)
            // The key, with a fish on its ring.
            .Add(Cylinder(0.013f, 0.007f, 0.002f, sides: 14).Facing().At(0, KeyHeight), chrome)
            .Add(Box(0.005f, 0.022f, 0.02f, 0.002f).At(0, 0.015f, -0.014f), Palette.Brass)
            .Add(Torus(0.007f, 0.0011f, sides: 10).Turned(z: 90).At(0, 0.011f, -0.02f), chrome)
            .Add(
                Extrusion(
                        [
                            (-0.009f, 0.012f),
                            (-0.002f, 0.003f),
                            (-0.011f, -0.006f),
                            (-0.009f, -0.018f),
                            (0, -0.026f),
                            (0.009f, -0.018f),
                            (0.011f, -0.006f),
                            (0.002f, 0.003f),
                            (0.009f, 0.012f),
                        ],
                        0.005f,
                        0.001f
                    )
                    .Turned(z: 9)
                    .At(0.001f, -0.009f, -0.021f),
                Palette.Cobalt
            );
        // The brow swaps its texture coordinates, so that the painted seams run along the tube.
        // The mat's picture lies half a millimetre above its box, whose top is at 0.396 + 0.012 =
        // 0.408.
        return new Model()
            .Add(face, Fascia)
            // A padded brow keeps the sun off the dials.
            .Add(
                Tube(
                        [
                            (-0.255f, 0.588f, 0.262f),
                            (-0.13f, 0.603f, 0.25f),
                            (0.13f, 0.603f, 0.25f),
                            (0.255f, 0.588f, 0.262f),
                        ],
                        0.023f,
                        steps: 3,
                        sides: 8
                    )
                    .Mapped(uv => OnPage(new(uv.Y, uv.X), FasciaEnd, PadEnd)),
                Instruments
            )
            // The mat that the driver's hind paws stand on.
            .Add(Box(0.5f, 0.012f, 0.24f, 0.005f).At(0, 0.396f, 0.02f), iron.Darker(0.2f))
            .Add(Patch(0.48f, 0.22f).Mapped(uv => OnPage(uv, PadEnd, MatEnd)).At(0, 0.4085f, 0.02f), Instruments);
    }
}
