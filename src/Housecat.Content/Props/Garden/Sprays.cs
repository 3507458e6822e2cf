using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Painted leaves and petals on a few triangles each. They are cut out of one picture, so that all that grows in a
/// place is drawn at once.
/// </summary>
internal static partial class Sprays
{
    /// <summary>The picture has two columns and four rows of drawings, each of this size.</summary>
    private const float Cell = 50;
    private const float Rows = 4;

    /// <summary>What a drawing keeps clear of its neighbours, as a share of its size.</summary>
    private const float Margin = 0.02f;

    // Columns from the left, and rows from the bottom.
    private static readonly Vector2 LeavesCell = new(0, 3);
    private static readonly Vector2 RoseCell = new(1, 3);
    private static readonly Vector2 SunflowerCell = new(0, 2);
    private static readonly Vector2 TulipCell = new(1, 2);
    private static readonly Vector2 CanopyCell = new(0, 1);
    private static readonly Vector2 BlossomCell = new(1, 1);
    private static readonly Vector2 BladeCell = new(0, 0);
    private static readonly Vector2 ClockCell = new(1, 0);

    private static readonly Shader CanopyShader = Shader.Load(typeof(Sprays), "Canopy.glsl");
    private static readonly Shader SpraysShader = Shader.Load(typeof(Sprays), "Sprays.glsl");

    /// <summary>Leaves and petals take the colour that they are given, except the sunflower's.</summary>
    public static Finish In(Colour colour) => new(Material, colour);

    /// <summary>For a <see cref="Canopy"/>. Blossom brings its own colours.</summary>
    public static Finish InTheWind(Colour colour) => new(CanopyMaterial, colour);

    internal static Material CanopyMaterial => Materials.Get(nameof(Canopy), () => CutOut(CanopyShader));

    internal static Material Material => Materials.Get(nameof(Sprays), () => CutOut(SpraysShader));

    private static Material CutOut(Shader shader)
    {
        var material = new Material(shader)
        {
            Texture = Sketch.Paint(nameof(Sprays), 1024, 2048, Draw, TextureWrap.Repeat),
            Cull = CullMode.Off,
        };
        material.EnableKeyword("_ALPHATEST_ON");
        return material;
    }

    /// <summary>A bunch of leaves of that size, centred and facing the viewer.</summary>
    public static Shape Leaves(float size) => Card(size, size).Mapped(uv => Within(LeavesCell, uv));

    /// <summary>The same, but domed, for where it is seen from the side as well.</summary>
    public static Shape Rosette(float size)
    {
        var builder = new ShapeBuilder();
        AddBunch(builder, corner => corner * size / 2, place => place.WithZ(-size / 4));
        return builder.ToShape();
    }

    /// <summary>One large leaf that grows up from the origin and curls over towards -Z by that many degrees.</summary>
    public static Shape Blade(float length, float width, float curl = 60)
    {
        var bend = curl * Scalar.DegToRad;
        return Sheet(
                2,
                4,
                (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(bend * v);
                    var (across, radius) = ((u - 0.5f) * width, length / bend);
                    // It is folded along the middle.
                    radius += MathF.Abs(across) * 0.4f;
                    return new Vector3(across, sin * radius, cos * radius - length / bend);
                }
            )
            .Mapped(uv => Within(BladeCell, uv));
    }

    /// <summary>A broad one that droops at its tip, with its edges raised and waved.</summary>
    public static Shape HeartLeaf(float length, float width) =>
        Sheet(
                4,
                3,
                (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(1.75f * v);
                    var across = u * 2 - 1;
                    var raised = MathF.Abs(across) * (0.13f + 0.06f * MathF.Sin(v * 9 + u * 4));
                    return new Vector3(
                        across * width / 2,
                        sin * length / 1.75f + raised * width * cos,
                        (cos - 1) * length / 1.75f + raised * width * sin
                    );
                }
            )
            .Mapped(uv => Within(BladeCell, uv));

    /// <summary>A thin stalk that bends at a point.</summary>
    public static Shape Stalk(float radius, Vector3 foot, Vector3 bend, Vector3 top, int sides = 3) =>
        Sheet(
                sides,
                2,
                (u, v) =>
                {
                    var (sin, cos) = float.SinCosPi(u * 2);
                    var middle = v < 0.5f ? Vector3.Lerp(foot, bend, v * 2) : Vector3.Lerp(bend, top, v * 2 - 1);
                    return middle + new Vector3(cos, 0, sin) * radius;
                }
            )
            .Mapped(uv => Within(BladeCell, new(0.46f + 0.08f * MathF.Abs(uv.X * 2 - 1), 0.3f + 0.4f * uv.Y)));

    /// <summary>Covers any shape with the green of a leaf.</summary>
    public static Shape Green(Shape part) => part.Mapped(uv => Within(BladeCell, new(0.4f + 0.04f * uv.X, 0.5f)));

    /// <summary>Lets a cat wade through it.</summary>
    public static Shape Yielding(Shape plant) => plant.Mapped(uv => uv + Vector2.UnitX);

    /// <summary>A dandelion's head of seeds about the origin, which turns to the viewer.</summary>
    public static Shape Clock(float radius)
    {
        var builder = new ShapeBuilder();
        AddPuff(builder, default, Vector3.Back, radius, ClockCell);
        return builder.ToShape();
    }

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
            AddBunch(
                builder,
                corner => Hugging(outwards * radius + turn * (corner * half)),
                place => place.Normalized + outwards
            );
        }
        return builder.ToShape();

        // Flat bunches would stand off the ball like cardboard, and leave gaps at its rim.
        Vector3 Hugging(Vector3 place)
        {
            var reach = place.Length();
            return place * (float.Lerp(reach, radius * 1.04f, 0.5f) / reach);
        }
    }

    /// <summary>
    /// Bunches that stand on edge, half sunk into a ball's <see cref="Crown"/>: their leaves stick out wherever it ends.
    /// </summary>
    public static Shape Fringe(float radius, int count, float size, float from = -0.4f)
    {
        var (builder, random) = (new ShapeBuilder(), new SeededRandom(2));
        for (var i = 0; i < count; i++)
        {
            var outwards = Spread(i, count, from);
            var turn =
                Quaternion.FromTo(Vector3.Up, outwards)
                * Quaternion.Euler(random.Range(-25f, 25f), random.Range(0f, 360f), random.Range(-25f, 25f));
            builder.Quad(Add(-1, -1), Add(1, -1), Add(1, 1), Add(-1, 1));

            int Add(float x, float y) =>
                builder.Add(
                    outwards * radius + turn * new Vector3(x, y, 0) * (size / 2),
                    outwards,
                    Within(LeavesCell, new Vector2(x + 1, y + 1) / 2)
                );
        }
        return builder.ToShape();
    }

    /// <summary>
    /// The same for a tree: puffs of small leaves, or of blossom, which turn to the viewer. Give its size here, as it
    /// must not be scaled.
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
            AddPuff(
                builder,
                middle,
                outwards,
                size / 2 * random.Range(0.85f, 1.15f),
                isInBlossom ? BlossomCell : CanopyCell
            );
        }
        return builder.ToShape();
    }

    /// <summary>One of many directions that are evenly spread.</summary>
    private static Vector3 Spread(int i, int count, float lowest)
    {
        var up = float.Lerp(lowest, 0.97f, (i + 0.5f) / count);
        return Quaternion.Euler(0, i * Scalar.GoldenAngle, 0) * new Vector3(MathF.Sqrt(1 - up * up), up, 0);
    }

    /// <param name="placeAt">For corners from -1 to 1, and a middle that is a little nearer to the viewer.</param>
    private static void AddBunch(
        ShapeBuilder builder,
        Func<Vector3, Vector3> placeAt,
        Func<Vector3, Vector3> normalAt,
        Vector2? cell = null
    )
    {
        var middle = Add(new(0, 0, -0.27f));
        var corners = new[] { Add(new(-1, -1, 0)), Add(new(1, -1, 0)), Add(new(1, 1, 0)), Add(new(-1, 1, 0)) };
        for (var i = 0; i < corners.Length; i++)
            builder.Triangle(middle, corners[i], corners[(i + 1) % corners.Length]);

        int Add(Vector3 corner)
        {
            var place = placeAt(corner);
            return builder.Add(
                place,
                normalAt(place),
                Within(cell ?? LeavesCell, (corner.AsVector2() + Vector2.One) / 2)
            );
        }
    }

    /// <summary>Lays it out as the shader expects it.</summary>
    private static void AddPuff(ShapeBuilder builder, Vector3 middle, Vector3 outwards, float radius, Vector2 cell)
    {
        var centimetres = MathF.Round(radius * 100);
        var across = new Vector3(outwards.Z, 0, -outwards.X).Normalized;
        var up = Vector3.Cross(outwards, across);
        builder.Quad(Add(-1, -1), Add(1, -1), Add(1, 1), Add(-1, 1));

        int Add(float x, float y) =>
            builder.Add(
                middle + (across * x + up * y) * (centimetres / 100),
                outwards,
                Within(cell, new Vector2(x + 1, y + 1) / 2) + Vector2.UnitX * centimetres
            );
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
            // Most are of small leaves. In even rows, or all alike, they would look stamped.
            var isLarge = random.Value < 0.3f;
            var tilt = Quaternion.Euler(random.Range(-22f, 22f), random.Range(-22f, 22f), random.Range(0f, 360f));
            var facing = Quaternion.FromTo(Vector3.Back, outwards.Normalized);
            var aside = new Vector3(
                random.Range(-0.09f, 0.09f),
                random.Range(-0.09f, 0.09f),
                random.Range(-0.03f, 0.03f)
            );
            var (middle, turn) = (at + facing * aside, facing * tilt);
            // It is round at its ends: leaves would stand off them.
            var endness = MathF.Pow(MathF.Abs(middle.X) * 2 / length, 6);
            middle.Y = MathF.Min(middle.Y, height * (1 - 0.2f * endness));
            var half = Size / 2 * (isLarge ? random.Range(0.7f, 0.95f) : random.Range(0.88f, 1.16f));
            AddBunch(
                builder,
                corner => middle + turn * (corner * half),
                _ => outwards,
                isLarge ? LeavesCell : CanopyCell
            );
        }
    }

    /// <summary>A rose of that radius that faces up.</summary>
    public static Shape Rose(float radius, int sides = 6) =>
        Head(RoseCell, [(radius, 0), (radius * 0.6f, radius * 0.42f), (0, radius * 0.5f)], sides);

    /// <summary>The same, but with petals below its rim too, to be set into leaves that are seen from near.</summary>
    public static Shape FullRose(float radius)
    {
        const float Rim = 0.36f;
        // The rim lies just beyond the petals, so that their outline is seen there and not its corners.
        const float Whole = 0.5f;
        var rose = Lathe(
                [
                    (radius * 0.45f, radius * -0.4f),
                    (radius, radius * 0.05f),
                    (radius * 0.66f, radius * 0.44f),
                    (0, radius * 0.42f),
                ],
                sides: 8
            )
            .Mapped(uv =>
            {
                var reach = uv.Y < Rim ? float.Lerp(0.2f, Whole, uv.Y / Rim) : Whole * (1 - uv.Y) / (1 - Rim);
                var (sin, cos) = float.SinCosPi(uv.X * 2);
                return Within(RoseCell, new Vector2(0.5f) + new Vector2(sin, cos) * reach);
            });
        return Mergeable(rose);
    }

    /// <summary>A sunflower's head that faces up.</summary>
    public static Shape Sunflower(float radius) =>
        Head(
            SunflowerCell,
            [(radius, radius * 0.16f), (radius * 0.48f, 0), (radius * 0.34f, radius * 0.12f), (0, radius * 0.2f)],
            12
        );

    /// <summary>A tulip's cup of that height, or what of it is seen inside another.</summary>
    public static Shape Tulip(float height, bool isInner = false)
    {
        (float Radius, float Y)[] profile =
        [
            (height * 0.07f, 0),
            (height * 0.45f, height * 0.42f),
            (height * 0.36f, height),
        ];
        return Mergeable(
            isInner
                ? Lathe(profile.AsSpan(1..), sides: 6).Mapped(uv => Within(TulipCell, new(uv.X, 0.5f + 0.5f * uv.Y)))
                : Lathe(profile, sides: 6).Mapped(uv => Within(TulipCell, uv))
        );
    }

    /// <summary>
    /// Petals let the light through. All that face up rather than aside become a few triangles far from the eye.
    /// </summary>
    private static Shape Mergeable(Shape petals) =>
        petals.Shaded((_, normal) => (normal.WithY(MathF.Abs(normal.Y)) + Vector3.Up * 1.1f).Normalized);

    private static Shape Head(Vector2 cell, (float Radius, float Y)[] profile, int sides) =>
        Lathe(profile, sides).MappedFromAbove().Mapped(uv => Within(cell, uv));

    private static Vector2 Within(Vector2 cell, Vector2 uv) =>
        (cell + new Vector2(Margin) + uv * (1 - 2 * Margin)) * new Vector2(Cell / Sketch.Width, 1 / Rows);
}
