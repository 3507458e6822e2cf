using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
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

    /// <summary>Degrees that it leans back, towards the driver's eyes.</summary>
    private const float FasciaLean = 14;

    // On the picture, from its top.
    private const float FasciaEnd = FasciaHeight / FasciaWidth * Sketch.Width;
    private const float PadEnd = FasciaEnd + 12;
    private const float MatEnd = 95;

    /// <summary>The middle of its face.</summary>
    private static readonly Matrix4x4 Fascia = Matrix4x4.TRS(
        new(0, 0.503f, 0.238f),
        Quaternion.Euler(FasciaLean, 0, 0),
        Vector3.One
    );

    private static Model Dashboard()
    {
        var (iron, chrome) = (Palette.Charcoal, Palette.Silver);
        var face = new Model()
            .Add(Box(0.52f, 0.19f, 0.05f, 0.02f).At(0, -0.095f, 0.0265f), iron)
            .Add(Card(FasciaWidth, FasciaHeight).Mapped(uv => OnPage(uv, 0, FasciaEnd)), Instruments)
            .Add(Torus(DialRadius, 0.0042f, sides: 20).Facing().At(DialAt, DialHeight).Paired(), chrome)
            // The key, with a fish on its ring.
            .Add(Cylinder(0.013f, 0.007f, 0.002f, sides: 14).Facing().At(0, 0.026f), chrome)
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

    private static Vector2 OnPage(Vector2 uv, float top, float bottom) =>
        new(uv.X, 1 - Scalar.Lerp(bottom, top, uv.Y) / Sketch.Width);

    private static Finish Instruments =>
        Materials.GlossyTextured(
            Sketch.Paint(
                nameof(Instruments),
                1024,
                1024,
                page =>
                {
                    DrawFascia(page);
                    DrawPad(page);
                    DrawMat(page);
                }
            )
        );

    private static void DrawFascia(Sketch page)
    {
        const float ToUnits = Sketch.Width / FasciaWidth;
        const float Middle = FasciaEnd / 2;
        var (iron, plate, ink) = (Palette.Charcoal, Palette.Cream.Darker(0.06f), Palette.Ink);
        var row = Middle - DialHeight * ToUnits;
        page.Box(0, 0, 100, FasciaEnd, iron)
            .Box(1.2f, 1.2f, 97.6f, FasciaEnd - 2.4f, ink, round: 5)
            .Box(1.7f, 1.9f, 96.6f, FasciaEnd - 3.6f, plate.Lighter(0.5f), round: 4.6f)
            .Box(1.9f, 2.2f, 96.2f, FasciaEnd - 4.1f, plate, round: 4.4f);

        // Brushed, and rubbed where paws go.
        for (var y = 3f; y < FasciaEnd - 2.5f; y += 0.45f)
        {
            var from = page.Random.Range(4f, 60f);
            page.Line(from, y, from + page.Random.Range(8f, 36f), y, Palette.Oak.WithAlpha(0.1f), 0.16f);
        }
        foreach (var x in (float[])[5, 95])
        foreach (var y in (float[])[5.4f, FasciaEnd - 5.4f])
            page.Circle(x + 0.12f, y + 0.22f, 1.35f, ink.WithAlpha(0.4f))
                .Circle(x, y, 1.25f, Palette.Steel)
                .Circle(x - 0.2f, y - 0.25f, 0.8f, Palette.Silver)
                .At(x, y, slot => slot.Box(-0.95f, -0.2f, 1.9f, 0.4f, ink, round: 0.1f), turn: x * 3 + y * 17);

        DrawDial(50 - DialAt * ToUnits, isFuel: false);
        DrawDial(50 + DialAt * ToUnits, isFuel: true);

        // Round the key.
        var key = Middle - 0.026f * ToUnits;
        page.Circle(50, key, 3.7f, ink.WithAlpha(0.22f)).Circle(50, key, 3.5f, Palette.Steel.Darker(0.1f));
        page.Text("NAP", 45.2f, key - 4.1f, 1.5f, ink).Text("PURR", 54.8f, key - 4.1f, 1.5f, ink);

        // Lamps: oil, battery, ducks.
        foreach (var (i, lamp) in ((Colour[])[Palette.Tomato, Palette.Mustard, Palette.Leaf]).Index())
        {
            var (x, y) = (45.4f + i * 4.6f, FasciaEnd - 5.2f);
            page.Circle(x, y + 0.15f, 1.6f, ink)
                .Circle(x, y, 1.35f, i == 2 ? lamp.Lighter(0.3f) : lamp.Darker(0.45f))
                .Oval(x - 0.35f, y - 0.45f, 0.5f, 0.3f, Colour.White.WithAlpha(0.6f));
        }

        // The makers' badge under one dial, the blades' height under the other.
        page.Box(21.6f, FasciaEnd - 7.2f, 19.6f, 4, Palette.Tomato.Darker(0.2f), round: 1.2f)
            .Box(21.9f, FasciaEnd - 6.9f, 19, 3.3f, Palette.Tomato, round: 1)
            .Text("GRASSHOPPER", 31.4f, FasciaEnd - 5.25f, 2.5f, Palette.Cream, maxWidth: 17);
        page.Box(59.4f, FasciaEnd - 5.6f, 18.6f, 1.1f, ink, round: 0.5f);
        for (var i = 0; i < 5; i++)
            page.Path(
                FormattableString.Invariant(
                    $"M{61 + i * 3.8f} {FasciaEnd - 6.1f} q-0.2 {-0.5f - i * 0.32f} -0.8 {-0.9f - i * 0.42f} M{61.2f + i * 3.8f} {FasciaEnd - 6.1f} q0.1 {-0.6f - i * 0.3f} 0.7 {-0.8f - i * 0.4f}"
                ),
                Palette.Leaf,
                0.42f
            );
        page.Box(63.4f, FasciaEnd - 6.6f, 2, 3, Palette.Tomato, round: 0.6f)
            .Box(63.8f, FasciaEnd - 6.4f, 0.5f, 2.5f, Palette.Coral, round: 0.2f);

        // At the outer ends, which paws hide half the time: how it is driven, and what is done to ducks.
        page.Box(6.5f, 9.5f, 14, 14.5f, Palette.Mustard, round: 1.4f)
            .Box(7.1f, 10.1f, 12.8f, 13.3f, Palette.Lemon, round: 1)
            .Text("MIND\nTHE\nDUCKS", 13.5f, 16.8f, 3.4f, ink, maxWidth: 10.5f);
        page.At(
            87,
            16.8f,
            arrows =>
                arrows
                    .Circle(0, 0, 6.6f, ink.WithAlpha(0.14f))
                    .Around(0, 0, 4, arrow => arrow.Path("M0 -6 L1.7 -3.4 H-1.7 Z", ink))
                    .Circle(0, 0, 1.7f, Palette.Cobalt)
        );

        // Scratches, a muddy toe or two, and what the blades throw up.
        page.Path("M70 3.4 l5 3.2 M72 3 l5.4 3.6 M74.4 3 l5 3.4", ink.WithAlpha(0.28f), 0.26f);
        for (var i = 0; i < 34; i++)
        {
            var x = page.Random.Range(3f, 97f);
            var y = FasciaEnd - 2.2f - page.Random.Value * page.Random.Value * 8;
            page.At(
                x,
                y,
                blade => blade.Path("M-0.9 0 Q0 -0.5 0.9 0.1", Palette.Leaf.Lighter(0.2f).WithAlpha(0.85f), 0.26f),
                page.Random.Range(0f, 180f)
            );
        }

        void DrawDial(float x, bool isFuel)
        {
            const float Radius = DialRadius * ToUnits;
            const int Marks = 25;
            var (dark, light) = (Palette.Ink.Darker(0.25f), Palette.Cream);
            page.Circle(x, row + 0.5f, Radius + 1.2f, ink.WithAlpha(0.3f)).Circle(x, row, Radius, dark);
            page.Circle(x, row, Radius * 0.62f, Palette.Ink.Lighter(0.04f));
            for (var mark = 0; mark < Marks; mark++)
            {
                var share = mark / (Marks - 1f);
                var isLong = mark % 4 == 0;
                var colour =
                    isFuel && share < 0.2f || !isFuel && share > 0.78f ? Palette.Coral
                    : isLong ? light
                    : light.Darker(0.25f);
                page.At(
                    x,
                    row,
                    dial =>
                        dial.Box(
                            isLong ? -0.28f : -0.14f,
                            -Radius * 0.93f,
                            isLong ? 0.56f : 0.28f,
                            Radius * (isLong ? 0.2f : 0.12f),
                            colour,
                            round: 0.1f
                        ),
                    Gauges.Sweep * (share - 0.5f)
                );
            }
            if (isFuel)
                page.Text("E", x - 4.1f, row + 5.3f, 2.7f, Palette.Coral)
                    .Text("F", x + 4.1f, row + 5.3f, 2.7f, light)
                    .At(
                        x,
                        row + 4.6f,
                        pump =>
                            pump.Box(-1, -1.3f, 1.6f, 2.6f, light, round: 0.3f)
                                .Box(-0.7f, -1, 1, 0.8f, dark)
                                .Path("M0.7 -0.9 L1.3 -0.3 V0.8 Q1.1 1.2 0.8 0.8 V0.2", light, 0.25f)
                    );
            else
            {
                // From a tortoise to a hare.
                page.At(
                    x - 4.3f,
                    row + 5.1f,
                    tortoise =>
                        tortoise
                            .Path("M-1.5 0.7 Q-1.3 -1.3 0.1 -1.3 Q1.4 -1.3 1.5 0.7 Z", Palette.SpringGreen)
                            .Circle(2, 0, 0.6f, Palette.SpringGreen)
                            .Box(-1.2f, 0.6f, 0.7f, 0.7f, Palette.SpringGreen)
                            .Box(0.6f, 0.6f, 0.7f, 0.7f, Palette.SpringGreen)
                );
                page.At(
                    x + 4.2f,
                    row + 5.1f,
                    hare =>
                        hare.Oval(0, 0.3f, 1.5f, 0.85f, Palette.Coral)
                            .Circle(1.5f, -0.5f, 0.65f, Palette.Coral)
                            .Path(
                                "M1.4 -0.8 L0.2 -2.1 M1.7 -0.9 L1 -2.4 M-1 0.8 L-1.9 1.4 M0.9 0.9 L1.7 1.4",
                                Palette.Coral,
                                0.45f
                            )
                );
            }
            // Under glass.
            page.Path(
                FormattableString.Invariant(
                    $"M{x - 7} {row - 3.4f} A8 8 0 0 1 {x + 3.4f} {row - 7.2f} Q{x - 2} {row - 5.4f} {x - 7} {row - 3.4f} Z"
                ),
                Colour.White.WithAlpha(0.16f)
            );
        }
    }

    /// <summary>Its seam runs along the middle, where the driver sees it.</summary>
    private static void DrawPad(Sketch page)
    {
        var vinyl = Palette.Charcoal.Lighter(0.06f);
        page.Box(0, FasciaEnd, 100, PadEnd - FasciaEnd, vinyl);
        for (var i = 0; i < 420; i++)
            page.Oval(
                page.Random.Value * 100,
                page.Random.Range(FasciaEnd, PadEnd),
                0.5f,
                0.16f,
                Palette.Ink.WithAlpha(0.18f)
            );
        foreach (var y in (float[])[0.14f, 0.36f, 0.64f, 0.86f])
        {
            var seam = Scalar.Lerp(FasciaEnd, PadEnd, y);
            page.Box(0, seam - 0.15f, 100, 0.3f, Palette.Ink);
            for (var x = 0.4f; x < 100; x += 1.7f)
                page.Box(x, seam + 0.35f, 1.05f, 0.24f, Palette.Mustard, round: 0.12f);
        }
    }

    private static void DrawMat(Sketch page)
    {
        var rubber = Palette.Ink.Lighter(0.1f);
        page.Box(0, PadEnd, 100, 100 - PadEnd, rubber.Darker(0.2f));
        for (var y = PadEnd + 2.5f; y < MatEnd - 2; y += 3)
            page.Box(2.5f, y, 95, 2, rubber.Darker(0.4f), round: 0.9f)
                .Box(2.5f, y, 95, 1.5f, rubber, round: 0.7f)
                .Box(3, y + 0.2f, 94, 0.4f, rubber.Lighter(0.16f), round: 0.2f);
        page.Box(31, PadEnd + 12, 38, 14, rubber.Darker(0.4f), round: 3)
            .Box(31.5f, PadEnd + 12.2f, 37, 13, rubber, round: 2.6f)
            .Paw(50, PadEnd + 18.9f, 9.5f, rubber.Lighter(0.2f));

        // Dried mud, and grass that has come up with the paws.
        foreach (var (x, y, turn) in ((float, float, float)[])[(22, 12, 12), (30, 30, -8), (72, 29, 6), (80, 10, -14)])
            page.At(x, PadEnd + y, print => print.Paw(0, 0, 8, Palette.Cardboard.Darker(0.3f).WithAlpha(0.55f)), turn);
        for (var i = 0; i < 90; i++)
            page.At(
                page.Random.Value * 100,
                page.Random.Range(PadEnd, MatEnd),
                blade => blade.Path("M-1.2 0 Q0 -0.7 1.2 0.1", Palette.Leaf.Lighter(0.25f), 0.3f),
                page.Random.Range(0f, 180f)
            );
    }
}
