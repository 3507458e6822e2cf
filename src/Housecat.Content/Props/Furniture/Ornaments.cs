/*
 * Builds small ornaments, most of them china that breaks. The cat, duck and gnome go through
 * Figurine, which gives them the same kind and number of pieces, and the trophy calls Crockery
 * directly. The cat's and the pig's bodies are grown from tapering bars and fetched through
 * Shared<Shape> by name, then dressed with smaller shapes. The plaster pig is the odd one: a
 * paintable body facing -X with a separate glossy part for its features, where the others face -Z.
 * The order of its chained calls matters.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Cars;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Precious little things, kept near edges.</summary>
public static class Ornaments
{
    public static Prop ChinaCat(Colour? glaze = null)
    {
        var fur = glaze ?? Palette.China;
        // The two glints in the eyes are placed one by one instead of with Paired. Both sit
        // towards -X from the centre of their eye, at -0.0185 and 0.0155 against 0.0175 either
        // way, as if lit from one side. A mirrored pair would look cross-eyed.
        return Figurine(
            "China cat",
            new Model()
                .Add(SittingCat(), Glazed)
                // Its paws alone would let it topple.
                .Add(Cylinder(0.041f, 0.005f, round: 0.002f, sides: 14).Scaled(1, 1, 1.12f).At(z: 0.002f), fur)
                .Add(Blob(0.088f, 0.074f, 0.076f, sides: 16).At(0, 0.147f, -0.004f), Glazed)
                .Add(Blob(0.032f, 0.022f, 0.02f, sides: 10).At(0, 0.1365f, -0.036f), fur)
                .Add(Ear(0.017f).At(0.0245f, 0.169f).Paired(), Palette.Ginger)
                .Add(Ear(0.0105f).At(0.0245f, 0.1725f, -0.0062f).Paired(), Palette.Pink)
                .Add(Torus(0.0322f, 0.0046f, sides: 14).Turned(x: -8).At(0, 0.106f, -0.002f), Palette.Tomato)
                .Add(Sphere(0.0075f, sides: 7).At(0, 0.099f, -0.036f), Palette.Brass)
                .Add(Painted(0.0064f, 0.0082f).Turned(y: -21).At(0.0175f, 0.151f, -0.0382f).Paired(), Palette.Ink)
                .Add(Painted(0.0018f, 0.002f, sides: 8).At(-0.0185f, 0.154f, -0.0399f), Palette.China)
                .Add(Painted(0.0018f, 0.002f, sides: 8).At(0.0155f, 0.154f, -0.0407f), Palette.China)
                .Add(Painted(0.0046f, 0.0033f, sides: 9).At(0, 0.1425f, -0.0445f), Palette.Berry)
                .Add(
                    Tube(
                            [(0, 0.1395f, -0.0464f), (0.0025f, 0.1348f, -0.0462f), (0.0085f, 0.1352f, -0.0442f)],
                            0.0009f,
                            steps: 2,
                            sides: 3
                        )
                        .Paired(),
                    Palette.Ink
                )
        );

        // Colours by position in the finished model, not in each shape, so body and head can share
        // it and the markings run on from one to the other. Marking takes the strongest of three
        // masks: height for the ears, far out and low for the tail, behind and above 0.03 for the
        // back. At y 0.168 the first is (0.168 - 0.16) / 0.016 = 0.5, which mixes fur and ginger
        // equally.
        Colour Glazed(Vector3 at) => Colour.Lerp(fur, Palette.Ginger, Marking(at));

        // A cone with a bulge, 1.9 times as tall as its radius: 0.017 gives 0.032. It is flattened
        // before it is turned, so that it is thin along its own front and back, not the model's.
        // The pink lining is the same shape, smaller and further forward.
        static Shape Ear(float radius) =>
            Lathe([(radius, 0), (radius * 0.72f, radius), (0, radius * 1.9f)], sides: 7)
                .Scaled(1, 1, 0.5f)
                .Turned(x: 6, z: -24);
    }

    /// <summary>Without its head: cast in one piece, with its tail laid round its paws.</summary>
    internal static Shape SittingCat() =>
        Shared<Shape>.Get(
            nameof(SittingCat),
            () =>
                Grown(
                        triangles: 320,
                        cell: 0.007f,
                        blend: 0.012f,
                        [
                            new(new(0, 0.044f, 0.014f), new(0, 0.1f, 0), 0.043f, 0.026f),
                            new(new(0, 0.1f, 0), new(0, 0.13f, -0.002f), 0.026f, 0.026f),
                        ],
                        [new(new(-0.015f, 0.07f, -0.02f), new(-0.0155f, 0.011f, -0.038f), 0.015f, 0.0125f)],
                        [new(new(0.015f, 0.07f, -0.02f), new(0.0155f, 0.011f, -0.038f), 0.015f, 0.0125f)],
                        [new(new(-0.031f, 0.032f, 0.012f), new(-0.034f, 0.012f, -0.02f), 0.026f, 0.012f)],
                        [new(new(0.031f, 0.032f, 0.012f), new(0.034f, 0.012f, -0.02f), 0.026f, 0.012f)],
                        [
                            new(new(0.02f, 0.016f, 0.05f), new(0.056f, 0.013f, 0.026f), 0.012f, 0.011f),
                            new(new(0.056f, 0.013f, 0.026f), new(0.06f, 0.012f, -0.012f), 0.011f, 0.01f),
                            new(new(0.06f, 0.012f, -0.012f), new(0.044f, 0.011f, -0.044f), 0.01f, 0.007f),
                        ]
                    )
                    .Warped(at => at.WithY(MathF.Max(at.Y, 0)))
        );

    /// <summary>How much ginger its painter put there: on ears and tail, and a patch on its back.</summary>
    private static float Marking(Vector3 at) =>
        MathF.Max(
            Scalar.SmoothStep(0, 1, (at.Y - 0.16f) / 0.016f),
            MathF.Max(
                Scalar.SmoothStep(0, 1, (at.X - 0.04f) / 0.012f) * Scalar.SmoothStep(0, 1, (0.03f - at.Y) / 0.008f),
                Scalar.SmoothStep(0, 1, (at.Z - 0.02f) / 0.02f) * Scalar.SmoothStep(0, 1, (at.Y - 0.03f) / 0.02f)
            )
        );

    /// <summary>A dot of thick glaze on the front.</summary>
    private static Shape Painted(float width, float height, int sides = 12) =>
        Dome(1, sides).Scaled(width, 0.0022f, height).Facing();

    /// <summary>
    /// The body is centred at 0.045 and 0.075 tall, so its underside, at 0.0075, is sunk into the
    /// blue base, 0.014 high, and duck and base read as one casting. The wings are a darker shade
    /// of the glaze and follow any colour passed in.
    /// </summary>
    public static Prop ChinaDuck(Colour? glaze = null)
    {
        var down = glaze ?? Palette.Lemon;
        return Figurine(
            "China duck",
            new Model()
                .Add(Cylinder(0.045f, 0.014f, 0.004f, sides: 24), Palette.SkyBlue)
                .Add(Blob(0.095f, 0.075f, 0.12f, sides: 20).At(y: 0.045f), down)
                .Add(Cone(0.024f, 0.05f, 0.003f, sides: 14).Turned(x: 45).At(0, 0.05f, 0.04f), down)
                .Add(Blob(0.02f, 0.04f, 0.065f).At(0.044f, 0.05f, 0.005f).Paired(), down.Darker(0.1f))
                .Add(Sphere(0.034f, sides: 18).At(0, 0.105f, -0.025f), down)
                .Add(Blob(0.036f, 0.013f, 0.04f, sides: 12).At(0, 0.098f, -0.06f), Palette.Orange)
                .Add(Eyes(0.017f, 0.115f, -0.051f), Palette.Ink)
        );
    }

    /// <summary>
    /// The hat is warped before it is put in place, so y still counts from its brim: the tip at
    /// 0.094 moves back by 4 * 0.094 * 0.094 = 0.035, the brim's edge at 0.012 by less than 1 mm.
    /// Its colour is chosen by height in the finished model instead: 0.1405 is 0.128 + 0.0125, just
    /// above that edge. Moving the hat means changing that limit too.
    /// </summary>
    public static Prop Gnome(Colour? coat = null) =>
        Figurine(
            "Gnome",
            new Model()
                .Add(
                    Lathe([(0, 0), (0.042f, 0), (0.05f, 0.035f), (0.036f, 0.095f), (0, 0.1f)], sides: 18),
                    coat ?? Palette.Cobalt
                )
                .Add(
                    Lathe([(0.049f, 0.036f), (0.053f, 0.038f), (0.051f, 0.05f), (0.046f, 0.051f)], sides: 18),
                    Palette.Walnut
                )
                .Add(Box(0.018f, 0.017f, 0.006f, 0.002f).At(0, 0.0355f, -0.052f), Palette.Brass)
                .Add(
                    Blob(0.024f, 0.056f, 0.026f, sides: 8).Turned(x: 18, z: 14).At(0.044f, 0.072f, -0.006f).Paired(),
                    (coat ?? Palette.Cobalt).Lighter(0.12f)
                )
                .Add(Blob(0.03f, 0.022f, 0.045f).At(0.02f, 0.011f, -0.035f).Paired(), Palette.Walnut)
                .Add(Sphere(0.034f).At(y: 0.115f), Palette.Skin)
                .Add(
                    Lathe([(0, -0.07f), (0.026f, -0.03f), (0.03f, -0.005f), (0, 0)], sides: 8)
                        .Turned(x: 25)
                        .At(0, 0.112f, -0.018f),
                    Palette.China
                )
                .Add(Sphere(0.01f, sides: 6).At(0, 0.113f, -0.037f), Palette.Coral)
                .Add(Eyes(0.013f, 0.124f, -0.028f), Palette.Ink)
                // A soft hat, whose tip has sunk back over its turned-up brim.
                .Add(
                    Lathe(
                            [(0, 0), (0.038f, 0), (0.039f, 0.012f), (0.028f, 0.04f), (0.013f, 0.072f), (0, 0.094f)],
                            sides: 16
                        )
                        .Warped(at => at.WithZ(at.Z + at.Y * at.Y * 4))
                        .At(0, 0.128f, 0.003f),
                    at => at.Y < 0.1405f ? Palette.Tomato.Darker(0.25f) : Palette.Tomato
                )
        );

    /// <summary>
    /// The frame leans by 12 degrees and the strut behind it by 22 the other way, so from the side
    /// they prop each other up.
    /// </summary>
    public static Prop Photograph(Texture? picture = null) =>
        Prop.Named("Photograph")
            .Looks(
                new Model()
                    .Add(
                        WallArt.Framed(picture ?? Pictures.CatPortrait(Palette.Ginger), 0.12f, Palette.Brass),
                        Matrix4x4.TRS(new(0, 0.1f, 0), Quaternion.Euler(12, 0, 0), Vector3.One)
                    )
                    .Add(Block(0.04f, 0.14f, 0.005f).Turned(x: -22).At(z: 0.065f), Palette.Walnut)
            )
            .Body(mass: 0.5f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>
    /// The cup's profile climbs outside to a rim at 0.25, steps in by 6 mm and drops to 0.19 on the
    /// axis, which makes it hollow. It starts at 0.045, the top of the walnut block. Cup and
    /// handles each fall back to brass, so those two defaults have to agree.
    /// </summary>
    public static Prop Trophy(Colour? metal = null) =>
        Crockery
            .China(
                "Trophy",
                InteractionObject.None,
                new Model()
                    .Add(Block(0.11f, 0.045f, 0.11f), Palette.Walnut)
                    .Add(
                        Lathe(
                            [
                                (0.04f, 0.045f),
                                (0.012f, 0.07f),
                                (0.012f, 0.11f),
                                (0.04f, 0.128f),
                                (0.058f, 0.16f),
                                (0.068f, 0.25f),
                                (0.062f, 0.25f),
                                (0, 0.19f),
                            ],
                            sides: 20
                        ),
                        metal ?? Palette.Brass
                    )
                    .Add(Torus(0.035f, 0.007f, sides: 16).Facing().At(0.075f, 0.195f).Paired(), metal ?? Palette.Brass),
                pieces: 4
            )
            .Tagged<GymTrophyTag>();

    /// <summary>Bare plaster, to be painted or smashed. A few strokes are enough, and the rest turns pink.</summary>
    public static Prop PlasterPig() =>
        Prop.Named("Plaster pig")
            .Looks(
                new Model()
                    .Add(PigBody(), Palette.China)
                    .Add(PigEar(0.018f, 0.075f, 0.05f), Palette.Linen.Lighter(0.4f))
                    .Add(Cylinder(0.036f, 0.014f, 0.006f, sides: 20).Turned(z: 84).At(-0.222f, 0.184f), Palette.Linen)
                    .Add(
                        Tube([.. Enumerable.Range(0, 27).Select(Curl)], 0.0085f, 0.005f, steps: 1, sides: 7),
                        Palette.China
                    )
                    .Unwrapped()
            )
            .With(pig => pig.Part("Features", PigFeatures()))
            .Body(mass: 1.5f, InteractionObject.Figure, SurfaceMaterial.Stone)
            // On its cheek, low enough for the cat to see over it.
            .Grabbable(grip: new(-0.13f, 0.16f, -0.09f), isClasped: true)
            // Before it breaks, so that the pieces keep their paint.
            .Paintable(resolution: 128)
            .Breaks(into: 5, wall: 0.008f)
            .With(
                new PaintableProgressDetector
                {
                    _progressThreshold = 0.035f,
                    _paintAllOnComplete = true,
                    // Enough to count as paint itself: else the next stroke would paint it all over again.
                    _colorOnComplete = Palette.Pink * (PaintingUtils.EnoughCover + 0.02f),
                }
            );

    /// <summary>Along its tail, which winds once and a half round its own axis.</summary>
    private static Vector3 Curl(int step)
    {
        // Steps 0 to 26 turn through 26 * 0.36 = 9.36 radians, about one and a half turns.
        var (sin, cos) = MathF.SinCos(step * 0.36f);
        // The coil opens from nothing to its full 0.017 over the first eight steps, so the tail
        // leaves the body as a straight root and not with a jump.
        var wide = 0.017f * MathF.Min(step / 8f, 1);
        // With 1 - cos the height is unshifted at angle 0. Step 0 is (0.155, 0.205, 0), which lies
        // just inside the rump, so no gap shows, and step 26 ends at x 0.2135.
        return new(0.155f + step * 0.00225f, 0.205f + step * 0.0005f + wide * (1 - cos), wide * sin);
    }

    /// <summary>Fired on under the glaze, where paint doesn't hold.</summary>
    private static Model PigFeatures()
    {
        // The way the cheek faces. It both turns the blush and, times 0.0755, pushes it out from
        // the head, so its length has to stay close to 1 or the blush sinks in or floats off.
        var cheek = new Vector3(-0.5f, -0.35f, 0.79f);
        var blush = Colour.Lerp(Palette.Pink, Palette.Berry, 0.4f);
        // The hooves have to match the legs in CastPig. Two rows of 0.16 about x 0.005 give -0.075
        // and 0.085, the legs' own places, and half of 0.119 is the 0.055 * 1.08 to which they
        // splay. The small dark boxes mark the cleft at the front of each hoof.
        return new Model()
            .Add(PigEar(0.01f, 0.052f, 0.03f, ahead: 0.0065f), blush)
            .Add(
                OnBothSides(
                    Blob(0.032f, 0.026f, 0.012f, sides: 14)
                        .Turned(Quaternion.LookRotation(cheek))
                        .At(new Vector3(-0.14f, 0.2f, 0) + cheek * 0.0755f)
                ),
                blush
            )
            .Add(OnBothSides(Blob(0.012f, 0.019f, 0.011f, sides: 12).At(-0.2395f, 0.187f, 0.0135f)), Palette.OxBlood)
            .Add(OnBothSides(Sphere(0.0125f, sides: 20).At(-0.184f, 0.222f, 0.042f)), Palette.Ink)
            .Add(OnBothSides(Sphere(0.0038f, sides: 12).At(-0.1935f, 0.2285f, 0.0455f)), Palette.China)
            .Add(
                Cylinder(0.0295f, 0.022f, 0.006f, sides: 16).Row(2, x: 0.16f).Row(2, z: 0.119f).At(x: 0.005f),
                Palette.DustyRose.Darker(0.35f)
            )
            .Add(
                Box(0.004f, 0.013f, 0.005f, 0.001f).Row(2, x: 0.16f).Row(2, z: 0.119f).At(-0.0235f, 0.004f),
                Palette.DustyRose.Darker(0.6f)
            )
            .Glossy();
    }

    /// <param name="ahead">Metres before the middle of the ear.</param>
    private static Shape PigEar(float thick, float height, float width, float ahead = 0) =>
        OnBothSides(
            Blob(thick, height, width, sides: 10)
                .At(-ahead)
                .Warped(at => at + new Vector3(-0.02f * (at.Y + 0.03f) / 0.06f, 0, 0))
                .Turned(x: 24, z: 38)
                .At(-0.135f, 0.262f, 0.05f)
        );

    /// <summary>
    /// Mirrors in z, because the pig faces -X and its left and right lie along z. Paired, used on
    /// the ornaments that face -Z, mirrors in x.
    /// </summary>
    private static Shape OnBothSides(Shape part) => part.Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1));

    /// <summary>Cast in one piece, facing -X. It stands flat on its feet.</summary>
    internal static Shape PigBody() => Shared<Shape>.Get(nameof(PigBody), CastPig);

    private static Shape CastPig()
    {
        // Radius of a leg at its end. The end is centred at 0.02, so its round tip would reach
        // 0.026 - 0.02 = 6 mm below the floor. The warp at the end of the method lifts that to y
        // 0, which turns the tip into a flat sole about 1.7 cm in radius.
        const float Foot = 0.026f;
        // Four legs, one for each pair of x and z. Each is an array of its own, since Grown takes
        // lists of bars, and the spread below adds them after the list for trunk, head and snout.
        // Each bar has two ends and a radius for each.
        var legs =
            from x in new[] { -0.075f, 0.085f }
            from z in new[] { -0.055f, 0.055f }
            select new[] { new Bar(new(x, 0.11f, z), new(x, Foot - 0.006f, z * 1.08f), 0.038f, Foot) };
        return Grown(
                triangles: 740,
                cell: 0.012f,
                blend: 0.024f,
                [
                    new(new(0.06f, 0.168f, 0), new(-0.04f, 0.164f, 0), 0.108f, 0.104f),
                    new(new(-0.12f, 0.2f, 0), new(-0.15f, 0.2f, 0), 0.074f, 0.062f),
                    new(new(-0.17f, 0.186f, 0), new(-0.215f, 0.184f, 0), 0.042f, 0.032f),
                ],
                [.. legs]
            )
            .Warped(at => at.WithY(MathF.Max(at.Y, 0)));
    }

    /// <summary>
    /// Mirrored in x, so x is half the distance between the eyes.
    /// </summary>
    private static Shape Eyes(float x, float y, float z) => Sphere(0.0055f, sides: 6).At(x, y, z).Paired();

    /// <summary>
    /// Gives cat, duck and gnome the same kind and five pieces, so a change here reaches all three.
    /// </summary>
    private static Prop Figurine(string name, Model model) =>
        Crockery.China(name, InteractionObject.Figure, model, pieces: 5);
}
