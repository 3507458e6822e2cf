using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>Repeating finishes for large surfaces. They keep their real size on any shape.</summary>
public static partial class Patterns
{
    private const int Finest = 1024;
    private const int Fine = 512;
    private const int Coarse = 256;

    private static readonly Shader BricksShader = Shader.Load(typeof(Patterns), "Bricks.glsl");
    private static readonly Shader ChromeShader = Shader.Load(typeof(Patterns), "Chrome.glsl");
    private static readonly Shader EnamelShader = Shader.Load(typeof(Patterns), "Enamel.glsl");

    /// <summary>
    /// The greys of a pattern that is tinted by its vertices, so that all its colours share one material.
    /// </summary>
    private static readonly Colour Plain = Colour.White;

    /// <summary>A pattern of one's own, whose square page covers that many metres.</summary>
    public static Finish Repeating(object key, float metres, Action<Sketch> draw, int pixels = Coarse) =>
        new(Materials.Textured(Sketch.Paint(key, pixels, pixels, draw, TextureWrap.Repeat)), Colour.White, metres);

    /// <summary>Sheet steel that has been wiped often.</summary>
    public static Finish Brushed(Colour metal) =>
        Tinted(
            nameof(Brushed),
            metal,
            metres: 0.5f,
            page =>
                page.Fill(Plain.Darker(0.05f))
                    .Scatter(10, 24, dull => dull.Oval(0, 0, 20, 5, Palette.Ink.WithAlpha(0.012f)), maxTurn: 2)
                    // So fine and straight that it can't be taken for the grain of wood.
                    .Scatter(
                        900,
                        22,
                        line => line.Line(-20, 0, 20, 0, Palette.Ink.WithAlpha(0.06f), 0.11f),
                        maxTurn: 0.2f
                    )
                    .Scatter(700, 22, line => line.Line(-18, 0, 18, 0, Plain.WithAlpha(0.3f), 0.11f), maxTurn: 0.2f)
                    .Scatter(
                        16,
                        5,
                        scratch => scratch.Line(-4, 0, 4, 0.5f, Palette.Ink.WithAlpha(0.1f), 0.13f),
                        maxTurn: 60
                    ),
            Finest
        );

    /// <summary>Plated metal, which mirrors the sky and the ground.</summary>
    public static Finish Chrome => Mirroring(nameof(Chrome));

    /// <summary>Polished every Friday, so that it mirrors the room.</summary>
    public static Finish PolishedBrass => new(Mirroring(nameof(PolishedBrass), "WARM"), Palette.Brass);

    /// <summary>Gloss paint on iron that has lived out of doors: scratched, chipped and dusty.</summary>
    public static Finish Enamel(Colour paint)
    {
        // Scratches can be lighter than the paint only if most of the pattern is darker than white.
        var coat = new Colour(0.9f, 0.9f, 0.9f, 1);
        var enamel = Sketch.Paint(
            nameof(Enamel),
            Finest,
            Finest,
            page =>
            {
                page.Fill(coat)
                    .Scatter(18, 16, patch => patch.Oval(0, 0, 15, 8, Palette.Walnut.WithAlpha(0.022f)))
                    .Scatter(14, 14, patch => patch.Oval(0, 0, 13, 6, Plain.WithAlpha(0.045f)))
                    .Scatter(
                        60,
                        9,
                        scratch => scratch.Path("M-8 0 Q-1 -1.4 8 0.4", Plain.WithAlpha(0.6f), 0.2f),
                        maxTurn: 30
                    );
                for (var chip = 0; chip < 9; chip++)
                    Chip(page, coat);
                page.Scatter(90, 1, fleck => fleck.Oval(0, 0, 0.35f, 0.25f, Palette.Walnut.WithAlpha(0.35f)));
            },
            TextureWrap.Repeat
        );
        return new(
            Materials.Get((nameof(Enamel), enamel), () => Materials.GlossyTextured(enamel).DrawnBy(EnamelShader)),
            new Colour(paint.R / coat.R, paint.G / coat.G, paint.B / coat.B, paint.A),
            Repeat: 0.6f
        );
    }

    /// <summary>Where paint has flaked off: its bright edge, the primer below it, and rust that creeps out.</summary>
    private static void Chip(Sketch page, Colour coat)
    {
        var random = page.Random;
        var size = random.Range(0.6f, 1.5f);
        var (flake, core) = (Blot(random, 2.1f, 1.2f), Blot(random, 1.75f, 0.95f));
        var (pit, speck) = (Blot(random, 0.7f, 0.45f), random.Range(-0.5f, 0.5f));
        page.Scatter(
            1,
            6,
            chip =>
                chip.At(
                    0,
                    0,
                    spot =>
                        spot.Path(flake, Plain.WithAlpha(0.5f), 0.16f)
                            .Path(flake, coat.Darker(0.3f))
                            .Path(core, Palette.Walnut)
                            .At(speck, 0.1f, deep => deep.Path(pit, Palette.Walnut.Darker(0.3f)))
                            .At(-speck, -0.25f, fresh => fresh.Path(pit, Palette.Copper.Darker(0.1f)))
                            .Circle(2.5f, speck, 0.15f, Palette.Walnut),
                    scale: size
                ),
            maxTurn: 35
        );
    }

    /// <summary>An uneven patch without corners, about the origin.</summary>
    private static string Blot(SeededRandom random, float width, float height)
    {
        const int Bumps = 11;
        var points = new Vector2[Bumps];
        for (var i = 0; i < Bumps; i++)
        {
            var (sin, cos) = float.SinCosPi(2f * i / Bumps);
            points[i] = new Vector2(cos * width, sin * height) * random.Range(0.58f, 1);
        }
        var path = FormattableString.Invariant(
            $"M{(points[^1].X + points[0].X) / 2} {(points[^1].Y + points[0].Y) / 2}"
        );
        for (var i = 0; i < Bumps; i++)
        {
            var (at, next) = (points[i], points[(i + 1) % Bumps]);
            path += FormattableString.Invariant($" Q{at.X} {at.Y} {(at.X + next.X) / 2} {(at.Y + next.Y) / 2}");
        }
        return path + " Z";
    }

    private static Finish Tinted(string name, Colour tint, float metres, Action<Sketch> draw, int pixels = Coarse) =>
        Repeating(name, metres, draw, pixels) with
        {
            Colour = tint,
        };

    /// <summary>
    /// Rows of slabs in slightly different shades, each row shifted by a share of a slab from the last.
    /// </summary>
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

    private static Sketch Mottle(Sketch page, float strength) =>
        page.Scatter(40, 12, patch => patch.Oval(0, 0, 11, 7, Palette.Walnut.WithAlpha(strength * 0.6f)))
            .Scatter(160, 1, speck => speck.Circle(0, 0, 0.5f, Palette.Ink.WithAlpha(strength * 2)));

    private static Material Mirroring(string name, string? keyword = null) =>
        Materials.Get(
            name,
            () =>
            {
                var material = Materials.Glossy.DrawnBy(ChromeShader);
                if (keyword is not null)
                    material.EnableKeyword(keyword);
                return material;
            }
        );
}
