using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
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
    private static readonly Vector2 BlossomCell = new(1, 0);

    private static readonly Shader CanopyShader = Shader.Load(typeof(Sprays), "Canopy.glsl");

    /// <summary>Leaves and petals take the colour that they are given, except the sunflower's.</summary>
    public static Finish In(Colour colour) => new(Material, colour);

    /// <summary>For a <see cref="Canopy"/>. Blossom brings its own colours.</summary>
    public static Finish InTheWind(Colour colour) => new(CanopyMaterial, colour);

    internal static Material CanopyMaterial => Materials.Get(nameof(Canopy), () => CutOut(CanopyShader));

    private static Material Material => Materials.Get(nameof(Sprays), () => CutOut(BuiltInShaders.Toon));

    private static Material CutOut(Shader shader)
    {
        var material = new Material(shader)
        {
            Texture = Sketch.Paint(nameof(Sprays), 1024, 1536, Draw, TextureWrap.Repeat),
            Cull = CullMode.Off,
        };
        material.EnableKeyword("_ALPHATEST_ON");
        return material;
    }

    /// <summary>A bunch of leaves of that size, centred and facing the viewer.</summary>
    public static Shape Leaves(float size) => Card(size, size).Mapped(uv => Within(LeavesCell, uv));

    /// <summary>
    /// Bunches of leaves all over a ball, shaded as if they were one: the ball has to be drawn as well, so that nobody
    /// sees through.
    /// </summary>
    /// <param name="from">The lowest that they grow, from -1 at the ball's bottom to 1 at its top.</param>
    public static Shape Crown(float radius, int count, float size, float from = -0.4f)
    {
        var (builder, random) = (new ShapeBuilder(), new SeededRandom(1));
        for (var i = 0; i < count; i++)
        {
            var outwards = Spread(i, count, from);
            var tilt = Quaternion.Euler(random.Range(-20f, 20f), random.Range(-20f, 20f), random.Range(0f, 360f));
            var turn = Quaternion.FromTo(Vector3.Back, outwards) * tilt;
            var half = size / 2 * random.Range(0.85f, 1.15f);
            AddCard(
                builder,
                corner => outwards * radius + turn * (corner * half).WithZ(0),
                place => (place.Normalized + outwards) / 2,
                uv => Within(LeavesCell, uv)
            );
        }
        return builder.ToShape();
    }

    /// <summary>
    /// The same for a tree: puffs of small leaves, or of blossom, which turn to the viewer. Give its size here, as it must
    /// not be scaled.
    /// </summary>
    public static Shape Canopy(
        Vector3 radii,
        int count,
        float size,
        float from = -0.6f,
        int seed = 0,
        bool isInBlossom = false
    )
    {
        var (builder, random) = (new ShapeBuilder(), new SeededRandom(seed + 1));
        for (var i = 0; i < count; i++)
        {
            var direction = Spread(i, count, from);
            var (middle, outwards) = (direction * radii, (direction / radii).Normalized);
            var centimetres = MathF.Round(size * 50 * random.Range(0.85f, 1.15f));
            // As the shader finds them again.
            var across = new Vector3(outwards.Z, 0, -outwards.X).Normalized;
            var up = Vector3.Cross(outwards, across);
            AddCard(
                builder,
                corner => middle + (across * corner.X + up * corner.Y) * (centimetres / 100),
                _ => outwards,
                uv => Within(isInBlossom ? BlossomCell : CanopyCell, uv) + Vector2.UnitX * centimetres
            );
        }
        return builder.ToShape();
    }

    /// <summary>One of many directions that are evenly spread.</summary>
    private static Vector3 Spread(int i, int count, float lowest)
    {
        const float GoldenAngle = 137.508f;
        var up = float.Lerp(lowest, 0.97f, (i + 0.5f) / count);
        return Quaternion.Euler(0, i * GoldenAngle, 0) * new Vector3(MathF.Sqrt(1 - up * up), up, 0);
    }

    /// <param name="placeAt">For corners from -1 to 1.</param>
    private static void AddCard(
        ShapeBuilder builder,
        Func<Vector2, Vector3> placeAt,
        Func<Vector3, Vector3> normalAt,
        Func<Vector2, Vector2> uvAt
    )
    {
        var corners = new int[4];
        for (var corner = 0; corner < 4; corner++)
        {
            var uv = new Vector2(corner is 1 or 2 ? 1 : 0, corner / 2);
            var place = placeAt(uv * 2 - Vector2.One);
            corners[corner] = builder.Add(place, normalAt(place), uvAt(uv));
        }
        builder.Quad(corners[0], corners[1], corners[2], corners[3]);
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
            AddCard(
                builder,
                corner => at + turn * (corner * half).WithZ(0),
                _ => outwards,
                uv => Within(LeavesCell, uv)
            );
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
            .Box(0, 2 * Cell, Cell, Cell, Colour.White.Darker(0.2f).WithAlpha(0.03f))
            .Box(Cell, 2 * Cell, Cell, Cell, Palette.Pink.WithAlpha(0.03f));
        page.At(25, 25, DrawLeaves)
            .At(75, 25, DrawRose)
            .At(25, 75, DrawSunflower)
            .At(50, 50, DrawTulip)
            .At(25, 125, DrawCanopy)
            .At(75, 125, DrawBlossom);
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

    /// <summary>The same from afar: a cloud of many small leaves that hang over each other, and catch the light at its top.</summary>
    private static void DrawCanopy(Sketch page)
    {
        page.Circle(0, 0, 15, Colour.White.Darker(0.45f));
        foreach (var (at, _) in Strewn(page, 210, reach: 19).OrderByDescending(leaf => leaf.At.Y + leaf.Height * 9))
        {
            var tint = Colour.White.Darker(Math.Clamp(0.17f + 0.011f * at.Y + page.Random.Range(-0.13f, 0.13f), 0, 1));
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
        foreach (var (at, height) in Strewn(page, 130, reach: 18.7f).OrderBy(flower => flower.Height))
        {
            if (height is > 0.3f and < 0.36f)
                page.Leaf(at.X, at.Y, 4.4f, Palette.Copper.Lighter(0.2f), height * 9000);
            // Those that lie deeper are darker.
            var shade = Math.Clamp(0.95f - height + 0.016f * at.Y, 0, 1);
            var petals = Colour.Lerp(Palette.Pink.Lighter(0.72f), Palette.Pink.Darker(0.16f), shade);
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
                    var (sin, cos) = MathF.SinCos(i * 2.39996f);
                    var share = MathF.Sqrt((i + 0.5f) / count);
                    return (new Vector2(sin, cos) * (share * reach), page.Random.Value);
                }),
        ];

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
