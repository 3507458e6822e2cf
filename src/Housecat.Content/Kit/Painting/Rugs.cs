/*
 * Paints rugs, a stair carpet and a fringe, mostly by using their symmetry. Quarter puts the rug's
 * corner at the page's upper left and its middle at the lower right, and relies on mirroring for
 * the rest. RoundQuarter puts the middle in the lower left corner and is continued by turning.
 * Runner and Fringe repeat, so whatever crosses a repeating edge is drawn at both ends. Sizes
 * given in metres are turned into page units or counts before drawing starts. Later shapes cover
 * earlier ones, so grounds come first and rings are painted from the outside in.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>
/// Rugs are alike in all four quarters. So only one is painted, fine enough for a cat that sits on it.
/// </summary>
public static class Rugs
{
    /// <summary>A knotted rug's upper left quarter, to be mirrored. Its size is in metres.</summary>
    public static ImageTexture Quarter(float width, float depth, Colour field, Colour border)
    {
        // So that its tufts are as wide as those of any other rug.
        const float PixelsInMetre = Sketch.TuftWidth / 0.0075f;

        // Drawn in hundredths of the rug's shorter side.
        var (halfWidth, halfDepth) = (50 * MathF.Max(width / depth, 1), 50 * MathF.Max(depth / width, 1));
        // A rug of 2 by 1.5 m has halves of 66.7 and 50, and a scale of 1.5 stretches the 66.7
        // over the page's 100 units. The page then covers 1 m, so Selvedge is told that a metre is
        // 100 units. The cord is added after Tufted, so that it is not turned into pile. Width and
        // depth must both be above zero, as each is divided by the other.
        return Sketch.Paint(
            (nameof(Quarter), width, depth, field, border),
            (int)(PixelsInMetre * width / 2),
            (int)(PixelsInMetre * depth / 2),
            page =>
                Selvedge(
                    page.Tufted(pile => pile.At(0, 0, Draw, scale: Sketch.Width / halfWidth)),
                    Sketch.Width * 2 / width,
                    border
                ),
            TextureWrap.Mirror
        );

        // Works in hundredths of the shorter side, from the rug's corner at 0, 0 to its middle at
        // halfWidth, halfDepth. Shapes that cross the middle are drawn whole, and the page's edge
        // cuts them where the mirror image takes over.
        void Draw(Sketch rug)
        {
            const float Border = 15;

            // Cream would be lost on cream.
            var thread = border == Palette.Cream ? field : Palette.Cream;
            // The outlined boxes are as wide and deep as the whole rug, so that their right and
            // lower lines fall beyond the page. Only the upper and left lines show, and mirroring
            // closes the frame.
            rug.Box(0, 0, halfWidth, halfDepth, border)
                .Box(Border, Border, halfWidth, halfDepth, field)
                .Box(Border, Border, halfWidth * 2, halfDepth * 2, thread, outline: 1.5f)
                .Box(3, 3, halfWidth * 2, halfDepth * 2, thread, outline: 1);
            // The row at 9 runs midway between the outer line at 3 and the field at 15. Steps also
            // starts at 9, so this loop and the next both paint the corner blossom, one exactly
            // over the other.
            foreach (var x in Steps(halfWidth))
                Blossom(x, 9, 3.6f, thread, Palette.Mustard);
            foreach (var y in Steps(halfDepth))
                Blossom(9, y, 3.6f, thread, Palette.Mustard);

            // Counted over the whole width of the field, not over this quarter, so that an odd
            // count puts one medallion on the rug's middle. For a half of 66.7 the field is 103.3
            // long, which gives one, centred at 66.7. In a long rug those past the middle fall off
            // the page and are supplied by the mirror.
            var medallions = Math.Max((int)((halfWidth - Border) * 2 / 84), 1);
            var length = (halfWidth - Border) * 2 / medallions;
            for (var i = 0; i < medallions; i++)
            {
                // Half a length less 5 keeps neighbours apart, and 42 is the longest reach. As
                // halfWidth is at least 50, the length is at least 70 and the reach at least 30,
                // so the division by it below can't fail.
                var (x, reach) = (Border + (i + 0.5f) * length, MathF.Min(length / 2 - 5, 42));
                Diamond(x, reach, 29, border);
                // Rise shrinks in the same ratio as reach, so the inner line stays parallel to the
                // diamond's edge: a reach of 42 by 29 becomes 36 by 24.9.
                Diamond(x, reach - 6, 29 * (1 - 6 / reach), thread, outline: 1);
                rug.Around(x, halfDepth, 8, ray => ray.Leaf(0, -6, 12, Palette.Butter));
                Blossom(x, halfDepth, 7.5f, field, Palette.Mustard);
            }
            // One spray more than there are medallions, as they stand between medallions and at
            // both ends of the field. The clamp moves the end ones inwards: the first would lie on
            // the border at 15 and is put at 29.
            for (var i = 0; i <= medallions; i++)
            {
                var x = Scalar.Clamp(Border + i * length, Border + 14, halfWidth * 2 - Border - 14);
                rug.Around(x, Border + 13, 4, ray => ray.Leaf(0, -1.5f, 7.5f, Palette.Butter))
                    .Circle(x, Border + 13, 2, border);
            }

            // Written with the invariant culture, since a decimal comma would be read as a
            // separator in the path. Without an outline the diamond is filled.
            void Diamond(float x, float reach, float rise, Colour colour, float outline = 0) =>
                rug.Path(
                    FormattableString.Invariant(
                        $"M{x} {halfDepth - rise} L{x + reach} {halfDepth} L{x} {halfDepth + rise} L{x - reach} {halfDepth} Z"
                    ),
                    colour,
                    outline
                );

            // With as many petals on each side of both its axes.
            void Blossom(float x, float y, float radius, Colour petals, Colour heart) =>
                rug.Around(x, y, 8, petal => petal.Oval(0, -radius * 0.62f, radius * 0.24f, radius * 0.4f, petals))
                    .Circle(x, y, radius * 0.32f, heart);
        }

        // From the corner to the middle, which lies between two.
        static IEnumerable<float> Steps(float half)
        {
            // Matches the 9 at which both rows of blossoms lie, so that they meet in the corner.
            const float First = 9;
            // Finds the count whose spacing comes nearest to 12, then stretches it so that the
            // last step ends half a space before the middle. For a half of 66.7 that is 5 steps of
            // 10.5, the last at 61.4. Its mirror image lies at 71.9, again 10.5 further on.
            var count = (int)((half - First) / 12 + 0.5f);
            for (var i = 0; i <= count; i++)
                yield return First + i * (half - First) / (count + 0.5f);
        }
    }

    /// <summary>A stair carpet, as wide as its page and as long as you like.</summary>
    public static Finish Runner(Colour field) =>
        Sketch.Paint(
            (nameof(Runner), field),
            2 * Sketch.PileSize,
            2 * Sketch.PileSize,
            page =>
                page.Tufted(pile =>
                {
                    var (dark, pale) = (field.Darker(0.5f), Palette.Butter);
                    pile.Fill(field);
                    // The two edges mirror each other: the dark bands cover 0 to 15 and 85 to 100,
                    // and the pale lines lie at 15 and 83 and at 2 and 96, each 2 wide.
                    foreach (var x in (ReadOnlySpan<float>)[0, Sketch.Width - 15])
                        pile.Box(x, 0, 15, Sketch.Width, dark)
                            .Box(x == 0 ? 15 : x - 2, 0, 2, Sketch.Width, pale)
                            .Box(x == 0 ? 2 : 96, 0, 2, Sketch.Width, pale);
                    // Starts half a step from the edge, so the flowers at 12.5 and 87.5 are also
                    // 25 apart across the seam.
                    for (var y = 12.5f; y < Sketch.Width; y += 25)
                        pile.Flower(9, y, 4, pale, Palette.Mustard).Flower(91, y, 4, pale, Palette.Mustard);
                    // The diamonds at 0 and 100 are each cut in half by the page's edge, and
                    // together they make a whole one where the carpet repeats. Neither may be
                    // changed without the other.
                    foreach (var y in (ReadOnlySpan<float>)[0, 50, 100])
                        pile.Path($"M50 {y - 21} L72 {y} L50 {y + 21} L28 {y} Z", dark)
                            .Path($"M50 {y - 16} L66 {y} L50 {y + 16} L34 {y} Z", pale, 1.4f)
                            .Flower(50, y, 8, pale, Palette.Mustard);
                    // Side flips both the offset and the turn, which sets four leaves evenly about
                    // each diamond. Those that belong to 0 and 100 lie partly beyond the page,
                    // like their diamonds.
                    foreach (var y in (ReadOnlySpan<float>)[0, 50, 100])
                    foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        pile.Leaf(50 + side * 17, y - 13, 11, pale, side * 45)
                            .Leaf(50 + side * 17, y + 13, 11, pale, side * 135);
                }),
            TextureWrap.Repeat
        );

    /// <summary>
    /// A quarter of a rug of plaits that are sewn together in rings. Its middle is the page's lower left corner, and
    /// turned by a quarter it goes on where it ended.
    /// </summary>
    /// <param name="width">Of the whole rug, in metres.</param>
    public static ImageTexture RoundQuarter(float width, Colour first, Colour second)
    {
        const int Pixels = 512;
        const float PlaitWidth = 0.07f;
        // A rug 2 m wide has a radius of 1 m and gets 14 plaits, and small ones get at least 5.
        // The drawing uses this count and not the width, so the count goes into the key, and rugs
        // of nearly the same width share a picture.
        var plaits = Math.Max((int)(width / 2 / PlaitWidth), 5);
        return Sketch.Paint((nameof(RoundQuarter), plaits, first, second), Pixels, Pixels, Draw);

        void Draw(Sketch page)
        {
            Colour[] yarns = [first, first, Palette.Cream, second, second.Lighter(), Palette.Cream];
            var across = Sketch.Width / plaits;
            page.Fill(first.Darker(0.3f));
            // Goes from the rim inwards, because each ring begins with a full disc that would bury
            // any smaller ring painted before it. It stops one short, which leaves a middle of
            // radius across for Coil.
            for (var ring = 0; ring < plaits - 1; ring++)
            {
                var (radius, yarn) = (Sketch.Width - (ring + 0.5f) * across, yarns[ring % yarns.Length]);
                // The quarter's arc is divided by a strand's length and rounded to a whole number,
                // so that the pattern fits when the page is turned. With 14 plaits, the outer ring
                // has an arc of 151.5 and strands of 4.4, which makes 34.
                var strands = Math.Max((int)(radius * MathF.PI / 2 / (across * 0.62f) + 0.5f), 1);
                page.Circle(0, Sketch.Width, radius + across / 2, yarn.Darker(0.3f));

                // One more at each end, as the next quarter's strands lie over this one's.
                for (var i = -1; i <= strands; i++)
                {
                    // The two sides of the plait are half a step apart, so that their strands
                    // interlock and do not lie in pairs.
                    Strand(i + 0.25f, 1);
                    Strand(i + 0.75f, -1);
                }

                void Strand(float at, int side) =>
                    page.At(
                        0,
                        Sketch.Width,
                        strand =>
                        {
                            // The origin is the rug's middle and negative y points outwards. Side
                            // 1 slants from the outer edge to just past the plait's centre line,
                            // and side -1 does the reverse, so together they form chevrons.
                            var (outer, inner) = (-radius - side * across * 0.34f, -radius + side * across * 0.06f);
                            var reach = across * 0.3f;
                            strand
                                .Line(-reach, outer, reach, inner, yarn.Darker(0.2f), across * 0.5f)
                                .Line(-reach, outer, reach, inner, yarn, across * 0.38f)
                                .Line(
                                    -reach,
                                    outer - across * 0.06f,
                                    reach * 0.7f,
                                    inner - across * 0.06f,
                                    yarn.Lighter(0.18f),
                                    across * 0.07f
                                );
                        },
                        turn: 90f * at / strands
                    );
            }
            // Takes the yarn that the next ring would have had, so the sequence of colours runs on
            // to the middle.
            Coil(page, yarns[(plaits - 1) % yarns.Length], across);
        }
    }

    /// <summary>The cord that a round rug begins with: a plait would not bend so far.</summary>
    private static void Coil(Sketch page, Colour yarn, float radius)
    {
        const int Turns = 3;
        var cord = radius / Turns;
        page.Circle(0, Sketch.Width, radius, yarn.Darker(0.3f));
        // From the outside in, for the same reason as the rings: each turn is painted as full
        // discs. The yarn's disc is 0.14 of a cord smaller than the dark one, which leaves a
        // groove between turns.
        for (var turn = Turns - 1; turn >= 0; turn--)
        {
            var middle = (turn + 0.5f) * cord;
            page.Circle(0, Sketch.Width, middle + cord * 0.5f, yarn.Darker(0.3f))
                .Circle(0, Sketch.Width, middle + cord * 0.36f, yarn);
            // The turns have 5, 3 and 1 spaces between their marks. As that grows in step with the
            // radius, the marks are equally far apart on each turn. Both 0 and 90 degrees are
            // drawn, so a mark on the seam gets one half from each quarter.
            var twists = 2 * turn + 1;
            for (var twist = 0; twist <= twists; twist++)
                page.At(
                    0,
                    Sketch.Width,
                    ply =>
                        ply.Line(
                            -cord * 0.16f,
                            -middle - cord * 0.3f,
                            cord * 0.16f,
                            -middle + cord * 0.3f,
                            yarn.Darker(0.2f),
                            cord * 0.1f
                        ),
                    turn: 90f * twist / twists
                );
        }
    }

    /// <summary>Long strands in knotted tassels, hanging down from the top edge. It repeats sideways.</summary>
    public static ImageTexture Fringe() =>
        Sketch.Paint(
            nameof(Fringe),
            512,
            256,
            page =>
            {
                const int Tassels = 5;
                const int Strands = 9;
                const float Pitch = Sketch.Width / Tassels;
                // One tassel more on each side, since strands spread past their own share of the
                // page. The seed takes i round in a circle, so tassel -1 has the strands of tassel
                // 4, and tassel 5 those of tassel 0.
                for (var i = -1; i <= Tassels; i++)
                {
                    var middle = (i + 0.5f) * Pitch;
                    for (var strand = 0; strand < Strands; strand++)
                    {
                        // The same at both ends of the page.
                        var random = new SeededRandom((i + Tassels) % Tassels * Strands + strand + 1);
                        // Steps through the nine places out of order, 0, 4, 8, 3 and so on, so
                        // that the strands overlap unevenly. Each place is used once because 4 and
                        // 9 share no factor; an even number of strands would repeat some. Side
                        // runs from -0.89 to 0.89.
                        var side = (strand * 4 % Strands + 0.5f) / Strands * 2 - 1;
                        var wool = Colour.White.Darker(random.Range(0, 0.22f));
                        var (tip, length) = (middle + side * Pitch * 0.52f, random.Range(40, 48));
                        var bend = random.Range(-2, 2);
                        // The same curve is drawn twice, dark at 2.7 and then in wool at 1.9,
                        // which leaves a rim of 0.4 on either side. Both paths must stay
                        // identical. They start at -1, above the page, so that no strand's end
                        // shows at the top.
                        page.Path(
                            FormattableString.Invariant(
                                $"M{middle + side * Pitch * 0.42f} -1 Q{middle + side} 8 {middle + side * 1.6f} 13 Q{middle + side * 7 + bend} 26 {tip + bend} {length}"
                            ),
                            wool.Darker(0.35f),
                            2.7f
                        );
                        page.Path(
                            FormattableString.Invariant(
                                $"M{middle + side * Pitch * 0.42f} -1 Q{middle + side} 8 {middle + side * 1.6f} 13 Q{middle + side * 7 + bend} 26 {tip + bend} {length}"
                            ),
                            wool,
                            1.9f
                        );
                    }
                    // The knot goes over the strands where they are gathered most tightly, near y
                    // 13. Its dark oval is slightly larger and lower than the white one and shows
                    // as a shadow beneath it.
                    page.Oval(middle, 12.6f, 4.4f, 3.4f, Colour.White.Darker(0.4f))
                        .Oval(middle, 12, 3.9f, 2.8f, Colour.White)
                        .Path(
                            FormattableString.Invariant($"M{middle - 3} 13 Q{middle} 10 {middle + 3} 11.4"),
                            Colour.White.Darker(0.25f),
                            0.6f
                        );
                }
            },
            TextureWrap.Repeat
        );

    /// <summary>The cord along a rug's upper edge, wound with yarn.</summary>
    /// <param name="metre">In units of the page.</param>
    private static Sketch Selvedge(Sketch page, float metre, Colour yarn)
    {
        const float Winding = 0.0085f;
        const float Cord = 0.013f;
        page.Box(0, 0, Sketch.Width, Cord * metre, yarn.Darker(0.45f));
        // Metre must be above zero, or x would never advance. Scaling by it lets the strokes be
        // given in metres. At 100 units to the metre, a winding comes every 0.85 units along a
        // cord 1.3 deep. The yarn is 0.0066 wide on a step of 0.0085, so the dark cord shows
        // between the windings.
        for (var x = 0f; x < Sketch.Width; x += Winding * metre)
            page.At(
                x,
                0,
                winding =>
                    winding
                        .Line(0, -0.003f, 0.004f, Cord - 0.004f, yarn, 0.0066f)
                        .Line(-0.001f, -0.003f, 0.0025f, Cord - 0.005f, yarn.Lighter(0.2f), 0.0018f),
                scale: metre
            );
        return page;
    }
}
