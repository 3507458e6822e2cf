using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>Repeating finishes for large surfaces. They keep their real size on any shape.</summary>
public static partial class Patterns
{
    private const int Finest = 1024;
    private const int Fine = 512;
    private const int Coarse = 256;

    /// <summary>The greys of a pattern that is tinted by its vertices, so that all its colours share one material.</summary>
    private static readonly Colour Plain = Colour.White;

    /// <summary>A pattern of one's own, whose square page covers that many metres.</summary>
    public static Finish Repeating(object key, float metres, Action<Sketch> draw, int pixels = Coarse) =>
        new(Materials.Textured(Sketch.Paint(key, pixels, pixels, draw, TextureWrap.Repeat)), Colour.White, metres);

    public static Finish Planks(Colour wood) =>
        Tinted(
            nameof(Planks),
            wood,
            metres: 1.6f,
            page =>
            {
                Courses(
                    page,
                    rows: 10,
                    columns: 1,
                    gap: 0.45f,
                    Plain.Darker(0.42f),
                    variety: 0.15f,
                    stagger: 0.4f,
                    Plain
                );
                Grain(page, count: 120, strength: 0.09f)
                    .Scatter(
                        1400,
                        8,
                        fibre => fibre.Path("M-7 0 Q-3 -0.2 0 0 T7 0", Palette.Walnut.WithAlpha(0.13f), 0.07f),
                        maxTurn: 0.5f
                    )
                    .Scatter(1800, 1, pore => pore.Line(-0.7f, 0, 0.7f, 0, Palette.Walnut.WithAlpha(0.22f), 0.06f), 1)
                    .Scatter(700, 4, sheen => sheen.Line(-3.5f, 0, 3.5f, 0, Plain.WithAlpha(0.3f), 0.07f), maxTurn: 1);
            },
            Finest
        );

    /// <summary>A faint grain for furniture.</summary>
    public static Finish Wood(Colour wood) =>
        Tinted(
            nameof(Wood),
            wood,
            metres: 0.7f,
            page =>
                Grain(page.Fill(Plain), count: 70, strength: 0.1f)
                    .Scatter(
                        420,
                        12,
                        fibre => fibre.Path("M-10 0 Q-5 -0.4 0 0 T10 0", Palette.Walnut.WithAlpha(0.13f), 0.12f),
                        maxTurn: 1
                    )
                    .Scatter(500, 2, pore => pore.Line(-1.4f, 0, 1.4f, 0, Palette.Walnut.WithAlpha(0.2f), 0.1f), 1),
            pixels: 768
        );

    /// <summary>Upright boards, for wainscots, sheds and fences.</summary>
    public static Finish Boards(Colour paint) =>
        Tinted(
            nameof(Boards),
            paint,
            metres: 0.96f,
            page =>
            {
                const float Width = Sketch.Width / 8;
                page.Fill(Plain);
                for (var x = 6f; x < Sketch.Width; x += Width)
                    page.Box(x, 0, Width, page.Height, Plain.Darker(page.Random.Value * 0.07f));
                page.Scatter(
                        90,
                        16,
                        grain => grain.Path("M0 -15 Q0.6 -7 0 0 T0 15", Palette.Walnut.WithAlpha(0.11f), 0.28f),
                        maxTurn: 1
                    )
                    .Scatter(
                        900,
                        8,
                        bristle => bristle.Path("M0 -7 Q0.2 -3 0 0 T0 7", Palette.Walnut.WithAlpha(0.07f), 0.1f),
                        maxTurn: 1
                    )
                    .Scatter(600, 8, ridge => ridge.Line(0, -6, 0, 6, Plain.WithAlpha(0.35f), 0.1f), maxTurn: 1);
                for (var x = 6f; x < Sketch.Width; x += Width)
                    page.Box(x, 0, 1.5f, page.Height, Plain.Darker(0.09f))
                        .Box(x, 0, 0.6f, page.Height, Plain.Darker(0.28f));
            },
            Finest
        );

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
                page.Fill(Colour.Lerp(light, dark, 0.5f).Darker(0.25f));
                for (var i = 0; i < 4; i++)
                {
                    var (x, y, clay) = (i % 2 * 50 + 0.5f, i / 2 * 50 + 0.5f, i is 0 or 3 ? light : dark);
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

    /// <summary>
    /// Rough ones with worn edges, in joints full of sand. The darker the clay, the darker its joints: pale lines on it would
    /// shimmer as one walks.
    /// </summary>
    public static Finish Bricks(Colour clay) =>
        Repeating(
            (nameof(Bricks), clay),
            metres: 1.04f,
            page =>
            {
                const int Rows = 12;
                const int Columns = 4;
                var mortar = Colour.Lerp(clay, Palette.Linen, 0.55f * MathF.Max(clay.R, MathF.Max(clay.G, clay.B)));
                page.Fill(mortar)
                    .Scatter(900, 1, sand => sand.Oval(0, 0, 0.24f, 0.17f, mortar.Darker(0.3f).WithAlpha(0.5f)))
                    .Scatter(700, 1, sand => sand.Oval(0, 0, 0.2f, 0.15f, mortar.Lighter(0.35f).WithAlpha(0.6f)));
                for (var i = 0; i < Rows * Columns; i++)
                {
                    var (row, column) = Math.DivRem(i, Columns);
                    var left = (column + row % 2 * 0.5f) * Sketch.Width / Columns;
                    foreach (var x in (ReadOnlySpan<float>)[left, left - Sketch.Width])
                        page.At(
                            x,
                            (float)row / Rows * Sketch.Width,
                            brick => Brick(brick, Sketch.Width / Columns, Sketch.Width / Rows, clay, mortar, seed: i)
                        );
                }
                page.Scatter(60, 5, soot => soot.Oval(0, 0, 4, 1.4f, clay.Darker(0.6f).WithAlpha(0.07f)), maxTurn: 10)
                    .Scatter(900, 1, pit => pit.Oval(0, 0, 0.2f, 0.13f, clay.Darker(0.5f).WithAlpha(0.35f)))
                    .Scatter(600, 1, grit => grit.Oval(0, 0, 0.17f, 0.11f, clay.Lighter(0.35f).WithAlpha(0.4f)));
            },
            Finest
        );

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

    /// <summary>Deeply furrowed, along the trunk.</summary>
    public static Finish Bark(Colour wood) =>
        Tinted(
                nameof(Bark),
                wood,
                metres: 0.3f,
                page =>
                    page.Fill(Plain.Darker(0.2f))
                        .Scatter(
                            120,
                            16,
                            furrow => furrow.Path("M-14 0 Q-8 2 -3 0 T6 1 T14 0", Palette.Ink.WithAlpha(0.22f), 1.7f),
                            maxTurn: 5
                        )
                        .Scatter(
                            330,
                            14,
                            ridge =>
                                ridge
                                    .Path("M-12 0.5 Q-5 -2.2 1 -0.6 T12 0.5 Q4 2 -2 1.4 T-12 0.5", Plain.Darker(0.36f))
                                    .Path("M-11 0 Q-5 -2.2 1 -0.9 T11 0 Q4 1 -2 0.5 T-11 0", Plain.Darker(0.05f)),
                            maxTurn: 5
                        )
                        .Scatter(
                            60,
                            5,
                            crack => crack.Path("M0 -2 Q0.6 0 0 2", Palette.Ink.WithAlpha(0.35f), 0.5f),
                            20
                        ),
                Fine
            )
            .Lengthwise();

    public static Finish Paving(Colour stone) =>
        Tinted(
            nameof(Paving),
            stone,
            metres: 2,
            page =>
                Mottle(
                        Courses(page, 4, 4, gap: 0.9f, Plain.Darker(0.37f), 0.12f, stagger: 0.5f, Plain, worn: 0.35f),
                        0.04f
                    )
                    .Scatter(900, 1, pit => pit.Oval(0, 0, 0.16f, 0.1f, Palette.Ink.WithAlpha(0.1f)))
                    .Scatter(500, 1, fleck => fleck.Oval(0, 0, 0.2f, 0.13f, Plain.WithAlpha(0.3f)))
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
                Mottle(
                        Courses(page, 2, 2, gap: 0.7f, Plain.Darker(0.42f), 0.06f, stagger: 0, Plain, worn: 0.25f),
                        0.045f
                    )
                    .Scatter(1600, 1, grit => grit.Oval(0, 0, 0.13f, 0.09f, Palette.Ink.WithAlpha(0.11f)))
                    .Scatter(900, 1, fleck => fleck.Oval(0, 0, 0.16f, 0.1f, Plain.WithAlpha(0.4f)))
                    .Scatter(
                        60,
                        9,
                        scuff => scuff.Path("M-8 0 Q-3 -0.8 1 -0.2 T8 0.5", Palette.Ink.WithAlpha(0.045f), 0.3f)
                    )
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

    /// <summary>Sheet steel that has been wiped often.</summary>
    public static Finish Brushed(Colour metal) =>
        Tinted(
            nameof(Brushed),
            metal,
            metres: 0.5f,
            page =>
                page.Fill(Plain.Darker(0.03f))
                    .Scatter(
                        260,
                        22,
                        line => line.Line(-20, 0, 20, 0, Palette.Ink.WithAlpha(0.045f), 0.25f),
                        maxTurn: 0.6f
                    )
                    .Scatter(200, 22, line => line.Line(-18, 0, 18, 0, Plain.WithAlpha(0.3f), 0.25f), maxTurn: 0.6f)
                    .Scatter(
                        24,
                        9,
                        scratch => scratch.Path("M-8 0 Q0 -1.6 8 0", Palette.Ink.WithAlpha(0.07f), 0.2f),
                        maxTurn: 60
                    ),
            Fine
        );

    /// <summary>Gloss paint on iron that has lived out of doors: scratched, chipped and dusty.</summary>
    public static Finish Enamel(Colour paint)
    {
        // Scratches can be lighter than the paint only if most of the pattern is darker than white.
        var coat = new Colour(0.9f, 0.9f, 0.9f, 1);
        var enamel = Sketch.Paint(
            nameof(Enamel),
            Fine,
            Fine,
            page =>
                page.Fill(coat)
                    .Scatter(18, 16, patch => patch.Oval(0, 0, 15, 8, Palette.Walnut.WithAlpha(0.05f)))
                    .Scatter(14, 14, patch => patch.Oval(0, 0, 13, 6, Plain.WithAlpha(0.1f)))
                    .Scatter(
                        60,
                        9,
                        scratch => scratch.Path("M-8 0 Q-1 -1.4 8 0.4", Plain.WithAlpha(0.6f), 0.2f),
                        maxTurn: 30
                    )
                    .Scatter(
                        13,
                        4,
                        chip =>
                            chip.Path("M-2 0.4 L-1 -0.9 L0.6 -0.6 L2.1 0.2 L1 1.2 L-0.7 1.4 Z", Plain)
                                .Path(
                                    "M-1.9 0.1 L-1 -1.1 L0.6 -0.8 L2 0 L1 0.9 L-0.7 1.1 Z",
                                    Palette.Walnut.Lighter(0.2f)
                                ),
                        maxTurn: 40
                    )
                    .Scatter(90, 1, fleck => fleck.Oval(0, 0, 0.35f, 0.25f, Palette.Walnut.WithAlpha(0.35f))),
            TextureWrap.Repeat
        );
        return new(
            Materials.GlossyTextured(enamel),
            new Colour(paint.R / coat.R, paint.G / coat.G, paint.B / coat.B, paint.A),
            Repeat: 0.6f
        );
    }

    public static Finish Shingles(Colour clay) =>
        Tinted(
            nameof(Shingles),
            clay,
            metres: 1,
            page =>
            {
                for (var row = 4; row >= -1; row--)
                for (var column = -1; column < 5; column++)
                {
                    var (x, y) = (column * 20 + (row & 1) * 10, row * 25 - 15);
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

    private static Finish Tinted(string name, Colour tint, float metres, Action<Sketch> draw, int pixels = Coarse) =>
        Repeating(name, metres, draw, pixels) with
        {
            Colour = tint,
        };

    /// <summary>One of a wall, on a page of that width and height.</summary>
    private static void Brick(Sketch page, float width, float height, Colour clay, Colour mortar, int seed)
    {
        const float Joint = 0.55f;
        const int Steps = 7;
        var random = new SeededRandom(seed + 1);
        var burnt = random.Value;
        var shade =
            burnt > 0.78f ? clay.Darker(0.3f)
            : burnt > 0.5f ? clay.Lighter(0.1f)
            : clay.Darker(burnt * 0.34f);

        // Worn at its corners, and never quite straight.
        List<Vector2> rim = [];
        Edge(new(Joint, Joint), new(width - Joint, Joint));
        Edge(new(width - Joint, Joint), new(width - Joint, height - Joint));
        Edge(new(width - Joint, height - Joint), new(Joint, height - Joint));
        Edge(new(Joint, height - Joint), new(Joint, Joint));
        var middle = new Vector2(width, height) / 2;

        Face(0, new(0.2f, 0.42f), mortar.Darker(0.45f));
        Face(0, default, shade.Darker(0.26f));
        Face(0.12f, new(-0.1f, -0.14f), shade.Lighter(0.2f));
        Face(0.26f, new(0.05f, 0.08f), shade);
        for (var i = 0; i < 9; i++)
            page.Oval(
                random.Range(3, width - 3),
                random.Range(2.2f, height - 2.2f),
                random.Range(0.8f, 2.4f),
                random.Range(0.3f, 1),
                (i % 2 == 0 ? shade.Darker(0.4f) : shade.Lighter(0.3f)).WithAlpha(0.16f)
            );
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

        void Edge(Vector2 from, Vector2 to)
        {
            const float Corner = 0.5f;
            var along = (to - from).Normalized;
            var chip = random.Chance(0.3f) ? random.Range(1, Steps - 1) : -1;
            for (var i = 0; i < Steps; i++)
            {
                var at = Vector2.Lerp(from + along * Corner, to - along * Corner, i / (Steps - 1f));
                rim.Add(at + along.Perpendicular * Inwards(random.Value * 0.2f + (i == chip ? 0.55f : 0)));
            }

            float Inwards(float amount) =>
                Vector2.Dot(along.Perpendicular, new Vector2(width, height) / 2 - from) > 0 ? amount : -amount;
        }

        void Face(float inset, Vector2 aside, Colour colour)
        {
            var path = new System.Text.StringBuilder();
            foreach (var point in rim)
            {
                var at = point + aside + (middle - point).Normalized * inset;
                path.Append(path.Length == 0 ? 'M' : 'L')
                    .Append(FormattableString.Invariant($"{at.X:0.##} {at.Y:0.##} "));
            }
            page.Path(path.Append('Z').ToString(), colour);
        }
    }

    private static void Vein(Sketch page, float thickness, float strength) =>
        page.Path(
            "M-27 2 Q-20 -3 -13 0 T-4 3 T5 -2 T14 1 T27 -3 M-4 3 Q0 7 5 8 T12 13 M5 -2 Q8 -6 7 -10",
            Palette.Slate.WithAlpha(strength),
            thickness
        );

    /// <summary>Rows of slabs in slightly different shades, each row shifted by a share of a slab from the last.</summary>
    /// <param name="worn">How far their lower edges are rounded off, and so lie in the shade.</param>
    private static Sketch Courses(
        Sketch page,
        int rows,
        int columns,
        float gap,
        Colour joint,
        float variety,
        float stagger,
        Colour slab,
        float worn = 0
    )
    {
        page.Fill(joint);
        var (width, height) = (Sketch.Width / columns, page.Height / rows);
        for (var i = 0; i < rows * columns; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var left = (column + row * stagger) * width % Sketch.Width + gap / 2;
            var shade = slab.Darker(page.Random.Value * variety);
            foreach (var x in (ReadOnlySpan<float>)[left, left - Sketch.Width])
            {
                var top = row * height + gap / 2;
                page.Box(x, top, width - gap, height - gap, worn > 0 ? shade.Darker(0.13f) : shade, round: gap);
                if (worn > 0)
                    page.Box(x, top, width - gap - worn * 0.6f, height - gap - worn, shade.Lighter(0.14f), round: gap)
                        .Box(x + worn, top + worn, width - gap - worn * 2, height - gap - worn * 2, shade, round: gap);
            }
        }
        return page;
    }

    private static Sketch Grain(Sketch page, int count, float strength) =>
        page.Scatter(
            count,
            20,
            line => line.Path("M-18 0 Q-8 -0.9 0 0 T18 0", Palette.Walnut.WithAlpha(strength * 1.6f), 0.5f),
            maxTurn: 1
        );

    private static Sketch Mottle(Sketch page, float strength) =>
        page.Scatter(40, 12, patch => patch.Oval(0, 0, 11, 7, Palette.Walnut.WithAlpha(strength * 0.6f)))
            .Scatter(160, 1, speck => speck.Circle(0, 0, 0.5f, Palette.Ink.WithAlpha(strength * 2)));
}
