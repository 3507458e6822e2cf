/*
 * Paints the eight drawings of the shared picture, two to a row, each about the middle of its own
 * cell except the tulip, which starts at its cell's corner. Draw lays down the backgrounds and
 * then calls one method for each cell. Most plants are painted in greys, to be tinted by the
 * colour of their finish, while the blossom and the sunflower bring their own. Later strokes cover
 * earlier ones, so the order of the loops decides what lies in front. Many of the drawings place
 * their parts by the golden angle, with a square root for the distance, which fills a disc evenly
 * and without visible rows.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;

namespace Housecat.Content.Props;

// The picture that all of them are cut out of.
internal static partial class Sprays
{
    /// <summary>
    /// CutOut hands this to Sketch.Paint. The backgrounds must come first, since they span whole
    /// cells and would veil the drawings.
    /// </summary>
    private static void Draw(Sketch page)
    {
        // Where nothing is drawn the picture still has a colour, or all edges would be dark.
        page.Box(0, 0, Cell, Cell, Colour.White.Darker(0.2f).WithAlpha(0.03f))
            .Box(Cell, 0, Cell, Cell, Colour.White.WithAlpha(0.03f))
            .Box(0, Cell, Cell, Cell, Palette.SafetyYellow.WithAlpha(0.03f))
            .Box(Cell, Cell, Cell, Cell, Colour.White.WithAlpha(0.03f))
            .Box(0, 2 * Cell, Cell, Cell, Colour.White.Darker(0.2f).WithAlpha(0.03f))
            .Box(Cell, 2 * Cell, Cell, Cell, Palette.Pink.WithAlpha(0.03f))
            .Box(0, 3 * Cell, Cell, Cell, Colour.White.Darker(0.1f).WithAlpha(0.03f))
            .Box(Cell, 3 * Cell, Cell, Cell, Palette.China.WithAlpha(0.03f));
        // Y runs down here, while the cells of the shapes count their rows from the bottom: the
        // leaves at (25, 25) are in the top row, and so have the cell (0, 3). If a drawing moves,
        // its cell has to move too.
        page.At(25, 25, DrawLeaves)
            .At(75, 25, DrawRose)
            .At(25, 75, DrawSunflower)
            .At(50, 50, DrawTulip)
            .At(25, 125, DrawCanopy)
            .At(75, 125, DrawBlossom)
            .At(25, 175, DrawBlade)
            .At(75, 175, DrawClock);
    }

    /// <summary>Paler and smaller towards the viewer, and pointing out and down.</summary>
    private static void DrawLeaves(Sketch page)
    {
        const int Leaves = 46;
        // A dark ground, so that gaps between the leaves look like shade and not like holes.
        page.Circle(0, 0, 13, Colour.White.Darker(0.45f));
        // Backwards, from the rim to the middle, so that the inner leaves lie on top.
        for (var i = Leaves - 1; i >= 0; i--)
        {
            // The root gives each leaf an equal share of the area: the first is at 0.1 of the
            // reach and the last at 0.995. That last one is 15.4 out, and its tip adds at most
            // 8.8, which stays just within the 25 to the cell's edge.
            var share = MathF.Sqrt((i + 0.5f) / Leaves);
            var (sin, cos) = MathF.SinCos(i * Scalar.GoldenAngle * Scalar.DegToRad);
            var tint = Colour.White.Darker(0.42f * share + page.Random.Range(-0.05f, 0.07f));
            // The place and the turn use the same angle, so each leaf points away from the middle,
            // give or take 50 degrees.
            page.At(
                sin * share * 15.5f,
                -cos * share * 15.5f,
                leaf =>
                    leaf.Path("M0 2 C-4.4 0 -3.8 -5 0 -8 C3.8 -5 4.4 0 0 2", tint.Darker(0.25f))
                        .Path("M0 1.4 C-3.7 -0.2 -3.2 -4.8 0 -7.2 C3.2 -4.8 3.7 -0.2 0 1.4", tint)
                        .Path("M0 1.2 C3.4 -0.3 2.9 -4.6 0 -6.9 Z", tint.Darker(0.09f))
                        .Path(
                            "M0 0 Q-1.2 -0.6 -2.2 -2 M0 -1.7 Q-1.1 -2.3 -1.9 -3.7 M0 -3.4 Q-0.7 -3.9 -1.2 -5 M0 0 Q1.2 -0.6 2.2 -2 M0 -1.7 Q1.1 -2.3 1.9 -3.7 M0 -3.4 Q0.7 -3.9 1.2 -5",
                            tint.Darker(0.17f),
                            0.14f
                        )
                        .Path("M0.12 1.2 L0.12 -6.2", tint.Darker(0.3f), 0.3f)
                        .Path("M0 1.2 L0 -6", tint.Lighter(0.25f), 0.2f),
                i * Scalar.GoldenAngle + page.Random.Range(-50f, 50f),
                page.Random.Range(0.75f, 1.1f)
            );
        }
    }

    /// <summary>
    /// The same from afar: a cloud of many small leaves that hang over each other, and catch the light at its top.
    /// </summary>
    private static void DrawCanopy(Sketch page)
    {
        page.Circle(0, 0, 15, Colour.White.Darker(0.45f));
        // The lowest leaves are drawn first, so that each hangs over those below it. The random
        // height shifts a leaf by up to 9 units in this order, or the rows would show.
        foreach (var (at, _) in Strewn(page, 210, reach: 19).OrderByDescending(leaf => leaf.At.Y + leaf.Height * 9))
        {
            // Y is negative at the top: at -19 the sum is below 0 even before the random part,
            // hence the clamp.
            var tint = Colour.White.Darker(Math.Clamp(0.17f + 0.011f * at.Y + page.Random.Range(-0.13f, 0.13f), 0, 1));
            // A turn of 180 points the tip down, and the term in X splays it outwards: at X = 10
            // it is 140, down and to the right.
            page.At(
                at.X,
                at.Y,
                leaf =>
                    leaf.Path("M0 2 C-2.6 0.6 -2.4 -2.4 0 -4 C2.4 -2.4 2.6 0.6 0 2", tint.Darker(0.28f))
                        .Path("M0.1 1.5 C-2 0.5 -1.9 -2.1 0.1 -3.4 C2 -2.1 2.1 0.5 0.1 1.5", tint),
                180 - at.X * 4 + page.Random.Range(-45f, 45f),
                page.Random.Range(0.75f, 1.15f)
            );
        }
    }

    /// <summary>A bough full of cherry blossom, with a young leaf here and there.</summary>
    private static void DrawBlossom(Sketch page)
    {
        page.Circle(0, 0, 15, Palette.Pink.Darker(0.35f));
        // From the deepest to the highest, so that flowers nearer to the viewer cover the others.
        foreach (var (at, height) in Strewn(page, 130, reach: 18.7f).OrderBy(flower => flower.Height))
        {
            // About 6 in 100 flowers get a leaf, which is drawn first and so peeps out from under
            // its flower. The height also serves as its random turn: this narrow range times 9000
            // spans 540 degrees, more than a full circle.
            if (height is > 0.3f and < 0.36f)
                page.Leaf(at.X, at.Y, 4.4f, Palette.Copper.Lighter(0.2f), height * 9000);
            // Those that lie deeper are darker.
            var shade = Math.Clamp(0.95f - height + 0.016f * at.Y, 0, 1);
            var petals = Colour.Lerp(Palette.Pink.Lighter(0.72f), Palette.Pink.Darker(0.16f), shade);
            // All the darker petals come before the paler ones, which overlap each other, so that
            // the outline stays only round the whole flower. A turn of up to 72 degrees is enough,
            // as five petals repeat after that.
            page.At(
                at.X,
                at.Y,
                flower =>
                    flower
                        .Around(0, 0, 5, petal => petal.Circle(0, -1.75f, 1.45f, petals.Darker(0.16f)))
                        .Around(0, 0, 5, petal => petal.Circle(0, -1.7f, 1.2f, petals))
                        .Circle(0, 0, 0.75f, Colour.Lerp(petals, Palette.Berry, 0.5f)),
                page.Random.Range(0f, 72f),
                page.Random.Range(0.9f, 1.3f)
            );
        }
    }

    /// <summary>Places all over a disc, and how high each lies among the others, from 0 to 1.</summary>
    private static (Vector2 At, float Height)[] Strewn(Sketch page, int count, float reach) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    var (sin, cos) = MathF.SinCos(i * Scalar.GoldenAngle * Scalar.DegToRad);
                    var share = MathF.Sqrt((i + 0.5f) / count);
                    // The height has nothing to do with the place, so sorting by it mixes the
                    // spiral up.
                    return (new Vector2(sin, cos) * (share * reach), page.Random.Value);
                }),
        ];

    private static void DrawRose(Sketch page)
    {
        // The rings go from the outermost to the heart, each over the one before. In each petal
        // the paler circle is 0.9 smaller and 0.9 further out, so both end at the same distance,
        // 22.5 in the first ring, and the darker one shows as a crescent on the inner side.
        foreach (
            var (count, reach, radius, shade) in new[]
            {
                (7, 13.5f, 9f, 0.3f),
                (6, 9.5f, 8f, 0.16f),
                (5, 5.8f, 6.4f, 0.05f),
                (3, 2.6f, 4.6f, 0.14f),
            }
        )
            page.At(
                0,
                0,
                ring =>
                    ring.Around(
                        0,
                        0,
                        count,
                        petal =>
                            petal
                                .Circle(0, -reach, radius, Colour.White.Darker(shade + 0.16f))
                                .Circle(0.3f, -reach - 0.9f, radius - 0.9f, Colour.White.Darker(shade))
                    ),
                turn: count * 31
            );
        page.Path("M-2 0 C-2 -3 2.4 -3 2.2 0 C2 2 -1 1.8 -0.6 0", Colour.White.Darker(0.4f), 0.8f);
    }

    /// <summary>From its stalk at the bottom to its tip.</summary>
    private static void DrawBlade(Sketch page)
    {
        const string Edge = "M0 25 C-9 25 -22 15 -21 2 C-20 -9 -8 -16 0 -24 C8 -16 20 -9 21 2 C22 15 9 25 0 25";
        // The smaller copy leaves a darker rim, and the last path shades the right half, as if the
        // leaf were folded along its middle.
        page.Path(Edge, Colour.White.Darker(0.26f))
            .At(0, -0.4f, leaf => leaf.Path(Edge, Colour.White.Darker(0.06f)), scale: 0.94f)
            .Path("M0 -22 C8 -15 18 -8 19 2 C20 14 9 23 0 24 Z", Colour.White.Darker(0.13f));
        // Six veins on each side, from 21 up to -10.5. They reach 18 units out until 11 and then
        // shorten with the leaf, to about 5 at the last. Without the Max, a negative number raised
        // to 1.7 would give NaN in the path.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var y = 21f; y > -12; y -= 6.3f)
            {
                // Between two veins the leaf bulges: it lies in the shade above one, and catches the light below it.
                var reach = side * 18 * (1 - MathF.Pow(MathF.Max(11 - y, 0) / 26, 1.7f));
                // The vein itself comes last, to cover the seam between the light and the shade.
                Vein(y + 1.5f, Colour.White.Lighter(0.9f).WithAlpha(0.3f), 2.2f);
                Vein(y - 1.2f, Palette.Ink.WithAlpha(0.13f), 1.9f);
                Vein(y, Colour.White.Darker(0.02f), 0.75f);
                // Twigs branch off at 40 and 68 percent of the reach, where 9 times the square
                // roughly follows the vein's rise: 1.44 at 0.4. The invariant format keeps decimal
                // commas out of the path.
                foreach (var along in (ReadOnlySpan<float>)[0.4f, 0.68f])
                    page.Path(
                        FormattableString.Invariant(
                            $"M{reach * along} {y - 9 * along * along} q{side * 1.6f} 1 {side * 2.6f} 2.8"
                        ),
                        Colour.White.Darker(0.02f).WithAlpha(0.7f),
                        0.35f
                    );

                void Vein(float from, Colour colour, float thickness) =>
                    page.Path(
                        FormattableString.Invariant($"M0 {from} Q{reach * 0.55f} {from - 1.5f} {reach} {from - 9}"),
                        colour,
                        thickness
                    );
            }
        // Drawn after the veins, so that it hides where they meet.
        page.Path("M0.7 25 L0.5 -20", Palette.Ink.WithAlpha(0.2f), 1.6f).Path("M0 25 L0 -20", Colour.White, 1.2f);
    }

    /// <summary>Seeds on their stalks, each under a parasol of hairs.</summary>
    private static void DrawClock(Sketch page)
    {
        const int Seeds = 62;
        page.Circle(0, 0, 4.5f, Palette.Linen.Darker(0.25f));
        for (var i = 0; i < Seeds; i++)
        {
            var share = MathF.Sqrt((i + 0.5f) / Seeds);
            var (sin, cos) = MathF.SinCos(i * Scalar.GoldenAngle * Scalar.DegToRad);
            // Those at the rim are seen from the side, and those in the middle from above.
            var hairs = Palette.China.Darker(0.14f * (1 - share));
            // The stalk stops at 18, under the seed's disc at 18.5. Seeds further out are drawn
            // later and lie over the inner ones.
            page.Line(0, 0, sin * share * 18, -cos * share * 18, Palette.Linen.Darker(0.1f), 0.5f)
                .At(
                    sin * share * 18.5f,
                    -cos * share * 18.5f,
                    seed =>
                        seed.Circle(0, 0, 2, hairs.Darker(0.12f).WithAlpha(0.75f))
                            .Around(0, 0, 9, hair => hair.Line(0, 0, 0, -3.6f, hairs, 0.6f))
                            .Circle(0, 0, 0.6f, Palette.Linen.Darker(0.3f)),
                    i * 40
                );
        }
    }

    private static void DrawSunflower(Sketch page)
    {
        const string Petal = "M-3 -9 C-5 -15 -3 -20 0 -24 C3 -20 5 -15 3 -9 Z";
        // Fifteen petals stand 24 degrees apart, so the turn of 12 shows the back ring in the gaps
        // of the front one. The brown disc then covers the petals' feet, which start at 9.
        page.At(0, 0, ring => ring.Around(0, 0, 15, petal => petal.Path(Petal, Palette.Orange)), turn: 12)
            .Around(
                0,
                0,
                15,
                petal => petal.Path(Petal, Palette.SafetyYellow).Path("M0 -12 L0 -20", Palette.Orange, 0.5f)
            )
            .Circle(0, 0, 11.5f, Palette.Soil)
            .Circle(0, 0, 6, Palette.Walnut);
        // Starting at 4 leaves the middle bare to a radius of 1.7, and the last seed lies at 11.2,
        // by the disc's edge. The colour changes at seed 50, where the reach is about 6, the
        // radius of the inner disc.
        for (var seed = 4; seed < 170; seed++)
        {
            var (sin, cos) = MathF.SinCos(seed * Scalar.GoldenAngle * Scalar.DegToRad);
            var reach = 0.86f * MathF.Sqrt(seed);
            page.Circle(sin * reach, cos * reach, 0.42f, seed < 50 ? Palette.Mustard.Darker(0.3f) : Palette.Oak);
        }
    }

    /// <summary>Three petals side by side, which meet again round the back.</summary>
    private static void DrawTulip(Sketch page)
    {
        // Fills the cup below the petals' shoulders, so that only the rim above 24 has gaps.
        page.Box(0, 24, Cell, Cell - 24, Colour.White.Darker(0.22f));
        // Two darker petals at 8.3 and 25 go behind three at 0, 16.7 and 33.3, and fill the gaps
        // between them. Each petal starts 1 unit left of its place, which for the first lies
        // beyond the cell, but within the margin of 0.02 times 50 that the shapes leave out.
        foreach (var (from, shade) in new[] { (Cell / 6, 0.22f), (0f, 0f) })
            for (var x = from; x < Cell - 10; x += Cell / 3)
                page.At(
                    x,
                    0,
                    petal =>
                        petal
                            .Path(
                                "M-1 50 L-1 20 C-1 10 4.5 6 8.3 1.5 C12.1 6 17.7 10 17.7 20 L17.7 50 Z",
                                Colour.White.Darker(shade + 0.13f)
                            )
                            .Path(
                                "M0.6 50 L0.6 21 C0.8 12 5 8 8.3 4.4 C11.6 8 15.9 12 16.1 21 L16.1 50 Z",
                                Colour.White.Darker(shade)
                            )
                            .Path(
                                "M5.4 46 C4.6 28 5.8 16 8.3 10 C10.8 16 12 28 11.2 46 Z",
                                Colour.White.Darker(shade + 0.07f)
                            )
                            .Path(
                                "M8.3 48 L8.3 12 M3.2 46 Q1.9 28 4.6 17 M13.4 46 Q14.7 28 12 17 M5.6 46 Q5 30 6.7 19 M11 46 Q11.6 30 9.9 19",
                                Colour.White.Darker(shade + 0.16f),
                                0.4f
                            )
                );
    }
}
