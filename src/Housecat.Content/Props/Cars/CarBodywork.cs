using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The roadster's looks, in its own space: nose to +X, driver's side to +Z.</summary>
internal static class CarBodywork
{
    /// <summary>Metres up to the top of the bonnet and the boot.</summary>
    public const float Deck = 0.76f;

    private const float DoorWidth = 1.02f;
    private const float DoorHeight = 0.42f;
    private const float Bevel = 0.02f;

    /// <summary>A cat stands with its nose against the wheel arches.</summary>
    private const int ArchSteps = 26;

    /// <summary>Degrees by which the windscreen leans back.</summary>
    public const float Rake = 20;

    public static readonly Colour Paint = Palette.Teal;

    /// <summary>The same after years on the road.</summary>
    private static Finish Worn => Patterns.Enamel(Paint.Lighter(0.06f));

    public static Model Body()
    {
        var body = new Model()
            .Solid(Box(3, 0.08f, 1.04f).At(y: 0.2f), Palette.Charcoal)
            .Solid(Box(1.3f, 0.1f, 1.36f).At(y: 0.2f), Palette.Charcoal)
            // A tool that slid under the car would be out of a paw's reach. These go below the floor, for when it is
            // jacked up. The tail leaves room for a creeper, and a paw reaches that far.
            .Solid(Block(2.5f, 0.26f, 1.04f).At(x: 0.2f, y: -0.06f))
            .Solid(Block(1.2f, 0.26f, 1.5f).At(y: -0.06f))
            .Solid(Box(1.2f, 0.05f, 0.22f, 0.02f).At(y: 0.2f).Row(2, z: 1.58f), Palette.Slate)
            // In one plane with the lid, it would flicker through.
            .Solid(Box(0.9f, 0.465f, 1.04f, 0.04f).At(-1.08f, 0.28f), Paint)
            .Solid(Box(0.92f, 0.18f, 1.4f, 0.07f).At(-1.08f, Deck - 0.18f), Worn)
            // As on the wings, for a cat that has squeezed in.
            .Add(Card(1.04f, 0.52f).Turned(y: -90).At(-1.5f, 0.48f), Paint)
            // Room for the hind paws of a cat that works the saw from the side.
            .Solid(Block(0.92f, 0.06f, 1.56f).At(-1.08f, Deck - 0.06f))
            .Solid(Box(0.22f, 0.28f, 1.3f, 0.04f).At(0.41f, 0.52f), Palette.Cream)
            .Solid(Box(0.06f, 0.3f, 1.2f).At(0.52f, 0.28f), Palette.Charcoal)
            .Solid(Box(1.05f, 0.46f, 0.08f).At(1.02f, 0.28f).Row(2, z: 0.96f), Paint.Darker(0.4f))
            // Set into the floor, or its rounded lower edge would leave a slit.
            .Solid(Box(0.1f, 0.5f, 1.3f, 0.03f).At(1.52f, 0.24f), Worn)
            .Solid(Block(1.05f, 0.16f, 0.2f).At(1.02f, Deck - 0.18f).Row(2, z: 1.2f))
            // The bumper, lamps and grille stand out this far, and are hollow.
            .Solid(Block(0.12f, 0.5f, 1.3f).At(1.62f, 0.2f))
            .Add(OnBothSides(Wing(1, from: 0.4f, to: 1.58f).At(z: -0.6f)), Worn)
            .Add(OnBothSides(Wing(-1, from: -1.54f, to: -0.63f).At(z: -0.605f)), Worn)
            .Add(OnBothSides(WheelWell(1)), Palette.Ink)
            .Add(OnBothSides(WheelWell(-1)), Palette.Ink)
            .Add(OnBothSides(Lip(1).At(z: -0.702f)), Patterns.Chrome)
            .Add(OnBothSides(Lip(-1).At(z: -0.707f)), Patterns.Chrome)
            .Add(Box(0.012f, 0.02f, 1.24f, 0.005f).At(1.573f, 0.715f), Patterns.Chrome)
            .Add(Box(1.06f, 0.024f, 0.014f, 0.006f).At(0.96f, 0.612f).Row(2, z: 1.404f), Patterns.Chrome)
            .Add(Box(0.82f, 0.024f, 0.014f, 0.006f).At(-1.07f, 0.612f).Row(2, z: 1.414f), Patterns.Chrome)
            .Add(Cylinder(0.055f, 0.012f, 0.004f, sides: 22).Facing().At(-0.78f, 0.685f, -0.705f), Patterns.Chrome)
            .Add(
                Blob(0.07f, 0.13f, 0.13f, sides: 18).Without(Vector3.Right).At(-1.55f, 0.64f).Row(2, z: 1.2f),
                Palette.Tomato
            )
            .Add(
                Torus(0.064f, 0.011f, sides: 20).Without(Vector3.Down).Turned(z: 90).At(-1.548f, 0.64f).Row(2, z: 1.2f),
                Patterns.Chrome
            )
            .Add(Ribs().Row(2, z: 1.58f), Palette.Charcoal)
            .Add(Underbody())
            .Add(EngineBay())
            .Add(Rod(new(-1.3f, 0.17f, 0.35f), new(-1.66f, 0.17f, 0.35f), 0.03f), Palette.Steel)
            .Add(
                Tube(
                        [
                            (0, 0, -0.6f),
                            (0, 0.3f, -0.6f),
                            (0, 0.37f, -0.5f),
                            (0, 0.37f, 0.5f),
                            (0, 0.3f, 0.6f),
                            (0, 0, 0.6f),
                        ],
                        0.02f
                    )
                    .Turned(z: Rake)
                    .At(0.42f, 0.8f),
                Patterns.Chrome
            )
            // The frame keeps a cat's eyes out of it also when the glass is gone.
            .Solid(Block(0.04f, 0.38f, 0.04f).Row(2, z: 1.2f).Turned(z: Rake).At(0.42f, 0.8f))
            .Solid(Block(0.04f, 0.04f, 1.16f).At(y: 0.35f).Turned(z: Rake).At(0.42f, 0.8f))
            .Add(Rod(new(0.3f, 0.56f, 0.36f), new(0.14f, 0.64f, 0.36f), 0.015f), Palette.Charcoal)
            .Add(Torus(0.13f, 0.014f, sides: 26).Turned(z: 65).At(0.14f, 0.64f, 0.36f), Palette.Walnut)
            .Solid(Block(0.28f, 0.03f, 0.28f).Centred().Turned(z: 65).At(0.14f, 0.64f, 0.36f))
            .Add(
                Rod(default, new(0.13f, 0, 0), 0.008f).Around(3).Turned(z: 65).At(0.14f, 0.64f, 0.36f),
                Patterns.Chrome
            )
            .Glossy();
        // With the box in the footwell a cat sees over the dashboard, and what it drops doesn't vanish below that.
        return body.Solid(Box(0.5f, 0.2f, 0.6f, 0.02f).At(0.04f, 0.3f, -0.2f), Palette.Cardboard)
            .Add(Box(0.06f, 0.204f, 0.606f, 0.02f).At(0.04f, 0.3f, -0.2f), Palette.Cardboard.Lighter(0.4f))
            .Solid(Box(0.36f, 0.14f, 1.16f, 0.05f).At(-0.4f, 0.3f), Palette.OxBlood)
            .Solid(Box(0.12f, 0.46f, 0.54f, 0.05f).At(-0.59f, 0.4f).Row(2, z: 0.6f), Palette.OxBlood)
            .Add(
                Box(0.31f, 0.03f, 0.13f, 0.012f).Without(Vector3.Down).Row(8, z: 0.137f).At(-0.395f, 0.416f),
                Palette.OxBlood.Lighter(0.1f)
            )
            .Add(
                Box(0.03f, 0.3f, 0.13f, 0.012f)
                    .Without(Vector3.Left)
                    .Row(3, z: 0.137f)
                    .At(-0.541f, 0.5f)
                    .Row(2, z: 0.6f),
                Palette.OxBlood.Lighter(0.1f)
            )
            .Add(Box(0.98f, 0.39f, 0.014f, 0.006f).At(-0.12f, 0.29f).Row(2, z: 1.212f), Palette.OxBlood.Darker())
            .Add(
                OnBothSides(
                    Box(0.1f, 0.17f, 0.014f, 0.006f).Without(Vector3.Back).Row(8, x: 0.108f).At(-0.12f, 0.35f, -0.598f)
                ),
                Palette.OxBlood
            )
            .Add(Box(0.36f, 0.04f, 0.06f, 0.018f).At(-0.2f, 0.57f).Row(2, z: 1.16f), Palette.Walnut)
            .Add(Cylinder(0.026f, 0.012f, sides: 20).Facing().At(0.2f, 0.59f, -0.594f), Patterns.Chrome)
            .Add(Box(0.014f, 0.09f, 0.06f, 0.006f).Turned(z: 25).Row(3, z: 0.1f).At(0.45f, 0.32f, 0.36f), Palette.Steel)
            .Add(Box(0.42f, 0.012f, 0.44f, 0.005f).At(0.14f, 0.296f, 0.34f), Palette.Slate.Darker(0.35f))
            .Add(Block(0.36f, 0.006f, 0.016f).Row(8, z: 0.05f).At(0.14f, 0.305f, 0.34f), Palette.Slate.Darker());
    }

    /// <summary>
    /// What a cat sees that lies beside the car: the floor pan, with the exhaust and the running gear below it.
    /// </summary>
    private static Model Underbody()
    {
        const float Pan = 0.199f;
        return new Model()
            .Add(Patch(2.96f, 1.02f).Turned(x: 180).At(y: Pan), Sketch.Paint(nameof(Underbody), 1024, 352, DrawPan))
            .Add(Rod(new(0.74f, 0.165f, 0), new(-0.92f, 0.165f, 0), 0.022f, sides: 10), Palette.Steel.Darker(0.3f))
            .Add(Blob(0.2f, 0.16f, 0.2f, 0.3f, sides: 14).At(-1, 0.185f), Palette.Slate)
            .Add(Rod(new(-1, 0.19f, -0.5f), new(-1, 0.19f, 0.5f), 0.03f, sides: 10), Palette.Slate)
            .Add(Box(0.06f, 0.045f, 1, 0.014f).At(1, 0.16f), Palette.Slate)
            .Add(
                Box(0.56f, 0.012f, 0.05f, 0.004f).Row(2, y: 0.014f).At(-1, 0.16f).Row(2, z: 0.8f),
                Palette.Steel.Darker(0.4f)
            )
            .Add(Box(0.4f, 0.08f, 0.3f, 0.03f).At(0.72f, 0.125f), Palette.Copper.Darker(0.35f))
            .Add(Cylinder(0.014f, 0.012f, sides: 6).At(0.6f, 0.116f), Palette.Brass)
            .Add(
                Tube(
                    [(0.7f, 0.18f, 0.24f), (0.4f, 0.155f, 0.3f), (-0.2f, 0.15f, 0.3f), (-0.3f, 0.15f, 0.3f)],
                    0.021f,
                    sides: 10
                ),
                Palette.Copper.Darker(0.3f)
            )
            .Add(Rod(new(-0.3f, 0.15f, 0.3f), new(-0.72f, 0.15f, 0.3f), 0.055f, sides: 16), Palette.Steel.Darker(0.15f))
            .Add(
                Lathe([(0.054f, -0.008f), (0.062f, 0), (0.054f, 0.008f)], sides: 16)
                    .Turned(z: 90)
                    .Row(3, x: 0.16f)
                    .At(-0.51f, 0.15f, 0.3f),
                Palette.Slate
            )
            .Add(
                Tube([(-0.76f, 0.15f, 0.3f), (-0.95f, 0.14f, 0.33f), (-1.3f, 0.17f, 0.35f)], 0.021f, sides: 10),
                Palette.Copper.Darker(0.3f)
            );
    }

    /// <summary>The nose is at the right. Rust begins where water stands, and mud flies off the wheels.</summary>
    private static void DrawPan(Sketch page)
    {
        var coat = Palette.Slate.Lighter(0.25f);
        var (dark, light) = (coat.Darker(0.4f), coat.Lighter(0.13f));
        page.Fill(coat).Scatter(26, 9, patch => patch.Oval(0, 0, 8, 3, dark.WithAlpha(0.14f)));
        foreach (var y in (ReadOnlySpan<float>)[4, 27])
            page.Box(2, y, 96, 3.4f, dark, round: 0.8f).Box(2, y, 96, 2.5f, light, round: 0.8f);
        foreach (var x in (ReadOnlySpan<float>)[14, 31, 48, 65, 83])
            page.Box(x, 7.6f, 3, 19.2f, dark, round: 0.7f).Box(x, 7.6f, 2.2f, 19.2f, light, round: 0.7f);
        foreach (var x in (ReadOnlySpan<float>)[20, 37, 54, 71])
        foreach (var y in (ReadOnlySpan<float>)[9.4f, 20.4f])
            page.Box(x, y, 9, 4.8f, dark.WithAlpha(0.6f), round: 1.6f)
                .Box(x + 0.3f, y + 0.5f, 8.5f, 4.2f, coat, round: 1.5f);
        for (var x = 4f; x < 98; x += 3.1f)
            page.Circle(x, 5.2f, 0.32f, dark).Circle(x, 28.2f, 0.32f, dark);
        page.Scatter(
                34,
                5,
                rust =>
                    rust.Path(
                            "M-2 0.2 Q-1.6 -0.9 -0.3 -0.6 Q0.9 -1.1 1.8 -0.2 Q2.4 0.6 1 0.8 Q-0.8 1.2 -2 0.2 Z",
                            Palette.Terracotta.WithAlpha(0.45f)
                        )
                        .Path(
                            "M-1.1 0.2 Q-0.6 -0.5 0.2 -0.3 Q1.1 -0.4 1.1 0.2 Q0.2 0.7 -1.1 0.2 Z",
                            Palette.Copper.Darker(0.35f)
                        )
            )
            .Scatter(
                12,
                6,
                drip => drip.Path("M-5 0 Q-1 0.5 2 0 T5 0.3", Palette.Terracotta.WithAlpha(0.3f), 0.4f),
                maxTurn: 8
            );
        foreach (var x in (ReadOnlySpan<float>)[16.5f, 83.5f])
        foreach (var y in (ReadOnlySpan<float>)[2, 33])
            page.Oval(x, y, 11, 5.5f, Palette.Soil.Lighter(0.25f).WithAlpha(0.55f))
                .Oval(x - 1, y, 7.5f, 3.6f, Palette.Soil.Lighter(0.35f).WithAlpha(0.7f));
    }

    /// <summary>Rubber on a running board.</summary>
    private static Shape Ribs() => Block(1.1f, 0.006f, 0.016f).Without(Vector3.Down).Row(5, z: 0.036f).At(y: 0.249f);

    /// <summary>The rolled edge of a wheel arch, on the side towards -Z.</summary>
    private static Shape Lip(float axle) =>
        // Begun where it runs along X, a pipe has an edge at its very back, and what is left out ends in a clean line.
        Tube(
                [.. Contours.Arc(0.327f, 90, -90, ArchSteps).Select(at => new Vector3(at.X, at.Y, 0))],
                _ => 0.011f,
                steps: 1,
                sides: 6
            )
            .Without(Vector3.Forward)
            .Turned(z: 90)
            .At(axle, 0.26f);

    /// <summary>What was made for the side towards -Z, and its mirror image.</summary>
    private static Shape OnBothSides(Shape part) => part.Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1));

    /// <summary>The dark hollow that a wheel turns in, on the side towards -Z.</summary>
    private static Shape WheelWell(float axle) =>
        Sheet(
                ArchSteps / 2,
                2,
                (u, v) =>
                {
                    // Out from the axle, then along the arch to just behind its edge.
                    var (sin, cos) = float.SinCosPi(u);
                    var reach = 0.317f * MathF.Min(v * 2, 1);
                    return new(axle - cos * reach, 0.26f + sin * reach, v > 0.5f ? -0.685f : -0.526f);
                }
            )
            .TwoSided();

    /// <summary>In primer, facing -Z.</summary>
    /// <param name="rear">The side of its handle: -1 for the left.</param>
    public static Model Door(int rear = -1) =>
        new Model()
            .Add(Box(DoorWidth, DoorHeight, 0.09f, Bevel).Without(Vector3.Back), Palette.Concrete)
            .Add(Sheet(24, 13, PressedDoor), Primed)
            // Lower than it looks, and sloping: a cat that jumps against it slips into the car, not back out.
            .Solid(Block(1.02f, 0.26f, 0.09f))
            .Solid(Block(1.02f, 0.34f, 0.02f).At(z: -0.035f))
            .Solid(Block(1, 0.02f, 0.144f).Centred().Turned(x: 40).At(0, 0.306f, 0.004f))
            .Add(Box(0.13f, 0.025f, 0.03f, 0.008f).At(0.4f * rear, 0.32f, -0.05f), Palette.Silver)
            .Add(Cylinder(0.014f, 0.006f, 0.002f, sides: 14).Facing().At(0.4f * rear, 0.27f, -0.045f), Palette.Silver)
            .Glossy()
            .Floating()
            .Unwrapped();

    /// <summary>The sheet of its outside: a crease at the waist, and a hollow below that.</summary>
    private static Vector3 PressedDoor(float u, float v)
    {
        var (x, y) = ((Spaced(u, 24) - 0.5f) * DoorWidth, Spaced(v, 13) * DoorHeight);
        var edge = MathF.Min(DoorWidth / 2 - MathF.Abs(x), MathF.Min(y, DoorHeight - y));
        var hollow =
            Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.45f, 0.41f, MathF.Abs(x)))
            * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.04f, 0.08f, y))
            * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.26f, 0.22f, y));
        var crease = MathF.Max(0, 1 - MathF.Abs(y - 0.295f) / 0.03f) * Scalar.Clamp01(edge * 20);
        var rounding = Bevel - MathF.Sqrt(MathF.Max(0, Bevel * Bevel - MathF.Pow(MathF.Max(0, Bevel - edge), 2)));
        return new(x, y, -0.045f + rounding + hollow * 0.007f - crease * 0.006f);

        // The first and the last of them are as wide as the rounded edge.
        static float Spaced(float share, int count)
        {
            var (line, rim) = (share * count, count == 24 ? Bevel / DoorWidth : Bevel / DoorHeight);
            return line <= 1 ? line * rim
                : line >= count - 1 ? 1 - (count - line) * rim
                : rim + (line - 1) / (count - 2) * (1 - 2 * rim);
        }
    }

    /// <summary>
    /// How much rust has been ground out there, how much of that is filled, and how cloudy the primer is. Primer.glsl
    /// draws its patches with sharp edges, and knows them by their opacity.
    /// </summary>
    private static Colour Primed(Vector3 at)
    {
        var cloud = Noise.Perlin(at.X * 7 + 3, at.Y * 9 + 1);
        var low = Scalar.InverseLerp(0.2f, 0.02f, at.Y + 0.16f * cloud);
        var rust = Noise.Perlin(at.X * 4.5f + 9, at.Y * 5 + 5) + low * 0.3f;
        var filled = Vector2.Distance(at.XY, new(0.18f, 0.15f));
        return new(Scalar.InverseLerp(0.38f, 0.98f, rust), Scalar.InverseLerp(0.27f, 0, filled), cloud, 0.5f);
    }

    /// <summary>Hinged at its origin.</summary>
    public static Model Bonnet()
    {
        var frame = Paint.Darker(0.15f);
        return new Model()
            .Add(Box(1.04f, 0.05f, 1.02f, 0.024f).At(x: 0.52f), Paint)
            // Only on top: from below, in the same plane as the bonnet, they would flicker.
            .Add(Box(1.02f, 0.05f, 0.1f, 0.02f).At(x: 0.52f, y: 0.005f).Row(2, z: 0.18f), Palette.Cream)
            // Below, a felt mat between pressed ribs, and the catch.
            .Add(Box(0.86f, 0.008f, 0.84f, 0.003f).At(0.52f, -0.005f), Patterns.Buttoned(Palette.Slate))
            .Add(Box(0.96f, 0.016f, 0.05f, 0.007f).At(0.52f, -0.012f).Row(2, z: 0.86f), frame)
            .Add(Box(0.05f, 0.016f, 0.86f, 0.007f).At(0.52f, -0.012f).Row(2, x: 0.9f), frame)
            .Add(Box(0.9f, 0.016f, 0.05f, 0.007f).Turned(y: 44).At(0.52f, -0.013f), frame)
            .Add(Box(0.9f, 0.016f, 0.05f, 0.007f).Turned(y: -44).At(0.52f, -0.012f), frame)
            .Add(Torus(0.024f, 0.006f, sides: 14).Facing().At(0.98f, -0.02f), Patterns.Chrome)
            .Glossy()
            .Floating();
    }

    /// <summary>What stays under the bonnet while the engine is out. It leaves the middle free.</summary>
    private static Model EngineBay() =>
        new Model()
            // The radiator, with its fins.
            .Add(Box(0.04f, 0.36f, 0.62f, 0.01f).At(1.44f, 0.3f), Palette.Charcoal.Lighter(0.12f))
            .Add(Block(0.006f, 0.3f, 0.008f).At(1.419f, 0.33f).Row(16, z: 0.034f), Palette.Steel)
            .Add(Cylinder(0.03f, 0.02f, 0.005f, sides: 14).At(1.44f, 0.66f, 0.2f), Palette.Brass)
            // The battery.
            .Add(Box(0.2f, 0.15f, 0.13f, 0.01f).At(0.7f, 0.28f, 0.35f), Palette.Ink)
            .Add(Box(0.204f, 0.05f, 0.134f, 0.01f).At(0.7f, 0.33f, 0.35f), Palette.SafetyYellow)
            .Add(Cylinder(0.014f, 0.02f, sides: 10).At(0.64f, 0.43f, 0.35f), Palette.Tomato)
            .Add(Cylinder(0.014f, 0.02f, sides: 10).At(0.76f, 0.43f, 0.35f), Palette.Cobalt)
            .Add(
                Tube(
                    [(0.64f, 0.45f, 0.35f), (0.6f, 0.56f, 0.3f), (0.57f, 0.5f, 0.1f), (0.57f, 0.4f, -0.1f)],
                    0.009f,
                    sides: 5
                ),
                Palette.Tomato
            )
            .Add(
                Tube([(0.76f, 0.45f, 0.35f), (0.9f, 0.52f, 0.42f), (1.15f, 0.46f, 0.435f)], 0.009f, sides: 5),
                Palette.Ink
            )
            // Water for the screen.
            .Add(Box(0.14f, 0.2f, 0.11f, 0.025f).At(0.68f, 0.28f, -0.36f), Palette.Frost)
            .Add(Box(0.142f, 0.1f, 0.112f, 0.025f).At(0.68f, 0.28f, -0.36f), Palette.SkyBlue)
            .Add(Cylinder(0.026f, 0.022f, 0.005f, sides: 14).At(0.68f, 0.475f, -0.36f), Palette.Cobalt)
            // A hose that waits for the engine, and the ribs of the sides.
            .Add(
                Tube(
                    [(1.42f, 0.6f, -0.2f), (1.36f, 0.61f, -0.24f), (1.31f, 0.52f, -0.33f), (1.3f, 0.4f, -0.38f)],
                    0.022f,
                    sides: 7
                ),
                Palette.Charcoal
            )
            .Add(Torus(0.024f, 0.005f, sides: 12).Turned(x: 12).At(1.3f, 0.42f, -0.375f), Palette.Silver)
            .Add(Block(0.04f, 0.36f, 0.012f).At(1.06f, 0.32f).Row(4, x: 0.16f).Row(2, z: 0.87f), Paint.Darker(0.25f));

    /// <param name="crumple">0 whole, 1 wrecked.</param>
    public static Model Nose(float crumple) =>
        new Model()
            .Add(Box(0.05f, 0.28f, 0.66f, 0.02f).At(1.57f, 0.4f), Palette.Ink)
            .Add(
                Box(0.03f, 0.28f, 0.025f, 0.01f)
                    .Without(Vector3.Left)
                    .Turned(x: crumple * 25)
                    .At(1.6f, 0.4f)
                    .Row(crumple < 1 ? 8 : 5, z: 0.08f),
                Patterns.Chrome
            )
            .Add(GrilleFrame().Turned(x: crumple * 4).At(1.6f, 0.54f), Patterns.Chrome)
            .Add(
                Torus(0.1f, 0.022f, sides: 28).Without(Vector3.Up).Turned(z: 90).At(1.59f, 0.6f).Row(2, z: 1.06f),
                Patterns.Chrome
            )
            .Add(Lamp(), new Vector3(1.59f, 0.6f, 0.53f))
            .Add(Lamp(), new Vector3(1.59f + crumple * 0.1f, 0.6f - crumple * 0.2f, -0.53f))
            .Add(
                Tube(
                    [
                        // Round the corners, to where the arches begin.
                        (1.37f, 0.3f, -0.735f),
                        (1.52f, 0.3f, -0.735f),
                        (1.63f, 0.3f - crumple * 0.2f, -0.6f),
                        (1.63f - crumple * 0.06f, 0.3f, 0),
                        (1.63f, 0.3f + crumple * 0.1f, 0.6f),
                        (1.52f, 0.3f, 0.735f),
                        (1.37f, 0.3f, 0.735f),
                    ],
                    0.045f,
                    steps: 3,
                    sides: 12
                ),
                Patterns.Chrome
            )
            .Glossy()
            .Floating();

    /// <summary>The ends of the bars are set into it.</summary>
    private static Shape GrilleFrame()
    {
        var outline = Contours.RoundedRectangle(0.68f, 0.29f, 0.05f, steps: 3);
        return Tube(
            [.. outline.Append(outline[0]).Select(at => new Vector3(0, at.Y, at.X))],
            0.018f,
            steps: 1,
            sides: 8
        );
    }

    /// <summary>A bulb in a mirror, behind domed glass.</summary>
    private static Model Lamp() =>
        new Model()
            .Add(
                Lathe([(0.1f, 0.026f), (0.08f, 0.01f), (0.05f, 0), (0, -0.005f)], sides: 22).Turned(z: -90),
                Patterns.Chrome
            )
            .Add(Blob(0.034f, 0.026f, 0.026f, sides: 12).At(x: 0.008f), Palette.Cream)
            .Add(Dome(0.094f, sides: 22).Scaled(1, 0.45f, 1).Turned(z: -90).At(x: 0.012f), Palette.Frost.Glass());

    public static Model TailPanel(Material scuffs) =>
        new Model()
            .Add(
                Sheet(
                    20,
                    10,
                    (u, v) => new(-1.52f - 0.11f * Swell(u) * Swell(v), 0.26f + v * 0.46f, (0.5f - u) * 1.04f)
                ),
                new Finish(scuffs, Paint)
            )
            .Floating();

    public static Model RearBumper() =>
        new Model()
            .Add(
                Tube(
                    [
                        (-1.37f, 0.3f, -0.745f),
                        (-1.5f, 0.3f, -0.745f),
                        (-1.62f, 0.3f, -0.6f),
                        (-1.64f, 0.3f, -0.2f),
                        (-1.64f, 0.3f, 0),
                        (-1.64f, 0.3f, 0.2f),
                        (-1.62f, 0.3f, 0.6f),
                        (-1.5f, 0.3f, 0.745f),
                        (-1.37f, 0.3f, 0.745f),
                    ],
                    0.04f,
                    steps: 3,
                    sides: 12
                ),
                Patterns.Chrome
            )
            .Floating();

    /// <summary>A plank on a post, which should never have been fitted.</summary>
    public static Model Spoiler() =>
        new Model()
            .Add(Box(0.13f, 0.3f, 0.08f), Patterns.Wood(Palette.Oak))
            .Add(Box(0.26f, 0.035f, 1.3f).Turned(x: 5, z: -10).At(y: 0.29f), Patterns.Wood(Palette.Orange))
            // Only on top: from below, in the same plane as the plank, they would flicker.
            .Add(
                Box(0.2f, 0.037f, 0.05f, 0.004f)
                    .Without(Vector3.Down)
                    .Row(2, z: 0.09f)
                    .At(z: 0.42f)
                    .Turned(x: 5, z: -10)
                    .At(y: 0.29f),
                Palette.Cream
            )
            .Add(
                Cylinder(0.014f, 0.044f, 0.003f, sides: 6)
                    .Without(Vector3.Down)
                    .Row(2, x: 0.07f)
                    .Turned(x: 5, z: -10)
                    .At(y: 0.29f),
                Palette.Steel
            )
            .Add(
                Box(0.3f, 0.15f, 0.025f).At(y: -0.05f).Row(2, z: 1.3f).Turned(x: 5, z: -10).At(y: 0.29f),
                Palette.Tomato
            )
            .Floating();

    /// <summary>Two leaves across the car's way. Burst, they still keep the cat in.</summary>
    public static Model Gate(bool isBurst)
    {
        const float Leaf = MechanicsCar.GateWidth / 2;
        const float Height = MechanicsCar.GateHeight;
        const int Planks = 6;
        var leaf = new Model().Add(
            Box(Leaf, 0.12f, 0.04f).At(Leaf / 2, Height / 2).Row(2, y: 1.4f).At(z: -0.04f),
            Palette.Slate.Darker()
        );
        for (var plank = 0; plank < Planks; plank++)
        {
            var missing = isBurst ? Math.Max(0, plank - 1) * 0.22f : 0;
            leaf.Add(
                Box(Leaf / Planks - 0.008f, Height - missing, 0.05f)
                    .Turned(z: missing * (plank % 2 == 0 ? 5 : -6))
                    .At((plank + 0.5f) * Leaf / Planks, missing),
                Palette.Slate.Lighter(plank % 2 * 0.12f)
            );
        }

        var swing = isBurst ? 52 : 0;
        return new Model()
            .Solid(Block(0.08f, Height, Leaf * 2))
            .Add(leaf, new(0, 0, Leaf), turn: 90 - swing)
            .Add(leaf, Matrix4x4.TRS(new(0, 0, -Leaf), Quaternion.Euler(0, 90 + swing, 0), new(-1, 1, 1)));
    }

    private static float Swell(float along) => MathF.Pow(MathF.Max(0, MathF.Sin(along * MathF.PI)), 0.4f);

    /// <summary>On the side towards -Z. It also has an inner face, or a cat inside would look out through it.</summary>
    private static Shape Wing(float axle, float from, float to) =>
        Extrusion(
            [
                (from, 0.26f),
                .. Contours.Arc(0.32f, 180, 0, ArchSteps, x: axle, y: 0.26f),
                (to, 0.26f),
                (to, 0.62f),
                (to - 0.04f, 0.71f),
                (to - 0.12f, Deck - 0.01f),
                (from, Deck - 0.01f),
            ],
            0.2f,
            bevel: 0.02f
        );
}
