using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Painted leaves and petals on a few triangles each. They are cut out of one picture, so that all that grows in a place
/// is drawn at once.
/// </summary>
internal static class Sprays
{
    /// <summary>The picture has two columns and three rows of drawings, each of this size.</summary>
    private const float Cell = 50;
    private const float Rows = 3;

    /// <summary>What a drawing keeps clear of its neighbours, as a share of its size.</summary>
    private const float Margin = 0.02f;

    // Columns from the left, and rows from the bottom.
    private static readonly Vector2 LeavesCell = new(0, 2);
    private static readonly Vector2 RoseCell = new(1, 2);
    private static readonly Vector2 SunflowerCell = new(0, 1);
    private static readonly Vector2 TulipCell = new(1, 1);
    private static readonly Vector2 CanopyCell = new(0, 0);

    /// <summary>Leaves and petals take the colour that they are given, except the sunflower's.</summary>
    public static Finish In(Colour colour) => new(Material, colour);

    private static Material Material =>
        Materials.Get(
            nameof(Sprays),
            () =>
            {
                var material = new Material(BuiltInShaders.Toon)
                {
                    Texture = Sketch.Paint(nameof(Sprays), 1024, 1536, Draw),
                    Cull = CullMode.Off,
                };
                material.EnableKeyword("_ALPHATEST_ON");
                return material;
            }
        );

    /// <summary>A bunch of leaves of that size, centred and facing the viewer.</summary>
    public static Shape Leaves(float size) => Card(size, size).Mapped(uv => Within(LeavesCell, uv));

    /// <summary>
    /// Bunches of leaves all over a ball, shaded as if they were one: the ball has to be drawn as well, so that nobody
    /// sees through.
    /// </summary>
    /// <param name="from">The lowest that they grow, from -1 at the ball's bottom to 1 at its top.</param>
    /// <param name="isTree">Its leaves are small beside the bunches.</param>
    public static Shape Crown(
        float radius,
        int count,
        float size,
        float from = -0.4f,
        int seed = 0,
        bool isTree = false
    )
    {
        const float GoldenAngle = 137.508f;
        var (builder, random) = (new ShapeBuilder(), new SeededRandom(seed + 1));
        for (var i = 0; i < count; i++)
        {
            var up = float.Lerp(from, 0.97f, (i + 0.5f) / count);
            var outwards = Quaternion.Euler(0, i * GoldenAngle, 0) * new Vector3(MathF.Sqrt(1 - up * up), up, 0);
            var tilt = Quaternion.Euler(random.Range(-20f, 20f), random.Range(-20f, 20f), random.Range(0f, 360f));
            var turn = Quaternion.FromTo(Vector3.Back, outwards) * tilt;
            var half = size / 2 * random.Range(0.85f, 1.15f);
            var corners = new int[4];
            for (var corner = 0; corner < 4; corner++)
            {
                var uv = new Vector2(corner is 1 or 2 ? 1 : 0, corner / 2);
                var place = outwards * radius + turn * ((uv * 2 - Vector2.One) * half).WithZ(0);
                corners[corner] = builder.Add(
                    place,
                    (place.Normalized + outwards) / 2,
                    Within(isTree ? CanopyCell : LeavesCell, uv)
                );
            }
            builder.Quad(corners[0], corners[1], corners[2], corners[3]);
        }
        return builder.ToShape();
    }

    /// <summary>Bunches of leaves over both sides of a hedge along X, and over its top.</summary>
    public static Shape Hedge(float length, float height, float depth)
    {
        const float Pitch = 0.3f,
            Size = 0.56f;
        var (builder, random) = (new ShapeBuilder(), new SeededRandom((int)(length * 10)));
        var (columns, rows) = ((int)(length / Pitch), (int)(height / Pitch));
        for (var column = 0; column < columns; column++)
        {
            var x = ((column + 0.5f) / columns - 0.5f) * length;
            for (var row = 0; row < rows; row++)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var up = (row + 0.5f + column % 2 * 0.4f) / rows;
                    // The sides lean in a little towards the top.
                    Grow(new(x, up * height, side * depth * (0.52f - 0.08f * up * up)), new(0, 0.25f * up, side));
                }
            foreach (var z in (ReadOnlySpan<float>)[-0.22f, 0.18f])
                Grow(new(x + z * 0.5f, height, z * depth), new(0, 1, z));
        }
        return builder.ToShape();

        void Grow(Vector3 at, Vector3 outwards)
        {
            var tilt = Quaternion.Euler(random.Range(-22f, 22f), random.Range(-22f, 22f), random.Range(0f, 360f));
            var turn = Quaternion.FromTo(Vector3.Back, outwards.Normalized) * tilt;
            var half = Size / 2 * random.Range(0.8f, 1.15f);
            var corners = new int[4];
            for (var corner = 0; corner < 4; corner++)
            {
                var uv = new Vector2(corner is 1 or 2 ? 1 : 0, corner / 2);
                corners[corner] = builder.Add(
                    at + turn * ((uv * 2 - Vector2.One) * half).WithZ(0),
                    outwards.Normalized,
                    Within(LeavesCell, uv)
                );
            }
            builder.Quad(corners[0], corners[1], corners[2], corners[3]);
        }
    }

    /// <summary>A rose of that radius that faces up.</summary>
    public static Shape Rose(float radius) =>
        Head(RoseCell, [(radius, 0), (radius * 0.6f, radius * 0.42f), (0, radius * 0.5f)], 6);

    /// <summary>A sunflower's head that faces up.</summary>
    public static Shape Sunflower(float radius) =>
        Head(
            SunflowerCell,
            [(radius, radius * 0.16f), (radius * 0.48f, 0), (radius * 0.34f, radius * 0.12f), (0, radius * 0.2f)],
            12
        );

    /// <summary>A tulip's cup of that height.</summary>
    public static Shape Tulip(float height) =>
        Lathe([(height * 0.1f, 0), (height * 0.42f, height * 0.3f), (height * 0.36f, height)], sides: 6)
            .Mapped(uv => Within(TulipCell, uv));

    private static Shape Head(Vector2 cell, (float Radius, float Y)[] profile, int sides) =>
        Lathe(profile, sides).MappedFromAbove().Mapped(uv => Within(cell, uv));

    private static Vector2 Within(Vector2 cell, Vector2 uv) =>
        (cell + new Vector2(Margin) + uv * (1 - 2 * Margin)) * new Vector2(Cell / Sketch.Width, 1 / Rows);

    private static void Draw(Sketch page)
    {
        // Where nothing is drawn the picture still has a colour, or all edges would be dark.
        page.Box(0, 0, Cell, Cell, Colour.White.Darker(0.2f).WithAlpha(0.03f))
            .Box(Cell, 0, Cell, Cell, Colour.White.WithAlpha(0.03f))
            .Box(0, Cell, Cell, Cell, Palette.SafetyYellow.WithAlpha(0.03f))
            .Box(Cell, Cell, Cell, Cell, Colour.White.WithAlpha(0.03f))
            .Box(0, 2 * Cell, Cell, Cell, Colour.White.Darker(0.2f).WithAlpha(0.03f));
        page.At(25, 25, DrawLeaves)
            .At(75, 25, DrawRose)
            .At(25, 75, DrawSunflower)
            .At(50, 50, DrawTulip)
            .At(25, 125, DrawCanopy);
    }

    /// <summary>Paler and smaller towards the viewer, and pointing out and down.</summary>
    private static void DrawLeaves(Sketch page)
    {
        const int Leaves = 46;
        const float GoldenAngle = 137.508f;
        page.Circle(0, 0, 13, Colour.White.Darker(0.45f));
        for (var i = Leaves - 1; i >= 0; i--)
        {
            var share = MathF.Sqrt((i + 0.5f) / Leaves);
            var (sin, cos) = MathF.SinCos(i * GoldenAngle * Scalar.DegToRad);
            var tint = Colour.White.Darker(0.42f * share + page.Random.Range(-0.05f, 0.07f));
            page.At(
                sin * share * 15.5f,
                -cos * share * 15.5f,
                leaf =>
                    leaf.Path("M0 2 C-4.4 0 -3.8 -5 0 -8 C3.8 -5 4.4 0 0 2", tint.Darker(0.25f))
                        .Path("M0 1.4 C-3.7 -0.2 -3.2 -4.8 0 -7.2 C3.2 -4.8 3.7 -0.2 0 1.4", tint)
                        .Path("M0 1 L0 -5.8", tint.Darker(0.2f), 0.35f),
                i * GoldenAngle + page.Random.Range(-50f, 50f),
                page.Random.Range(0.75f, 1.1f)
            );
        }
    }

    /// <summary>The same from afar: a cloud of many small leaves.</summary>
    private static void DrawCanopy(Sketch page)
    {
        const int Leaves = 230;
        page.Circle(0, 0, 17, Colour.White.Darker(0.3f));
        for (var i = Leaves - 1; i >= 0; i--)
        {
            var reach = 20.5f * MathF.Sqrt((i + 0.5f) / Leaves);
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            page.Leaf(
                sin * reach,
                -cos * reach,
                page.Random.Range(3.4f, 5),
                Colour.White.Darker(0.26f * reach / 20.5f + page.Random.Range(-0.04f, 0.12f)),
                page.Random.Range(0f, 360f)
            );
        }
    }

    private static void DrawRose(Sketch page)
    {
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

    private static void DrawSunflower(Sketch page)
    {
        const string Petal = "M-3 -9 C-5 -15 -3 -20 0 -24 C3 -20 5 -15 3 -9 Z";
        page.At(0, 0, ring => ring.Around(0, 0, 15, petal => petal.Path(Petal, Palette.Orange)), turn: 12)
            .Around(
                0,
                0,
                15,
                petal => petal.Path(Petal, Palette.SafetyYellow).Path("M0 -12 L0 -20", Palette.Orange, 0.5f)
            )
            .Circle(0, 0, 11.5f, Palette.Soil)
            .Circle(0, 0, 6, Palette.Walnut);
        for (var seed = 4; seed < 170; seed++)
        {
            var (sin, cos) = MathF.SinCos(seed * 2.39996f);
            var reach = 0.86f * MathF.Sqrt(seed);
            page.Circle(sin * reach, cos * reach, 0.42f, seed < 50 ? Palette.Mustard.Darker(0.3f) : Palette.Oak);
        }
    }

    /// <summary>Three petals side by side, which meet again round the back.</summary>
    private static void DrawTulip(Sketch page)
    {
        page.Box(0, 24, Cell, Cell - 24, Colour.White.Darker(0.22f));
        foreach (var (from, shade) in new[] { (Cell / 6, 0.22f), (0f, 0f) })
            for (var x = from; x < Cell - 10; x += Cell / 3)
                page.At(
                    x,
                    0,
                    petal =>
                        petal
                            .Path(
                                "M-1 50 L-1 22 C-1 12 5 7 8.3 2 C11.6 7 17.7 12 17.7 22 L17.7 50 Z",
                                Colour.White.Darker(shade)
                            )
                            .Path(
                                "M8.3 46 L8.3 9 M3.4 44 Q2.6 26 5.6 15 M13.2 44 Q14 26 11 15",
                                Colour.White.Darker(shade + 0.14f),
                                0.7f
                            )
                );
    }
}
