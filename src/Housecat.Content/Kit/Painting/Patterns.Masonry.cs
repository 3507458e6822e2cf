/*
 * Draws the finishes of built surfaces. Most lay out their units first, with Courses or loops of
 * their own, and then scatter pits, scuffs and cracks on top, so that wear runs across the joints.
 * Tinted finishes draw in near-neutral shades and pass their colour separately, while Chequer
 * paints its two colours straight into the page and keys it by both. Bricks differs: DrawBricks
 * packs clay, joints and shadows into three channels, Clay and Rim draw the single bricks from a
 * shared seed, and a shader combines the result with the Grit page.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

// What houses and yards are built of: stone, brick, tiles and plaster.
public static partial class Patterns
{
    /// <summary>
    /// One stroke for the scuffs of both Slabs and Blockwork, so an edit here changes both.
    /// </summary>
    private const string Scuff = "M-8 0 Q-3 -0.8 1 -0.2 T8 0.5";

    /// <summary>Glazed, with cushioned edges and a few hairline cracks.</summary>
    public static Finish Tiles(Colour glaze, float size = 0.15f) =>
        Tinted(
            nameof(Tiles),
            glaze,
            size * 4,
            page =>
                Courses(page, 4, 4, gap: 1, Plain.Darker(0.24f), variety: 0.05f, stagger: 0, Plain, worn: 0.28f)
                    .Scatter(
                        34,
                        8,
                        crack =>
                            crack.Path(
                                "M-7 1 L-4.4 0 L-2 0.8 L0.6 -0.5 L3 0.4 L6.6 -1 M-2 0.8 L-1 3.6 L0.4 5",
                                Palette.Walnut.WithAlpha(0.1f),
                                0.07f
                            )
                    )
                    .Scatter(160, 1, pit => pit.Oval(0, 0, 0.13f, 0.1f, Palette.Walnut.WithAlpha(0.2f)))
                    .Scatter(40, 6, wipe => wipe.Path("M-5 0 Q0 -1.6 5 0", Palette.Ink.WithAlpha(0.018f), 1.6f)),
            pixels: 768
        );

    /// <summary>Laid in squares, scuffed by feet and chair legs.</summary>
    public static Finish Chequer(Colour light, Colour dark, float size = 0.3f) =>
        Repeating(
            (nameof(Chequer), light, dark),
            size * 2,
            page =>
            {
                // This fill is the joint. Squares of 49 at a pitch of 50 leave one unit of it
                // between them, and the half unit at each edge of the page joins with the next
                // repeat to make the same width.
                page.Fill(Colour.Lerp(light, dark, 0.5f).Darker(0.25f));
                for (var i = 0; i < 4; i++)
                {
                    // Counts across, then down, in whole numbers before the half unit is added: 0
                    // is at (0.5, 0.5), 1 at (50.5, 0.5), 2 at (0.5, 50.5) and 3 at (50.5, 50.5).
                    // Squares 0 and 3 are the light diagonal.
                    var (x, y, clay) = (i % 2 * 50 + 0.5f, i / 2 * 50 + 0.5f, i is 0 or 3 ? light : dark);
                    // Each box leaves a strip of the one before it: 0.4 of dark along the right
                    // and bottom, then 0.4 of light along the left and top. Together they look
                    // like a raised edge lit from the upper left.
                    page.Box(x, y, 49, 49, clay.Darker(0.1f), round: 2)
                        .Box(x, y, 48.6f, 48.6f, clay.Lighter(0.16f), round: 2)
                        .Box(x + 0.4f, y + 0.4f, 48.2f, 48.2f, clay, round: 2);
                }
                Mottle(page, 0.025f)
                    .Scatter(700, 1, pit => pit.Oval(0, 0, 0.2f, 0.14f, Palette.Walnut.WithAlpha(0.14f)))
                    .Scatter(500, 1, fleck => fleck.Oval(0, 0, 0.2f, 0.14f, Palette.China.WithAlpha(0.25f)))
                    .Scatter(
                        70,
                        8,
                        scuff => scuff.Path("M-7 0 Q-2 -1 2 0 T7 0.4", Palette.Walnut.WithAlpha(0.09f), 0.16f)
                    )
                    .Scatter(40, 8, scuff => scuff.Path("M-6 0 Q0 -1 6 0", Palette.China.WithAlpha(0.22f), 0.2f));
            },
            Fine
        );

    /// <summary>Rough ones with worn edges, in joints full of sand. Bricks.glsl gives them their colours.</summary>
    public static Finish Bricks(Colour clay)
    {
        // The page holds no clay colour, and neither does the material's key. The colour travels
        // in the Finish instead, so nothing inside the factory below may depend on it.
        var courses = Sketch.Paint(nameof(Bricks), Finest, Finest, DrawBricks, TextureWrap.Repeat);
        return new(
            Materials.Get(
                (nameof(Bricks), courses),
                () =>
                {
                    var material = Materials.Textured(courses).DrawnBy(BricksShader);
                    // The name has to match the texture that the shader reads.
                    material.SetTexture("_Grit", Grit);
                    return material;
                }
            ),
            clay,
            Repeat: 1.04f
        );
    }

    /// <summary>Polished, with veins.</summary>
    public static Finish Marble(Colour stone) =>
        Tinted(
            nameof(Marble),
            stone,
            metres: 0.9f,
            page =>
                page.Fill(Plain.Darker(0.02f))
                    .Scatter(40, 18, cloud => cloud.Oval(0, 0, 17, 6, Palette.Slate.WithAlpha(0.035f)), maxTurn: 40)
                    .Scatter(40, 18, cloud => cloud.Oval(0, 0, 15, 5, Plain.WithAlpha(0.3f)), maxTurn: 40)
                    .Scatter(9, 30, vein => Vein(vein, 1.4f, 0.07f), maxTurn: 30)
                    .Scatter(9, 30, vein => Vein(vein, 0.3f, 0.28f), maxTurn: 30)
                    .Scatter(9, 30, vein => Vein(vein, 0.16f, 0.24f), maxTurn: 60),
            Finest
        );

    /// <summary>
    /// Four by four slabs over 2 metres make each 0.5 metres, with every other course shifted by
    /// half a slab. Gritty weathers them after they are laid, and the cracks come last so that no
    /// pit interrupts them.
    /// </summary>
    public static Finish Paving(Colour stone) =>
        Tinted(
            nameof(Paving),
            stone,
            metres: 2,
            page =>
                Gritty(
                        Courses(page, 4, 4, gap: 0.9f, Plain.Darker(0.37f), 0.12f, stagger: 0.5f, Plain, worn: 0.35f),
                        mottled: 0.04f,
                        pits: 900,
                        width: 0.16f,
                        dark: 0.1f,
                        pale: 0.3f
                    )
                    .Scatter(
                        16,
                        5,
                        crack =>
                            crack.Path(
                                "M-4 0 L-2.4 0.7 L-1 0.2 L1 1 L2.6 0.6 L4 1.4",
                                Palette.Walnut.WithAlpha(0.2f),
                                0.12f
                            )
                    ),
            Finest
        );

    /// <summary>Cast slabs with narrow joints, for floors that are hosed down.</summary>
    public static Finish Slabs(Colour stone, float size = 0.8f) =>
        Tinted(
            nameof(Slabs),
            stone,
            size * 2,
            page =>
                Gritty(
                        Courses(page, 2, 2, gap: 0.7f, Plain.Darker(0.42f), 0.06f, stagger: 0, Plain, worn: 0.25f),
                        mottled: 0.045f,
                        pits: 1600,
                        width: 0.13f,
                        dark: 0.11f,
                        pale: 0.4f
                    )
                    .Scatter(60, 9, scuff => scuff.Path(Scuff, Palette.Ink.WithAlpha(0.045f), 0.3f))
                    .Scatter(
                        7,
                        9,
                        crack =>
                            crack.Path(
                                "M-8 0 L-5 1.2 L-3 0.5 L0 1.8 L3 1 L5 2 L8 1.5 M0 1.8 L1 4",
                                Palette.Walnut.WithAlpha(0.25f),
                                0.12f
                            )
                    ),
            Finest
        );

    /// <summary>Breeze blocks under thick paint, knocked and scuffed by what was leant against them.</summary>
    public static Finish Blockwork(Colour paint) =>
        Tinted(
            nameof(Blockwork),
            paint,
            metres: 0.84f,
            page =>
                Gritty(
                        Courses(page, 4, 2, gap: 1.3f, Plain.Darker(0.2f), 0.05f, stagger: 0.5f, Plain, worn: 0.5f),
                        mottled: 0.03f,
                        pits: 900,
                        width: 0.3f,
                        dark: 0.07f,
                        pale: 0.5f
                    )
                    .Scatter(30, 9, scuff => scuff.Path(Scuff, Palette.Ink.WithAlpha(0.1f), 0.4f), maxTurn: 25)
                    .Scatter(
                        14,
                        2,
                        chip => chip.Path("M-1.2 0 L-0.4 -0.9 L1 -0.5 L0.8 0.7 L-0.5 0.8 Z", Plain.Darker(0.3f))
                    ),
            Fine
        );

    public static Finish Shingles(Colour clay) =>
        Tinted(
            nameof(Shingles),
            clay,
            metres: 1,
            page =>
            {
                // From the lowest row upwards, since each tile is 42 long at a pitch of 25 and has
                // to cover the top of those below. The extra rows and columns fill the edges: row
                // -1 starts at -40 and row 3 at 60, exactly one page of 100 apart, so the repeat
                // has no seam.
                for (var row = 4; row >= -1; row--)
                for (var column = -1; column < 5; column++)
                {
                    var (x, y) = (column * 20 + (row & 1) * 10, row * 25 - 15);
                    // Picks one of five shades, from 0.06 to 0.20 darker, shifted by two from row
                    // to row so that no column is uniform. Tiles a page apart must match: row -1,
                    // column -1 and row 3, column 4 both give 0. Adding 5 and 4 keeps the operands
                    // from going negative, as % in C# keeps the sign.
                    var tile = Plain.Darker(0.06f + (column + 5 + (row + 4) % 4 * 2) % 5 * 0.035f);
                    // Its shadow on those below, its lip in the light, and its face.
                    page.Box(x - 0.4f, y, 20.8f, 47, Palette.Ink.WithAlpha(0.07f), round: 10)
                        .Box(x - 0.2f, y, 20.4f, 44.5f, Palette.Ink.WithAlpha(0.1f), round: 10)
                        .Box(x, y, 20, 42, Plain.Darker(0.42f), round: 9)
                        .Box(x + 0.5f, y, 19, 40.6f, Colour.Lerp(tile, Plain, 0.85f), round: 9)
                        .Box(x + 0.7f, y, 18.6f, 39.6f, tile, round: 9);
                }
                page.Scatter(
                        90,
                        7,
                        streak => streak.Path("M0 -6 Q0.5 -2 0 1 T0 6", Palette.Ink.WithAlpha(0.05f), 0.7f),
                        maxTurn: 4
                    )
                    .Scatter(26, 6, stain => stain.Oval(0, 0, 5, 3, Palette.Ink.WithAlpha(0.035f)))
                    .Scatter(900, 1, pit => pit.Oval(0, 0, 0.28f, 0.2f, Palette.Ink.WithAlpha(0.13f)))
                    .Scatter(500, 1, grit => grit.Oval(0, 0, 0.24f, 0.18f, Plain.WithAlpha(0.4f)));
            },
            Fine
        );

    /// <summary>Also concrete and earth.</summary>
    public static Finish Plaster(Colour colour) =>
        Tinted(
            nameof(Plaster),
            colour,
            metres: 1.5f,
            page =>
                Mottle(page.Fill(Plain.Darker(0.02f)), 0.035f)
                    .Scatter(900, 1, grit => grit.Oval(0, 0, 0.22f, 0.14f, Palette.Ink.WithAlpha(0.07f)))
                    .Scatter(700, 1, grit => grit.Oval(0, 0, 0.24f, 0.16f, Plain.WithAlpha(0.5f))),
            Fine
        );

    /// <summary>
    /// What only a near eye sees, about a middling grey: crumbling edges in red, sand in green, pores in blue.
    /// </summary>
    private static ImageTexture Grit
    {
        get
        {
            // Half-dark, so that Speckle can pull equally far both ways and the average of each
            // channel stays near it.
            var middling = Plain.Darker(0.5f);
            return Sketch.Paint(
                nameof(Grit),
                Fine,
                Fine,
                page =>
                    page.Fill(Colour.Black)
                        .Into(Colour.Red, crumbs => Speckle(crumbs.Fill(middling), 260, 2.6f, 0.5f))
                        .Into(Colour.Green, sand => Speckle(sand.Fill(middling), 2600, 0.75f, 0.6f))
                        .Into(
                            Colour.Blue,
                            pores => Speckle(Speckle(pores.Fill(middling), 120, 5, 0.14f), 420, 0.6f, 0.7f)
                        ),
                TextureWrap.Repeat
            );
        }
    }

    /// <summary>As many dark specks as light ones.</summary>
    private static Sketch Speckle(Sketch page, int count, float size, float strength) =>
        page.Scatter(count, size, speck => speck.Oval(0, 0, size, size * 0.7f, Colour.Black.WithAlpha(strength)))
            .Scatter(count, size, speck => speck.Oval(0, 0, size, size * 0.7f, Plain.WithAlpha(strength)));

    /// <summary>
    /// How light the clay is in red, where there are bricks in green, and in blue the same a little lower and to the
    /// right, which is where they throw their shadows.
    /// </summary>
    private static void DrawBricks(Sketch page)
    {
        // Must stay even. Odd rows are shifted by half a brick, so row 11 is shifted and meets the
        // unshifted row 0 of the next repeat; an odd count would set two like rows against each
        // other.
        const int Rows = 12;
        const int Columns = 4;
        const float Width = Sketch.Width / Columns;
        const float Height = Sketch.Width / Rows;
        var even = Plain.Darker(0.4f);
        // Black leaves green and blue at nothing wherever no brick is drawn, which is what marks
        // the joints. Green and blue both take their outline from Rim with the same size and seed,
        // so a shadow has exactly the shape of its brick.
        page.Fill(Colour.Black)
            .Into(
                Colour.Red,
                clay =>
                {
                    clay.Fill(even);
                    ForEach((brick, seed) => Clay(brick, Width, Height, even, seed));
                    clay.Scatter(60, 5, soot => soot.Oval(0, 0, 4, 1.4f, Colour.Black.WithAlpha(0.05f)), maxTurn: 10);
                }
            )
            .Into(Colour.Green, joints => ForEach((brick, seed) => brick.Path(Rim(Width, Height, seed), Plain)))
            .Into(
                Colour.Blue,
                shadows =>
                    ForEach((brick, seed) => brick.At(0.16f, 0.26f, cast => cast.Path(Rim(Width, Height, seed), Plain)))
            );

        // Calls draw for each of the 48 bricks with its index as the seed, which is how the three
        // channels come to agree on every brick.
        void ForEach(Action<Sketch, int> draw)
        {
            for (var i = 0; i < Rows * Columns; i++)
            {
                var (row, column) = Math.DivRem(i, Columns);
                var left = (column + row % 2 * 0.5f) * Width;
                // In shifted rows the last brick starts at 3.5 widths and hangs over the right
                // edge. The copy one page to the left, at -0.5 widths, supplies the missing half,
                // and the shared seed makes both halves fit. For the other bricks the copy falls
                // outside the page.
                foreach (var x in (ReadOnlySpan<float>)[left, left - Sketch.Width])
                    page.At(x, row * Height, brick => draw(brick, i));
            }
        }
    }

    /// <summary>What one brick looks like, over its joints too, as those are cut out later.</summary>
    private static void Clay(Sketch page, float width, float height, Colour even, int seed)
    {
        // Seeded by the brick's index, so a brick looks the same at each painting. The draws below
        // come from one sequence, so adding or reordering one changes everything after it.
        var random = new SeededRandom(seed + 1);
        var burnt = random.Value;
        // Above 0.78 the brick is dark, from there down to 0.5 it is pale, and the rest vary
        // gently: 0.4 gives 0.136 darker, and 0.5 the most, 0.17.
        var shade =
            burnt > 0.78f ? even.Darker(0.3f)
            : burnt > 0.5f ? even.Lighter(0.13f)
            : even.Darker(burnt * 0.34f);
        page.Box(0, 0, width, height, shade);
        // The margins exceed the largest radii, 3 against 2.4 and 2.2 against 1, so that no blot
        // spills onto a neighbour.
        for (var i = 0; i < 9; i++)
            page.Oval(
                random.Range(3, width - 3),
                random.Range(2.2f, height - 2.2f),
                random.Range(0.8f, 2.4f),
                random.Range(0.3f, 1),
                (i % 2 == 0 ? shade.Darker(0.4f) : shade.Lighter(0.3f)).WithAlpha(0.16f)
            );
        // Scratches start at least 6 before the right side and are at most 4 long, so they end
        // within the brick. The pale line just under each dark one makes it look like a groove.
        for (var i = 0; i < 5; i++)
        {
            var (x, y, length) = (
                random.Range(1.5f, width - 6),
                random.Range(1.4f, height - 1.4f),
                random.Range(1.5f, 4)
            );
            page.Line(x, y, x + length, y + random.Range(-0.2f, 0.2f), shade.Darker(0.45f).WithAlpha(0.3f), 0.14f)
                .Line(x, y + 0.16f, x + length, y + 0.2f, shade.Lighter(0.35f).WithAlpha(0.3f), 0.1f);
        }
    }

    /// <summary>The outline of a brick, worn at its corners and never quite straight.</summary>
    private static string Rim(float width, float height, int seed)
    {
        // Kept free on all sides, so two bricks lie 1.1 apart. It is also more than the shadow's
        // offset of 0.16 and 0.26, which therefore stays within the brick's own cell.
        const float Joint = 0.55f;
        const float Corner = 0.5f;
        const int Steps = 7;
        var random = new SeededRandom(seed + 1);
        var path = new System.Text.StringBuilder();
        // Top, right, bottom, left: each edge begins at the corner where the last one ended, so
        // the points form a single outline.
        Edge(new(Joint, Joint), new(width - Joint, Joint));
        Edge(new(width - Joint, Joint), new(width - Joint, height - Joint));
        Edge(new(width - Joint, height - Joint), new(Joint, height - Joint));
        Edge(new(Joint, height - Joint), new(Joint, Joint));
        return path.Append('Z').ToString();

        void Edge(Vector2 from, Vector2 to)
        {
            var along = (to - from).Normalized;
            // Tests which side of the edge the middle of the brick is on, so that wear always eats
            // into the brick and never pushes it out into the joint.
            var inwards = Vector2.Dot(along.Perpendicular, new Vector2(width, height) / 2 - from) > 0 ? 1 : -1;
            // About three edges in ten lose a chip at one point, which adds 0.55 to its wear. The
            // -1 matches no step, so the other edges have none.
            var chip = random.Chance(0.3f) ? random.Range(1, Steps - 1) : -1;
            for (var i = 0; i < Steps; i++)
            {
                var wear = random.Value * 0.2f + (i == chip ? 0.55f : 0);
                // Seven points from 0 to 1, with i = 3 at 0.5; the float divisor avoids
                // whole-number division. Stopping short of both corners by Corner lets the line to
                // the next edge cut them off.
                var at =
                    Vector2.Lerp(from + along * Corner, to - along * Corner, i / (Steps - 1f))
                    + along.Perpendicular * (inwards * wear);
                // Only the very first point of the outline moves the pen. The other edges carry on
                // with lines, as another M would break the brick into separate shapes.
                path.Append(path.Length == 0 ? 'M' : 'L')
                    .Append(FormattableString.Invariant($"{at.X:0.##} {at.Y:0.##} "));
            }
        }
    }

    /// <summary>Stone or concrete that has weathered, with dark pits and fewer pale flecks.</summary>
    /// <param name="width">Of a pit.</param>
    private static Sketch Gritty(Sketch page, float mottled, int pits, float width, float dark, float pale) =>
        Mottle(page, mottled)
            .Scatter(pits, 1, pit => pit.Oval(0, 0, width, width * 0.65f, Palette.Ink.WithAlpha(dark)))
            .Scatter(pits * 5 / 9, 1, fleck => fleck.Oval(0, 0, width * 1.2f, width * 0.75f, Plain.WithAlpha(pale)));

    /// <summary>
    /// A long curve with two branches, which start at (-4, 3) and (5, -2), both points that the
    /// main curve passes through. Marble scatters it broad and faint, then twice thin and stronger,
    /// so that sharp veins lie over cloudy ones.
    /// </summary>
    private static void Vein(Sketch page, float thickness, float strength) =>
        page.Path(
            "M-27 2 Q-20 -3 -13 0 T-4 3 T5 -2 T14 1 T27 -3 M-4 3 Q0 7 5 8 T12 13 M5 -2 Q8 -6 7 -10",
            Palette.Slate.WithAlpha(strength),
            thickness
        );
}
