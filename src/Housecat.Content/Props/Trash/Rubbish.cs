/*
 * Makes small pieces of litter that a cat can grab. Litter picks one of three looks by number,
 * then gives them all the same body, drag and TrashTag, so a new kind needs only a name and a
 * model. The paper ball is dented by Crumpled and printed with Newsprint, the fish bone is put
 * together from rods, ribs and a flattened skull, and the can is modelled upright and then bent by
 * Trodden.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What belongs in a bin.</summary>
public static class Rubbish
{
    /// <summary>Columns of a newspaper, and the creases that it got when it was crumpled.</summary>
    private static Finish Newsprint =>
        Patterns.Repeating(
            nameof(Newsprint),
            metres: 0.09f,
            page =>
            {
                page.Fill(Palette.China).Box(6, 6, 40, 7, Palette.Charcoal.WithAlpha(0.75f));
                for (var line = 0; line < 20; line++)
                {
                    // Rows run from y 5 for the first to 92.4 for the last, 4.6 apart.
                    var y = 5 + line * 4.6f;
                    // The first three rows are left out here to make room for the headline box, so
                    // the left column starts at y 18.8. Random lengths give both columns a ragged
                    // right edge.
                    if (line > 2)
                        page.Line(6, y, 6 + page.Random.Range(30f, 40f), y, Palette.Slate.WithAlpha(0.5f), 1.2f);
                    // Rows 4 to 12 are left out, which opens a gap between y 18.8 and 64.8 for the
                    // picture drawn after the loop. Changing the row spacing moves this gap but
                    // not the picture.
                    if (line is < 4 or > 12)
                        page.Line(54, y, 54 + page.Random.Range(30f, 40f), y, Palette.Slate.WithAlpha(0.5f), 1.2f);
                }
                page.Box(54, 24, 40, 34, Palette.Slate.WithAlpha(0.35f))
                    .Circle(74, 38, 8, Palette.Slate.WithAlpha(0.6f));
                // Creases come after the print so that they run across it. Dark strokes go first
                // and light ones over them, and a turn of up to 180 lets them lie in any
                // direction.
                page.Scatter(
                        16,
                        22,
                        crease => crease.Line(-20, 0, 20, 3, Palette.Ink.WithAlpha(0.2f), 1.1f),
                        maxTurn: 180
                    )
                    .Scatter(
                        16,
                        22,
                        fold => fold.Line(-20, 0, 20, -3, Colour.White.WithAlpha(0.7f), 1.4f),
                        maxTurn: 180
                    );
            }
        );

    /// <summary>Something for the bin: a ball of paper, a fish bone or a crushed can, by turns.</summary>
    public static Prop Litter(int number = 0)
    {
        // 0, 3 and 6 give paper, 1 and 4 a bone, 2 and 5 a can. A negative number keeps its sign
        // under %, so -1 and -2 fall through to the can, while -3 gives paper. The number also
        // shapes and shades the paper ball, so 0 and 3 differ, whereas 2 and 5 give the same can.
        var (name, look) = (number % 3) switch
        {
            0 => (
                "Paper ball",
                new Model().Add(
                    Blob(0.11f, 0.09f, 0.11f, sides: 14).Lumpy(0.3f, number).Warped(Crumpled).Standing(),
                    Newsprint,
                    at => Colour.White.Darker(0.4f * Noise.Perlin(at.X * 75 + number, at.Y * 75 + at.Z * 60))
                )
            ),
            1 => (
                "Fish bone",
                new Model()
                    .Add(Rod(new(-0.07f, 0.02f, 0), new(0.1f, 0.02f, 0), 0.006f, 0.0035f, sides: 8), Palette.Linen)
                    .Add(Rib(0.042f).At(-0.02f), Palette.Linen)
                    .Add(Rib(0.04f).At(0.005f), Palette.Linen)
                    .Add(Rib(0.034f).At(0.03f), Palette.Linen)
                    .Add(Rib(0.026f).At(0.054f), Palette.Linen)
                    .Add(Rib(0.017f).At(0.076f), Palette.Linen)
                    .Add(
                        Lathe(
                                [
                                    (0, -0.045f),
                                    (0.014f, -0.038f),
                                    (0.03f, -0.01f),
                                    (0.036f, 0.018f),
                                    (0.026f, 0.03f),
                                    (0, 0.024f),
                                ],
                                sides: 12
                            )
                            .Turned(z: -90)
                            .Scaled(1, 0.55f, 1)
                            .At(-0.085f, 0.02f),
                        Palette.Linen.Lighter(0.25f)
                    )
                    .Add(Dome(0.0095f, sides: 10).Scaled(1, 0.4f, 1).At(-0.085f, 0.0355f, 0.007f), Palette.Slate)
                    .Add(
                        Rod(new(-0.124f, 0.026f, -0.004f), new(-0.1f, 0.027f, -0.016f), 0.0022f, sides: 4),
                        Palette.Slate
                    )
                    .Add(
                        Slab(
                                [(0.095f, 0.005f), (0.128f, 0.036f), (0.12f, 0), (0.128f, -0.036f), (0.095f, -0.005f)],
                                0.006f
                            )
                            .At(y: 0.017f),
                        Palette.Linen.Darker(0.1f)
                    )
                    .Solid(Block(0.24f, 0.04f, 0.08f))
            ),
            _ => (
                "Crushed can",
                new Model()
                    .Add(
                        Lathe([.. Enumerable.Range(0, 10).Select(row => (0.037f, 0.008f + row * 0.0095f))], sides: 16)
                            .Warped(Trodden),
                        Palette.Leaf
                    )
                    .Add(Lathe([(0, 0), (0.03f, 0), (0.037f, 0.008f)], sides: 16).Warped(Trodden), Palette.Silver)
                    .Add(
                        Lathe(
                                [(0.037f, 0.0935f), (0.032f, 0.1f), (0.029f, 0.1f), (0.028f, 0.096f), (0, 0.096f)],
                                sides: 16
                            )
                            .Warped(Trodden),
                        Palette.Silver
                    )
                    .Add(Spot(0.015f, wall: 0.0372f).Warped(at => Trodden(at + Vector3.Up * 0.027f)), Palette.Cream)
                    .Add(
                        Disc(0.009f, sides: 10).Warped(at => Trodden(at + new Vector3(0, 0.0968f, -0.014f))),
                        Palette.Ink
                    )
            ),
        };
        // Shared by all three looks, so the can has the Fabric surface too.
        var litter = Prop.Named(name).Looks(look).Body(mass: 0.5f, material: SurfaceMaterial.Fabric).Grabbable();
        // Damps the spin, so that a tossed piece does not roll on for long.
        litter.Rigidbody.AngularDrag = 4;
        return litter.Tagged<TrashTag>();
    }

    /// <summary>Pinched in the middle, with its upper half askew.</summary>
    private static Vector3 Trodden(Vector3 at)
    {
        // Expects points of the upright can, about 0.1 high. That is why every piece of it, even
        // the label and the opening, is moved into place before it is bent: neighbouring edges
        // then get the same shift and stay joined. The pinch is 1 at height 0.053, about 0.37 at
        // 0.065, and next to nothing at the rim, while up grows from 0 at 0.035 to 1 at 0.07.
        var (pinch, up) = (
            MathF.Exp(-MathF.Pow((at.Y - 0.053f) / 0.012f, 2)),
            Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.035f, 0.07f, at.Y))
        );
        // Where the pinch is full, the can is 1.22 times as wide and half as deep. Where up is 1,
        // height depends on x: at the rim, 0.1 high, x 0.037 comes down to about 0.068 and x
        // -0.037 ends at about 0.102, which tips the top over.
        return new(
            at.X * (1 + 0.22f * pinch) + up * 0.013f,
            at.Y * 0.85f - up * at.X * 0.45f,
            at.Z * (1 - 0.5f * pinch) - up * 0.006f
        );
    }

    /// <summary>One of a fish's, and its mirror image, leaning back.</summary>
    private static Shape Rib(float length) =>
        Tube(
                [(0, 0.02f, 0), (0.006f, 0.021f, length * 0.55f), (0.016f, 0.018f, length)],
                0.004f,
                0.0018f,
                steps: 1,
                sides: 4
            )
            .Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1));

    /// <summary>Dented at random, but not at its ends.</summary>
    private static Vector3 Crumpled(Vector3 at)
    {
        var dent = Noise.Perlin(at.X * 45 + 3.1f, at.Y * 45 + at.Z * 38 + 7.7f) - 0.5f;
        // X and Z share one factor and Y is kept, so a point on the vertical axis stays where it
        // is. That holds the two poles still, and the height of the ball too.
        return at * new Vector3(1 + dent * 0.4f, 1, 1 + dent * 0.4f);
    }
}
