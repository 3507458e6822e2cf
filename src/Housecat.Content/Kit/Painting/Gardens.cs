/*
 * Paints three pictures: hills under a sky, a garden with trees, fence and lawn, and a twig in
 * blossom. Horizon, Garden and Branch each hand Sketch.Paint a size in pixels and the method that
 * draws the page. Pages are 100 units wide with y running down, and later shapes cover earlier
 * ones, so the order of calls goes from far to near. What repeats has to match at the page's
 * sides, by even spacing, equal heights at both ends, or a second copy beyond the edge.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>
/// What windows look out on, from far to near, as their shader reads it. All but the branch repeat from left to right.
/// </summary>
internal static partial class Gardens
{
    /// <summary>
    /// Rows of the garden's page: trees, then the fence that stands before them, then the lawn before that.
    /// </summary>
    private const float TreeFoot = 29;
    private const float FenceFoot = 45;
    /// <summary>
    /// Follows from the picture's size: 100 units across 896 pixels make 560 pixels 62.5 units
    /// high. If one changes, so must the other.
    /// </summary>
    private const float GardenHeight = 62.5f;

    /// <summary>Of the horizon's page, and how far down it a level line of sight goes.</summary>
    private const float PageHeight = 25;
    private const float Level = 22;

    private static Colour Meadow => Colour.Lerp(Palette.SpringGreen, Palette.Sage, 0.25f);

    /// <summary>Hills under a sky.</summary>
    public static ImageTexture Horizon => Sketch.Paint(nameof(Horizon), 1024, 256, DrawHorizon, TextureWrap.Repeat);

    public static ImageTexture Garden => Sketch.Paint(nameof(Garden), 896, 560, DrawGarden, TextureWrap.Repeat);

    /// <summary>A twig in blossom that reaches in from the upper left.</summary>
    public static ImageTexture Branch => Sketch.Paint(nameof(Branch), 512, 256, DrawBranch);

    private static void DrawHorizon(Sketch page)
    {
        const int Bands = 100;
        const float Band = PageHeight / Bands;
        for (var i = 0; i < Bands; i++)
        {
            // Rises from 0.09 at the top of the page to 1 at Level, and stays there. The cube
            // keeps most of the paling near the horizon: halfway down to Level it has only come to
            // 0.38.
            var lowness = MathF.Pow(1 - MathF.Max(Level - i * Band, 0) / PageHeight * 0.62f, 3);
            // Each box is four bands deep and the next one covers all but its top quarter, so no
            // gap can show between them.
            page.Box(0, i * Band, 100, 1, Colour.Lerp(new(0.33f, 0.62f, 0.93f), new(0.83f, 0.92f, 0.97f), lowness));
        }
        foreach (var (x, y, size) in new[] { (12f, 10f, 1f), (37f, 6.5f, 1.4f), (58f, 12.5f, 0.7f), (82f, 7.5f, 1.2f) })
            page.At(x, y, DrawCloud, scale: size);

        // Both ridges end at the height where they begin, 19.6 and 21, so they join up where the
        // page repeats.
        page.Path(
                "M0 19.6 Q12 15.6 25 18.6 T50 17.6 T75 18.8 T100 19.6 V25 H0 Z",
                Colour.Lerp(Palette.Sage, Palette.Frost, 0.5f)
            )
            .Path(
                "M0 21 Q10 21.4 22 19.8 T46 21 T72 20 T100 21 V25 H0 Z",
                Colour.Lerp(Palette.Sage, Palette.SpringGreen, 0.3f)
            );
        // The bushes, one about every 1.67 units, are centred on Level. The meadow drawn after
        // them hides their lower halves, which leaves a row that stands on the horizon.
        for (var i = 0; i < 60; i++)
        {
            var (x, size) = (i / 0.6f + page.Random.Range(-0.5f, 0.5f), page.Random.Range(0.7f, 1.3f));
            page.Oval(x, Level, size, size * 0.65f, Palette.Leaf.Darker(0.14f))
                .Oval(x - 0.2f, Level - 0.15f, size * 0.7f, size * 0.42f, Palette.Leaf.Lighter(0.08f));
        }
        page.Box(0, Level, 100, 5, Meadow);
    }

    /// <summary>Flat, since the window's shader draws out what is high up.</summary>
    private static void DrawCloud(Sketch page)
    {
        (float X, float Y, float Radius)[] puffs =
        [
            (-2.5f, -1.5f, 2.6f),
            (1.8f, -1.9f, 3),
            (-5.6f, -0.4f, 2),
            (5.6f, -0.6f, 2.2f),
            (-0.6f, -0.5f, 3),
            (-3.2f, 0, 2.2f),
            (3, 0, 2.3f),
        ];
        // Each puff is six ovals that shrink to 0.7 of its size, move to the upper left and go
        // from bluish to plain China, so that it looks round and lit from there.
        foreach (var (x, y, radius) in puffs)
            for (var step = 0; step < 6; step++)
                page.Oval(
                    x - step * 0.05f * radius,
                    y - step * 0.045f * radius,
                    radius * (1 - step * 0.06f),
                    radius * 0.62f * (1 - step * 0.06f),
                    Colour.Lerp(new(0.76f, 0.86f, 0.97f), Palette.China, 0.4f + step * 0.12f)
                );
    }

    private static void DrawGarden(Sketch page)
    {
        Prime(page, TreeFoot, FenceFoot);
        DrawTrees(page);
        DrawFence(page);
        DrawLawn(page);
    }

    /// <summary>Where nothing is drawn the picture still has a colour, or all edges would be dark.</summary>
    private static void Prime(Sketch page, float farFoot, float nearFoot) =>
        page.Box(0, 0, 100, farFoot + 0.5f, Palette.Leaf.WithAlpha(0.02f))
            .Box(0, farFoot + 0.5f, 100, nearFoot, Palette.Linen.WithAlpha(0.02f));

    private static void DrawTrees(Sketch page)
    {
        page.Box(0, TreeFoot - 0.5f, 100, 1.5f, Meadow);
        PlantTrees(
            page,
            TreeFoot,
            scale: 1,
            (2, 18, 6.2f, Palette.Leaf),
            (16, 15, 5, Palette.Pink),
            (29, 19.5f, 6.6f, Palette.SpringGreen),
            (41, 13, 4.6f, Palette.Forest),
            (53, 17, 6, Palette.Leaf),
            (67, 15.5f, 5.4f, Palette.Pink),
            (79, 20, 6.4f, Palette.Leaf),
            (91, 14, 4.8f, Palette.SpringGreen)
        );
    }

    /// <summary>One at the picture's edge goes on beyond it, at the other.</summary>
    private static void PlantTrees(
        Sketch page,
        float foot,
        float scale,
        params ReadOnlySpan<(float X, float Height, float Radius, Colour Leaves)> trees
    )
    {
        // A tree is drawn wherever a copy of it, one page width to either side, comes within 10
        // units of the page: one at 2 also at 102, one at 91 also at -9. The widest crown, of
        // radius 6.6, reaches about 9, so a much larger one would need more margin. Each copy
        // starts from the same seed, or its two halves would not match at the seam.
        foreach (var (x, height, radius, leaves) in trees)
        foreach (var seam in (ReadOnlySpan<float>)[-Sketch.Width, 0, Sketch.Width])
            if (x + seam > -10 && x + seam < Sketch.Width + 10)
                page.At(
                    x + seam,
                    foot,
                    tree => DrawTree(tree, new SeededRandom((int)x), height, radius, leaves),
                    scale: scale
                );
    }

    private static void DrawTree(Sketch page, SeededRandom random, float height, float radius, Colour leaves)
    {
        var (bark, lit) = (Palette.Walnut, Palette.Walnut.Lighter(0.16f));
        page.Path($"M-1 0.3 Q-0.5 -4 -0.7 {-height} H0.8 Q0.6 -4 1.2 0.3 Z", bark)
            .Path($"M-0.8 0.1 Q-0.3 -4 -0.5 {-height} H0 Q-0.1 -4 -0.1 0.1 Z", lit);
        for (var tuft = -3; tuft <= 3; tuft++)
            page.Leaf(tuft * 0.45f, 0.5f, 1.6f - MathF.Abs(tuft) * 0.2f, Palette.Leaf, tuft * 12);

        const int Bunches = 13;
        for (var i = 0; i < Bunches; i++)
        {
            // From the far ones outside to the near one in the middle, each lit from the upper left.
            var (sin, cos) = MathF.SinCos(i * Scalar.GoldenAngle * Scalar.DegToRad);
            // The root spreads the bunches evenly over the crown instead of crowding its middle:
            // the reach falls from 0.62 of the radius for the first to 0.17 for the last.
            var reach = radius * 0.62f * MathF.Sqrt(1 - i / (float)Bunches);
            var (x, y, size) = (sin * reach, -height - cos * reach * 0.9f, radius * random.Range(0.42f, 0.55f));
            page.Circle(x, y, size, leaves.Darker(0.24f));
            for (var leaf = 0; leaf < 46; leaf++)
            {
                var (away, turn) = (size * MathF.Sqrt(random.Value), random.Value * MathF.Tau);
                var (across, down) = (MathF.Sin(turn) * away, MathF.Cos(turn) * away);
                // About 1 at the top of a bunch, 0 at its bottom and 0.675 at its left, give or
                // take 0.1. Shade leaves the colour as it is at 0.5, darkens it by 0.275 at 0 and
                // lightens it by 0.3 at 1.
                var light = 0.5f - (across * 0.35f + down) / size * 0.5f + random.Range(-0.1f, 0.1f);
                page.Leaf(x + across, y + down, random.Range(0.9f, 1.3f), Shade(light), random.Value * 360);
            }
        }

        Colour Shade(float light) =>
            light < 0.5f ? leaves.Darker((0.5f - light) * 0.55f) : leaves.Lighter((light - 0.5f) * 0.6f);
    }

    private static void DrawFence(Sketch page)
    {
        const int Pickets = 56;
        const float Step = Sketch.Width / Pickets;
        // The pickets are 12 long from here and so end at 46, a unit below FenceFoot. DrawLawn
        // covers that end, so it has to come after the fence.
        const float Top = FenceFoot - 11;
        foreach (var rail in (ReadOnlySpan<float>)[Top + 2.6f, Top + 7.8f])
            page.Box(0, rail, 100, 0.9f, Palette.Linen).Box(0, rail + 0.65f, 100, 0.25f, Palette.Linen.Darker(0.2f));
        for (var i = 0; i < Pickets; i++)
            page.At(
                (i + 0.5f) * Step,
                Top,
                picket =>
                    picket
                        .Path("M-0.55 1 L0 0 L0.55 1 V12 H-0.55 Z", Palette.China)
                        .Path("M0.25 0.5 L0.55 1 V12 H0.25 Z", Palette.Linen)
            );

        // A border of flowers before it.
        var random = page.Random;
        page.Box(0, FenceFoot - 0.8f, 100, 1, Palette.Leaf.Darker(0.15f));
        for (var i = 0; i < 150; i++)
        {
            // One height serves the whole clump: its blades take at most 0.95 of it, which lets
            // the flower stand above them.
            var (x, height) = (1 + i * 98f / 150, random.Range(2.2f, 5.2f));
            for (var blade = 0; blade < 5; blade++)
                page.Leaf(
                    x + random.Range(-0.6f, 0.6f),
                    FenceFoot + 0.2f,
                    height * random.Range(0.5f, 0.95f),
                    Palette.Leaf.Darker(random.Range(-0.1f, 0.35f)),
                    random.Range(-24f, 24f)
                );
            if (i % 2 != 0)
                continue;
            var petals = random.Pick(Palette.Brights);
            if (petals != Palette.Leaf && petals != Palette.Teal)
                page.Flower(x, FenceFoot - height, random.Range(0.6f, 0.95f), petals.Lighter(0.2f), Palette.Butter);
        }
    }

    /// <summary>As it lies round the window: the nearer, the wider everything is drawn.</summary>
    private static void DrawLawn(Sketch page)
    {
        var (near, far) = (Palette.SpringGreen.Darker(0.12f), Palette.SpringGreen.Lighter(0.05f));
        const int Bands = 40;
        const float Depth = GardenHeight - FenceFoot;
        // Every band is as deep as the whole lawn, and the next covers it from 0.44 units further
        // down. So no gap is left, and the last ones run off the page.
        for (var i = 0; i < Bands; i++)
            page.Box(0, FenceFoot + Depth * i / Bands, 100, Depth, Colour.Lerp(far, near, i / (float)Bands));
        for (var i = 0; i < 900; i++)
        {
            // The share of the way to the fence.
            var away = 1 - MathF.Pow(page.Random.Value, 1.3f) * 0.9f;
            // The share stays between 1 and 0.1, so the division is never by zero. At the fence
            // wide is 0.35 and the longest blade 1.3 high; at 0.1 they are 3.5 and 0.13. The power
            // above puts more tufts near the fence than near the window.
            var (x, y, wide) = (page.Random.Range(1f, 99f), FenceFoot + Depth * (1 - away), 0.35f / away);
            var tint = page.Random.Range(-0.1f, 0.2f);
            if (i % 12 == 0)
                page.Oval(x, y, wide * 1.1f, away * 0.34f, Palette.China)
                    .Oval(x, y, wide * 0.4f, away * 0.14f, Palette.Mustard);
            else
                page.Path(
                    FormattableString.Invariant(
                        $"M{x - wide} {y} L{x - wide * 1.5f} {y - away} L{x - wide * 0.2f} {y} L{x} {y - away * 1.3f} L{x + wide * 0.3f} {y} L{x + wide * 1.5f} {y - away * 0.9f} L{x + wide} {y} Z"
                    ),
                    tint < 0 ? near.Lighter(-tint) : near.Darker(tint)
                );
        }
    }

    private static void DrawBranch(Sketch page)
    {
        page.Box(0, 0, 100, 50, Palette.Leaf.WithAlpha(0.02f));
        var random = page.Random;
        // The curves are written twice, here as paths to paint and below as points to hang leaves
        // on, and must be changed together. T mirrors the bend before it: (20, 13) about (40, 22)
        // gives the (60, 31) in the second twig.
        Twig("M-2 17 Q20 13 40 22 T78 30", 2.6f);
        Twig("M24 16.5 Q44 12 62 16", 1.5f);
        Twig("M40 22 Q52 30 54 39", 1.5f);
        (Vector2 From, Vector2 Bend, Vector2 To, int Leaves)[] twigs =
        [
            (new(12, 14.5f), new(26, 15), new(40, 22), 11),
            (new(40, 22), new(60, 31), new(78, 30), 17),
            (new(24, 16.5f), new(44, 12), new(62, 16), 14),
            (new(40, 22), new(52, 30), new(54, 38), 9),
        ];
        foreach (var (from, bend, to, leaves) in twigs)
            for (var i = 0; i <= leaves; i++)
            {
                var along = i / (float)leaves;
                // Finds a point on a quadratic curve by three blends: halfway along the second
                // twig, (50, 26.5) and (69, 30.5) give (59.5, 28.5).
                var at = Vector2.Lerp(Vector2.Lerp(from, bend, along), Vector2.Lerp(bend, to, along), along);
                // Measured clockwise from straight up, which is how DrawLeaf points before it is
                // turned. It goes from end to end and ignores the bend, so all leaves of a twig
                // share it: about 102 degrees for the second.
                var heading = MathF.Atan2(to.X - from.X, from.Y - to.Y) * Scalar.RadToDeg;
                // Leaves go to the left and right by turns, and the last goes straight on from the
                // tip.
                var side = i == leaves ? 0 : (i % 2 * 2 - 1) * random.Range(35f, 75f);
                page.At(
                    at.X,
                    at.Y,
                    leaf => DrawLeaf(leaf, random.Range(0f, 0.28f)),
                    heading + side,
                    random.Range(0.75f, 1.1f)
                );
                // Five petals look the same again after 72 degrees, so a turn within that range
                // covers all the ways a blossom can lie.
                if (i % 3 == 1)
                    page.At(
                        at.X + random.Range(-1.5f, 1.5f),
                        at.Y + random.Range(-2.5f, 2.5f),
                        DrawBlossom,
                        random.Range(0f, 72f),
                        random.Range(0.75f, 1.05f)
                    );
            }

        void Twig(string path, float thickness) =>
            page.Path(path, Palette.Walnut, thickness).Path(path, Palette.Oak, thickness * 0.4f);
    }

    /// <summary>
    /// The stalk is on the origin and the tip 10 units above it, so that a turn swings the leaf
    /// about its stalk.
    /// </summary>
    private static void DrawLeaf(Sketch page, float shade) =>
        page.Path("M0 0 C-3.6 -2.4 -2.8 -7 0 -10 C2.8 -7 3.6 -2.4 0 0", Palette.Leaf.Darker(shade))
            .Path("M0 0 C-3.6 -2.4 -2.8 -7 0 -10 Z", Colour.Lerp(Palette.Leaf, Palette.SpringGreen, 0.6f).Darker(shade))
            .Path("M0 0 L0 -8.6", Palette.Leaf.Darker(shade + 0.2f), 0.35f);

    /// <summary>
    /// The centre comes last, to cover the inner ends of the petals where they meet.
    /// </summary>
    private static void DrawBlossom(Sketch page) =>
        page.Around(
                0,
                0,
                5,
                petal =>
                    petal
                        .Oval(0, -2.3f, 1.8f, 2.2f, Palette.Pink.Darker(0.12f))
                        .Oval(0, -2.5f, 1.5f, 1.9f, Palette.Pink.Lighter(0.45f))
                        .Oval(0, -1.2f, 0.6f, 1, Palette.Pink)
            )
            .Circle(0, 0, 0.9f, Palette.Mustard);
}
