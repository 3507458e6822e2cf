using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Old oval mirrors. They show a room like theirs, and the cat that looks into them.</summary>
public static class WallMirrors
{
    private const float Width = 0.5f;
    private const float Height = 0.7f;

    private static readonly Colour Fur = Colour.Hex(0xF59E47);
    private static readonly Colour Stripes = Colour.Hex(0xD16B29);
    private static readonly Colour White = Colour.Hex(0xFFF0D9);

    /// <summary>Its origin is its middle.</summary>
    /// <param name="wall">The colour of the wall opposite.</param>
    /// <param name="dado">What that is clad with below, if not in its own colour.</param>
    /// <param name="floor">Boards, unless it is given.</param>
    public static Prop Oval(Colour? wall = null, Colour? dado = null, Colour? floor = null) =>
        Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(
                        Extrusion(Contours.Ellipse(Width, Height, 36), 0.02f),
                        new Finish(Showing(dado, floor), wall ?? Palette.Cream)
                    )
                    .Add(
                        Torus(0.25f, 0.028f, sides: 36).Facing().Scaled(1, 1.4f, 1).At(z: -0.01f),
                        Palette.Brass.Glossy()
                    )
                    .Floating()
            )
            .Fixed();

    internal static Material Glass =>
        Materials.Get(
            nameof(WallMirrors),
            () =>
                new Material(Shader.Load(typeof(WallMirrors), "WallMirror.glsl"))
                {
                    Texture = Sketch.Paint(nameof(WallMirrors), 192, 294, DrawCat),
                }
        );

    private static Material Showing(Colour? dado, Colour? floor) =>
        (dado, floor) is (null, null)
            ? Glass
            : Materials.Get(
                (nameof(WallMirrors), dado, floor),
                () =>
                {
                    var glass = Glass.Clone();
                    if (dado is { } cladding)
                        glass.SetColour("_Dado", cladding);
                    if (floor is { } boards)
                        glass.SetColour("_Floor", boards);
                    return glass;
                }
            );

    /// <summary>From the front, its eyes 50 below the upper edge and its feet at the lower.</summary>
    private static void DrawCat(Sketch page)
    {
        page.Box(0, 0, 100, page.Height, Fur.WithAlpha(0.02f));
        page.Path("M66 128 Q92 126 90 100 Q89 88 80 84", Fur, 9).Path("M87 92 Q85 86 80 84", Stripes, 9);
        Tufted(page, 50, 108, 27, 30, Fur);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var leg = 50 + side * 13;
            page.Box(leg - 7.5f, 100, 15, 48, Fur, round: 7).Box(leg - 8.5f, 138, 17, 14, White, round: 6);
            for (var stripe = 0; stripe < 4; stripe++)
                page.Path(
                    FormattableString.Invariant(
                        $"M{leg + side * 6.5f} {94 + stripe * 11} Q{leg + side * 2} {95 + stripe * 11} {leg - side * 1} {98 + stripe * 11}"
                    ),
                    Stripes,
                    2.6f
                );
            page.Path(
                FormattableString.Invariant($"M{leg - 2.5f} 146 V151 M{leg + 2.5f} 146 V151"),
                White.Darker(0.3f),
                0.9f
            );
        }
        Tufted(page, 50, 92, 11, 22, White);

        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var (x, tip, inner) = (50 + side * 24, 50 + side * 23, 50 + side * 6);
            page.Path(
                    FormattableString.Invariant(
                        $"M{x} 45 Q{x + side * 3} 26 {tip} 14 Q{50 + side * 12} 20 {inner} 33 Z"
                    ),
                    Fur
                )
                .Path(
                    FormattableString.Invariant(
                        $"M{50 + side * 21} 40 Q{50 + side * 23} 28 {50 + side * 21} 19 Q{50 + side * 14} 24 {50 + side * 11} 34 Z"
                    ),
                    Palette.Pink
                );
        }
        Tufted(page, 50, 51, 27, 22, Fur);
        page.Path("M50 30 V39 M43 31 Q43.5 36 45 39 M57 31 Q56.5 36 55 39", Stripes, 2.2f)
            .Path("M24 50 Q29 50 33 53 M25 57 Q30 56 34 57.5 M76 50 Q71 50 67 53 M75 57 Q70 56 66 57.5", Stripes, 2);
        Tufted(page, 50, 61, 12, 8.5f, White);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            page.Oval(50 + side * 11, 50, 6.4f, 6.8f, Stripes)
                .Oval(50 + side * 11, 50, 5.7f, 6.1f, Palette.SpringGreen)
                .Oval(50 + side * 10.6f, 50, 3.2f, 4.9f, Palette.Ink)
                .Circle(50 + side * 10.6f - 1.4f, 47.8f, 1.2f, Palette.China);
        page.Path("M46.8 56.5 Q50 55.4 53.2 56.5 Q52 60 50 60 Q48 60 46.8 56.5 Z", Palette.Coral)
            .Path("M50 60 V62 M50 62 Q47 65.4 43.6 63 M50 62 Q53 65.4 56.4 63", Stripes.Darker(0.4f), 0.9f)
            .Path("M41 60 L24 57 M41 62 L24 64 M59 60 L76 57 M59 62 L76 64", Palette.China, 0.6f);
    }

    private static void Tufted(Sketch page, float x, float y, float radiusX, float radiusY, Colour fur)
    {
        const int Tufts = 44;
        for (var i = 0; i < Tufts; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Tufts);
            page.Leaf(
                x + sin * radiusX * 0.9f,
                y - cos * radiusY * 0.9f,
                page.Random.Range(5f, 7.5f),
                fur.Darker(page.Random.Range(0f, 0.08f)),
                360f * i / Tufts + page.Random.Range(-15f, 25f)
            );
        }
        page.Oval(x, y, radiusX, radiusY, fur);
    }
}
