/*
 * Paints the pictures of the town map: the large chart and the round pages for places known only
 * by hearsay. Paint lays the chart down in layers, from the land through roads, town and outer
 * lands to the lettering, and each layer covers what is below it. Positions are in page units, 100
 * across and 50 down, with y growing downwards. TownMap hands over the names and middles of its
 * buttons, but the roads and trails repeat those positions as numbers of their own.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Locations.SecretRoom;

/// <summary>
/// The chart behind the map's buttons. The town is painted in oils; of the lands around it, where no cat has been yet,
/// there are only drawings in ink.
/// </summary>
internal static class TownChart
{
    /// <summary>
    /// TownMap uses this too, for the inactive buttons of hearsay places, so that they blend into
    /// the chart.
    /// </summary>
    public static readonly Colour Parchment = Colour.Lerp(Palette.Linen, Palette.Butter, 0.4f);

    /// <summary>Of the drawings.</summary>
    private static readonly Colour Sepia = Palette.Walnut.Darker(0.25f);

    /// <param name="names">With the middle of each place's button.</param>
    public static ImageTexture Paint(IReadOnlyList<(string Name, float X, float Y)> names) =>
        Sketch.Paint(
            nameof(TownChart),
            2048,
            1024,
            page =>
            {
                // Only the land goes through the oil brush. The rest is drawn afterwards, straight
                // onto the page, and so keeps its sharp lines.
                page.InOils(PaintLand, brush: 2.4f);
                DrawRoads(page);
                DrawTown(page);
                DrawOuterLands(page);
                page.Text("Where to, puss?", 50, 4.6f, 4.6f, Sepia)
                    .Path("M32 7.6 Q50 9.4 68 7.6", Palette.Tomato, 0.5f)
                    .Text("Your tasks open padlocks. The rest is hearsay.", 38, 46.6f, 2.5f, Sepia, maxWidth: 60)
                    .Border(0.8f, 0.35f, Sepia)
                    .Border(1.6f, 0.15f, Sepia);
                // Labels come last, so that no road or tree runs over a name. A button of 0.1 m on
                // a map of 2.2 m reaches about 4.5 units down from its middle, and the strip's
                // upper edge lies at 6.9 - 1.7 = 5.2, just clear of it.
                foreach (var (name, x, y) in names)
                    Label(page, name, x, y + 6.9f);
            }
        );

    /// <summary>A place that is known only by hearsay, as somebody drew it.</summary>
    public static ImageTexture Hearsay(string name, Action<Sketch> draw) =>
        Sketch.Paint(
            (nameof(Hearsay), name),
            256,
            256,
            page =>
                page.Circle(50, 50, 49, Parchment)
                    .Circle(50, 50, 45, Sepia.WithAlpha(0.7f), 1.2f)
                    .At(
                        15,
                        15,
                        small => small.InShadesOf(Sepia, Parchment, ink => ink.Outlined(Palette.Ink, 2.4f, draw)),
                        scale: 0.7f
                    )
        );

    private static void PaintLand(Sketch page)
    {
        // Later shapes lie on earlier ones. The sea is laid twice, the second time further from
        // the shore and stronger, so that it deepens; the meadow's pale outer shape likewise
        // leaves a soft rim round the green one.
        page.Fill(Parchment)
            // The sea, the beach and the ice are only washed in.
            .Path("M84 0 Q90 14 78 24 Q72 30 79 38 Q82 45 76 50 H100 V0 Z", Wash(Palette.SkyBlue, 0.5f))
            .Path("M90 0 Q96 16 84 26 Q79 32 85 40 Q87 46 83 50 H100 V0 Z", Wash(Palette.SkyBlue, 0.75f))
            .Path("M0 0 H18 Q21 18 0 26 Z", Wash(Palette.Frost, 0.7f))
            .Path("M74 27 Q70 31 76 39 Q79 45 73 50 H64 Q66 38 62 31 Q68 30 74 27", Wash(Palette.Mustard, 0.35f))
            // The town's meadows, which end where the painter's knowledge did.
            .Path("M30 10 Q44 4 60 9 Q70 14 67 24 Q60 30 63 38 Q58 46 44 44 Q31 45 29 36 Q34 27 30 10", Meadow(0.3f))
            .Path("M32 12 Q45 7 58 11 Q67 15 64 23 Q57 30 60 37 Q55 43 44 41.5 Q33 43 31 36 Q36 27 32 12", Meadow(0))
            .Path("M33 26 Q44 20 62 25 Q57 30 59 34 Q46 27 32 33 Z", Meadow(-0.16f))
            .Path("M34 40 Q46 35 58 40 Q54 43 44 41.5 Q37 42.6 34 40", Meadow(-0.12f))
            // A brook runs through it, down to the sea.
            .Path("M30 21 Q40 28 50 25.5 T66 27 T80 29", Palette.SkyBlue.Darker(0.1f), 1.9f)
            .Path("M30 21 Q40 28 50 25.5 T66 27 T80 29", Palette.SkyBlue.Lighter(0.25f), 0.8f);

        // A strength of 0 would leave bare parchment and 1 the full paint.
        static Colour Wash(Colour paint, float strength) => Colour.Lerp(Parchment, paint, strength);

        // Above 0 the green fades towards the parchment, with 0.15 on top: 0.3 mixes in 0.45 of
        // it. At 0 the green stays as it is, and below 0 it darkens, by 0.16 for -0.16.
        static Colour Meadow(float paleness) =>
            paleness > 0
                ? Colour.Lerp(Palette.SpringGreen, Parchment, paleness + 0.15f)
                : Palette.SpringGreen.Darker(-paleness);
    }

    private static void DrawRoads(Sketch page)
    {
        // Runs through the middles of the house (50, 35), the garage (36, 35), the street (43, 17)
        // and the butcher (59, 18), as TownMap sets them. If a place moves there, this path and
        // the trails below must follow.
        const string Known = "M50 35 H36 L43 17 L59 18";
        // The same line three times, each narrower than the last: a dark edge, the road and its
        // lighter middle.
        page.Path(Known, Palette.Walnut.WithAlpha(0.45f), 2.3f)
            .Path(Known, Palette.Linen, 1.8f)
            .Path(Known, Palette.Cream, 1);

        // Whoever went further left nothing but prints.
        Trail(page, (36, 35), (22, 33));
        Trail(page, (22, 33), (10, 13));
        Trail(page, (43, 17), (27, 14));
        Trail(page, (50, 35), (69, 36));
        Trail(page, (59, 18), (78, 15));
    }

    /// <summary>
    /// Sets paw prints along the straight line between two places, left and right by turns. A line
    /// of 11 units or less gets none, as both ends are kept clear.
    /// </summary>
    private static void Trail(Sketch page, (float X, float Y) from, (float X, float Y) to)
    {
        // Kept free at both ends, as the line starts and stops in the middle of a button, whose
        // radius is about 4.5 units.
        const float Clear = 5.5f;
        const float Stride = 1.7f;
        var (start, way) = (new Vector2(from.X, from.Y), new Vector2(to.X - from.X, to.Y - from.Y));
        var along = way.Normalized;
        // With y pointing down, this gives 0 degrees for a trail that goes up the page, 90 for one
        // to the right and 180 for one going down.
        var turn = MathF.Atan2(along.X, -along.Y) * Scalar.RadToDeg;
        var side = 1;
        // From (36, 35) to (22, 33) the way is about 14.1 long, so prints must lie before 8.6:
        // there is one at 5.5 and one at 7.2.
        for (var at = Clear; at < way.Length() - Clear; at += Stride)
        {
            // Half a unit off the line, to the side that changes with each print.
            var print = start + along * at + along.Perpendicular * (0.5f * side);
            page.At(print.X, print.Y, paw => paw.Paw(0, 0, 0.62f, Sepia), turn);
            side = -side;
        }
    }

    private static void DrawTown(Sketch page)
    {
        (float X, float Y, float Size, Colour Leaves)[] trees =
        [
            (35, 14, 1.7f, Palette.Leaf),
            (37.4f, 12.6f, 1.4f, Palette.Forest),
            (50.5f, 11.4f, 1.6f, Palette.Leaf),
            (51.4f, 21, 1.2f, Palette.Pink),
            (36, 24, 1.5f, Palette.Forest),
            (58, 29, 1.5f, Palette.Leaf),
            (60.3f, 30.4f, 1.2f, Palette.Forest),
            (43, 30, 1.5f, Palette.Pink),
            (56.5f, 39, 1.4f, Palette.Leaf),
            (64, 21, 1.3f, Palette.Leaf),
        ];
        // The shadow is drawn before its tree, a little to the right and at the foot, so that the
        // trunk covers part of it.
        foreach (var (x, y, size, leaves) in trees)
            page.Oval(x + size * 0.5f, y + size * 2, size * 1.1f, size * 0.3f, Palette.Forest.WithAlpha(0.5f))
                .Tree(x, y, size, leaves);
        // A bridge over the brook.
        page.Path("M38.2 24.2 L40.9 26.3 M40.2 22.4 L42.9 24.2", Palette.Walnut, 0.7f);
    }

    /// <summary>
    /// Hills, firs, the fish and the rose are drawn round the point (0, 0), and At moves, scales or
    /// turns them into place. One shape can thus be repeated from a list of positions.
    /// </summary>
    private static void DrawOuterLands(Sketch page)
    {
        // Mountains by the ice, firs by the mill, waves on the sea.
        foreach (var (x, y, size) in new[] { (5f, 27f, 1.1f), (9f, 28.4f, 0.8f), (14f, 26.6f, 1f), (18f, 5f, 0.8f) })
            page.At(
                x,
                y,
                hill =>
                    hill.Path("M-3 2 Q-1.6 -1 0 -3 Q1.4 -1.4 3 2", Sepia, 0.3f)
                        .Path("M0 -3 L0.6 -0.4 M0.8 -1.8 L1.2 0.4 M1.6 -0.6 L1.9 1.1", Sepia, 0.18f),
                scale: size
            );
        foreach (
            var (x, y) in new[] { (4f, 33.4f), (7f, 34.6f), (11.5f, 33.2f), (14f, 42.6f), (17f, 43.6f), (28.4f, 26f) }
        )
            page.At(
                x,
                y,
                fir => fir.Path("M0 -2.4 L-1.2 -0.4 H-0.5 L-1.6 1.4 H1.6 L0.5 -0.4 H1.2 Z M0 1.4 V2.4", Sepia, 0.25f),
                scale: 0.8f
            );
        // Each wave is a rise and a dip, 4 units wide, with a shorter crest 1 unit below. For (90,
        // 9) the long line runs from 88 to 92.
        foreach (var (x, y) in new[] { (90f, 9f), (94f, 20f), (87f, 24f), (95f, 29f), (82f, 45f), (94.5f, 46.5f) })
            page.Path($"M{x - 2} {y} q1 -1.2 2 0 t2 0 M{x - 1} {y + 1} q1 -1.2 2 0", Sepia.WithAlpha(0.7f), 0.25f);
        page.At(94, 14, fish => fish.Fish(0, 0, 2, Sepia.WithAlpha(0.55f)), turn: -12);

        // A rose of the winds, in whose middle sits a cat.
        page.At(
            7,
            41.6f,
            rose =>
                rose.Circle(0, 0, 3, Sepia, 0.2f)
                    .Around(0, 0, 4, ray => ray.Path("M0 -4.2 L0.8 -1.4 H-0.8 Z", Sepia))
                    .Circle(0, 0, 1.9f, Parchment)
                    .CatFace(0, 0.2f, 1.4f, Palette.Ginger)
        );
    }

    /// <summary>A strip of paper that is glued on.</summary>
    private static void Label(Sketch page, string name, float x, float y)
    {
        // Half the strip's width, which grows with the name: 4.65 for House and 7.4 for
        // Lighthouse. The text itself is held to 11 units.
        var half = 1.9f + name.Length * 0.55f;
        page.At(
            x,
            y,
            strip =>
                strip
                    .Path($"M{-half} -1.3 L{half + 0.2f} -1.6 L{half} 1.9 L{-half - 0.2f} 2 Z", Sepia.WithAlpha(0.4f))
                    .Path($"M{-half} -1.6 L{half} -1.7 L{half - 0.2f} 1.6 L{-half + 0.1f} 1.7 Z", Palette.Cream)
                    .Text(name, 0, 0, 2.3f, Sepia, maxWidth: 11)
        );
    }
}
