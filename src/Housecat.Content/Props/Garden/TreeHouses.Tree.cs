/*
 * Builds the tree at the deck's edge and paints the bark that its trunk and boughs wear. OldTree
 * lathes a trunk, roughens it with Bark and dresses it in Rind; Bough lays the same finish along a
 * bent tube, here and for the nest. Rind gets its page from DrawBark, which fills columns with
 * plates through DrawPlate and strews fibres and moss over them. The page repeats on the wood, so
 * cracks and plates are laid out to carry on from one page to the next.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// The tree that carries it, and its bark.
public static partial class TreeHouses
{
    /// <summary>Metres of bark on a page.</summary>
    private const float BarkSize = 0.6f;

    /// <summary>Long plates that overlap like shingles, with deep cracks between them, moss and lichen.</summary>
    private static Finish Rind =>
        new(
            Materials.Textured(Sketch.Paint(nameof(Rind), 1024, 1024, DrawBark, TextureWrap.Repeat)),
            Palette.Walnut.Lighter(0.1f)
        );

    /// <summary>Its bark can be climbed up to the fork, at that height.</summary>
    private static Prop OldTree(float fork)
    {
        // The stem's top and the leaves follow this point, but the stem's lower bends and the side
        // bough have numbers of their own.
        var crown = new Vector3(-0.25f, fork, -0.35f);
        // Three pages go round the trunk: its girth of about 2π × 0.28 = 1.76 m holds 2.9, and a
        // whole number lets the bark meet at the seam. Grooves are tinted darker, by 0.26 where
        // Bark gives 0.95 against 0.09 where it gives 1.05. The outer clumps are moved out, copied
        // around, and only then moved to the crown, or they would circle the trunk's axis instead.
        var look = new Model()
            .Add(
                Lathe(
                        [
                            (0.5f, 0),
                            (0.39f, 0.14f),
                            (0.33f, 0.4f),
                            (0.28f, 1.1f),
                            (0.265f, fork - 0.5f),
                            (0.3f, fork - 0.1f),
                            (0.285f, fork - 0.02f),
                            (0.23f, fork),
                            (0, fork - 0.01f),
                        ],
                        sides: 30
                    )
                    .Warped(at => at * new Vector3(Bark(at), 1, Bark(at)) + Vector3.Up * Flow(at))
                    .Mapped(uv => uv * new Vector2(3, fork / BarkSize)),
                Rind,
                at => Colour.White.Darker(0.35f * Scalar.Clamp01(0.5f - (Bark(at) - 1) * 5))
            )
            .Solid(Block(Girth * 2, fork, Girth * 2))
            .Add(
                Bough(
                    [
                        new(-0.06f, fork - 0.7f, -0.06f),
                        new(-0.2f, fork, -0.18f),
                        new(-0.24f, fork + 0.9f, -0.18f),
                        new(-0.3f, fork + 1.8f, 0.1f),
                        new(crown.X, fork + 3, crown.Z),
                    ],
                    0.17f,
                    0.07f,
                    around: 2,
                    sides: 14
                ),
                Rind
            )
            .Add(
                Bough(
                    [
                        new(-0.22f, fork + 0.75f, -0.18f),
                        new(0.05f, fork + 1.15f, -0.05f),
                        new(0.5f, fork + 1.7f, 0.2f),
                        new(0.8f, fork + 2.5f, 0),
                    ],
                    0.075f,
                    0.04f,
                    sides: 10
                ),
                Rind
            )
            .Add(
                Blob(3.2f, 2.1f, 3.2f, sides: 10).At(crown).At(0.3f, 3.5f, -0.2f),
                Greenery.Foliage(Palette.SpringGreen.Darker(0.1f))
            )
            .Add(
                Sprays.Canopy(new(1.78f, 1.2f, 1.78f), 26, 1.9f).At(crown).At(0.3f, 3.5f, -0.2f),
                Sprays.InTheWind(Palette.SpringGreen)
            )
            .Add(Blob(1.9f, 1.3f, 1.9f, sides: 8).At(1.3f, 2.7f).Around(4).At(crown), Greenery.Foliage(Palette.Leaf))
            .Add(
                Sprays
                    .Canopy(new(1.08f, 0.76f, 1.08f), 14, 1.4f, from: -0.8f, seed: 1)
                    .At(1.3f, 2.7f)
                    .Around(4)
                    .At(crown),
                Sprays.InTheWind(Palette.Leaf.Lighter(0.1f))
            );
        return Prop.Named("Old tree").Looks(look).Fixed().Climbable();

        // The trunk runs on into its stem, which leaves it at a corner.
        float Flow(Vector3 at) =>
            0.5f
            * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(fork - 0.5f, fork, at.Y))
            * MathF.Pow(MathF.Max(0, (at.Z - at.X) / 0.42f), 2);
    }

    /// <summary>The bark runs along it, so many pages side by side.</summary>
    private static Shape Bough(Vector3[] path, float radius, float endRadius, int around = 1, int? sides = null)
    {
        // Adds up the straight stretches between the points, so a path of 1.2 m gets two pages
        // along it.
        var length = path.Zip(path.Skip(1), Vector3.Distance).Sum();
        return Tube(path, radius, endRadius, sides: sides).Mapped(uv => uv * new Vector2(around, length / BarkSize));
    }

    /// <summary>Ridges that twist up the trunk, and open into roots. Returns the share of its radius.</summary>
    private static float Bark(Vector3 at)
    {
        // The root share falls from 1 at the ground to 0 at 0.4 m, and stays 0 above.
        var (angle, root) = (MathF.Atan2(at.Z, at.X), MathF.Max(0, 1 - at.Y / 0.4f));
        // Ten ridges and five roots are whole multiples of the angle, so the surface closes where
        // Atan2 jumps from π to -π. The result lies within 0.79 to 1.21 at the ground, and 0.95 to
        // 1.05 above the roots.
        return 1 + 0.05f * MathF.Cos(angle * 10 + at.Y * 0.7f) + 0.16f * root * MathF.Cos(angle * 5 + 0.6f);
    }

    private static void DrawBark(Sketch page)
    {
        const int Columns = 12;
        // This dark ground shows between the plates as the cracks.
        page.Fill(Colour.White.Darker(0.6f));
        for (var column = 0; column < Columns; column++)
        {
            var top = page.Random.Value * 30;
            for (var y = top; y < top + 99; )
            {
                var height = page.Random.Range(16f, 44f);
                // The last plate takes all that is left when less than 12 would remain, so a
                // column is 100 high and has no slivers. With 30 left, a height of 20 would leave
                // 10, so it becomes 30; a height of 44 is cut to 30 too.
                if (top + 100 - y - height < 12)
                    height = top + 100 - y;
                DrawPlate(page, at => Crack(column, at), at => Crack(column + 1, at), y, height);
                y += height;
            }
        }

        // They wander, and come back to where they were a page farther on.
        static float Crack(int number, float y)
        {
            // Crack 12 wanders just as crack 0 does, a page width away, so the last column fits
            // the first. Down the page, waves of 50 and 20 go 2 and 5 times into 100.
            var own = number % Columns * 1.9f;
            var wander = 1.9f * MathF.Sin(y * MathF.Tau / 50 + own) + MathF.Sin(y * MathF.Tau / 20 + own * 2.3f);
            return number * Sketch.Width / Columns + wander;
        }

        page.Scatter(
                900,
                8,
                fibre => fibre.Path("M0 -6 Q0.5 -2 0 0 T0.2 6", Colour.White.Darker(0.6f).WithAlpha(0.34f), 0.16f),
                maxTurn: 5
            )
            .Scatter(600, 6, fibre => fibre.Path("M0 -4 Q0.4 -1 0 4", Colour.White.WithAlpha(0.3f), 0.14f), maxTurn: 5)
            .Scatter(
                90,
                3,
                moss =>
                    moss.Oval(0, 0, 0.9f, 0.6f, Palette.SpringGreen.WithAlpha(0.3f))
                        .Circle(0.7f, 0.5f, 0.4f, Palette.SpringGreen.WithAlpha(0.3f))
            );
    }

    /// <summary>
    /// A jagged one, thicker at its left edge. What crosses the edge of the page comes in on the other side.
    /// </summary>
    private static void DrawPlate(
        Sketch page,
        Func<float, float> leftAt,
        Func<float, float> rightAt,
        float top,
        float height
    )
    {
        const int Notches = 12;
        var (shade, slant) = (Colour.White.Darker(0.08f + page.Random.Value * 0.16f), page.Random.Range(-4.5f, 4.5f));
        // An array, because the three outlines must share the same notches; a lazy query would
        // roll new ones for each. The first half is for the left edge, the rest for the right.
        var rough = Enumerable.Range(0, Notches * 2).Select(_ => page.Random.Range(0.1f, 0.9f)).ToArray();
        var (whole, face, ridge) = (Outline(0, 0), Outline(0.4f, 0.45f), Outline(0.6f, 4.6f));
        // Columns end as low as 130, and cracks wander up to 2.9 past either side, so copies a
        // page away bring in what runs off there.
        foreach (var across in (ReadOnlySpan<float>)[-100, 0, 100])
        foreach (var down in (ReadOnlySpan<float>)[-100, 0])
            page.At(
                across,
                down,
                plate =>
                    plate.Path(whole, shade.Darker(0.34f)).Path(face, shade).Path(ridge, Colour.White.WithAlpha(0.26f))
            );

        string Outline(float inset, float cut)
        {
            var down = Enumerable.Range(0, Notches).Select(i => Point(leftAt, rough[i] + inset, i, 0));
            // Reversed, so that the outline runs down the left edge and back up the right without
            // crossing itself.
            var up = Enumerable
                .Range(0, Notches)
                .Reverse()
                .Select(i => Point(rightAt, -rough[Notches + i] - cut, i, slant));
            return "M" + string.Join(" L", down.Concat(up)) + " Z";

            string Point(Func<float, float> edgeAt, float aside, int notch, float lower)
            {
                // Dividing by Notches - 1 puts the last notch at the bottom: a plate at 10 that is
                // 20 high runs from 10.2 to 29.8.
                var y = top + 0.2f + inset * 0.4f + (height - 0.4f - inset * 0.8f) * notch / (Notches - 1);
                // Path data needs a decimal point, whatever the machine's culture.
                return FormattableString.Invariant($"{edgeAt(y) + aside:0.##} {y + lower:0.##}");
            }
        }
    }
}
