/*
 * Builds a wheelbarrow out of a tub, a wheel and a frame, all placed in the same space with the
 * ground at 0 and the wheel towards -X. The three share no attachment points beyond Axle and Fill,
 * so a part that moves has to be matched by hand in the others. Tub makes its vessel and its rim
 * round and sends both through Pressed, which gives them the same oblong shape. BarrowPaint is the
 * page that wraps the vessel.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Wheelbarrows.</summary>
public static class Wheelbarrows
{
    // Metres.
    private const float Fill = 0.43f;
    /// <summary>
    /// The tyre's greatest radius is 0.163, so the wheel just touches the ground; change the two
    /// together.
    /// </summary>
    private const float Axle = 0.16f;

    private static Colour Iron => Palette.Slate;

    /// <summary>Half full of soil. Its wheel is on the left.</summary>
    public static Prop Wheelbarrow() =>
        Prop.Named("Wheelbarrow")
            .Looks(new Model().Add(Tub()).Add(Wheel()).Add(Frame()))
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Fill);

    private static Model Tub()
    {
        // The 25 points go once round in steps of 15 degrees, and the last falls on the first to
        // close the ring. Its reach and height are those of the vessel's top edge, 0.43 and 0.51,
        // so the bead sits on the lip.
        var rim = Enumerable
            .Range(0, 25)
            .Select(i => Pressed(float.CosPi(i / 12f), float.SinPi(i / 12f), 0.432f, 0.51f));
        return new Model()
            .Add(
                Vessel([(0.27f, 0.25f), (0.31f, 0.26f), (0.37f, 0.37f), (0.43f, 0.51f)], wall: 0.008f, sides: 24)
                    .Warped(at =>
                    {
                        // Pressed wants a direction of length 1. At the middle there is none, and
                        // dividing by the reach would give NaN, so points there pass zeros.
                        var reach = at.XZ.Length();
                        return reach < 0.001f
                            ? Pressed(0, 0, 0, at.Y)
                            : Pressed(at.X / reach, at.Z / reach, reach, at.Y);
                    }),
                BarrowPaint
            )
            .Add(Tube([.. rim], 0.013f, steps: 1, sides: 6), Palette.Cobalt.Lighter(0.12f))
            .Add(
                Dome(1, sides: 18).Lumpy(0.08f).Scaled(0.42f, 0.05f, 0.29f).At(-0.03f, Fill - 0.035f),
                Patterns.Earth(Palette.Soil)
            )
            .Add(Patch(0.86f, 0.6f).At(-0.03f, Fill - 0.012f), Patterns.Earth(Palette.Soil))
            .Solid(Block(0.8f, Fill - 0.26f, 0.56f).At(y: 0.26f));
    }

    /// <summary>A round tub pressed into an oblong one that leans over its wheel.</summary>
    private static Vector3 Pressed(float cos, float sin, float reach, float height)
    {
        // Distance to a rounded square: 1 along the axes and 1.23 at 45 degrees, where each term
        // is 0.5^2.5 = 0.177. Squaring first keeps negative numbers out of the fractional power.
        // With zeros for a direction this is infinite, and infinity times a reach of 0 would be
        // NaN, so the range check below falls back to 1.
        var square = MathF.Pow(MathF.Pow(cos * cos, 2.5f) + MathF.Pow(sin * sin, 2.5f), -0.2f);
        // The wall flares with height, more on the wheel's side: at the rim, 0.26 × 0.3 adds 0.078
        // there against 0.016 at the handles. The rim thus reaches about 0.515 m one way and 0.49
        // m the other. Where the sides meet, cos is 0 and so is X, so the switch leaves no step.
        var lean = (height - 0.25f) * (cos < 0 ? 0.3f : 0.06f);
        return new(
            cos * reach * (square is > 0 and < 2 ? square : 1) * (1.12f + lean),
            height,
            sin * reach * (square is > 0 and < 2 ? square : 1) * 0.76f
        );
    }

    /// <summary>
    /// Each round piece is turned about the upright axis, tipped by Facing, and moved to the axle
    /// last. The hub's second copy is rotated before that move, or it would land at +0.48. Its
    /// colours are picked by finished position, so -0.48 must change there as well: the dish
    /// between hub and rim is darkened by 0.3, the rest by 0.05.
    /// </summary>
    private static Model Wheel() =>
        new Model()
            .Add(
                Lathe(
                        [
                            (0.105f, -0.03f),
                            (0.135f, -0.036f),
                            (0.155f, -0.026f),
                            (0.163f, 0),
                            (0.155f, 0.026f),
                            (0.135f, 0.036f),
                            (0.105f, 0.03f),
                        ],
                        sides: 30
                    )
                    .Facing()
                    .At(-0.48f, Axle),
                Palette.Charcoal
            )
            .Add(Block(0.05f, 0.01f, 0.012f).At(0, 0, 0.158f).Around(16).Facing().At(-0.48f, Axle), Palette.Ink)
            .Add(
                Lathe(
                        [(0, -0.045f), (0.03f, -0.045f), (0.034f, -0.012f), (0.09f, -0.016f), (0.108f, -0.032f)],
                        sides: 18
                    )
                    .Around(2)
                    .Facing()
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationY(MathF.PI))
                    .At(-0.48f, Axle),
                at =>
                    Palette.Lemon.Darker(
                        Vector2.Distance(at.XY, new(-0.48f, Axle)) is > 0.03f and < 0.095f && MathF.Abs(at.Z) < 0.02f
                            ? 0.3f
                            : 0.05f
                    )
            )
            .Add(Rod(new(-0.48f, Axle, -0.36f), new(-0.48f, Axle, 0.36f), 0.012f), Iron);

    /// <summary>Two shafts on bent legs, and what holds the tub from below.</summary>
    private static Model Frame()
    {
        // The grips climb 0.033 over 0.17, which is the 11 degrees of the shafts, so a new slope
        // needs new ends for them. The legs' pipes run at 0.016 with a radius of 0.014, which
        // leaves the runners 2 mm off the ground. For collisions, two straight posts stand in for
        // the bent pipes.
        var wood = Patterns.Wood(Palette.Oak);
        return new Model()
            .Add(Block(1.35f, 0.035f, 0.035f).Turned(z: 11).Row(2, z: 0.64f).At(0.18f, 0.245f), wood)
            .Add(
                Rod(new(0.7f, 0.347f, 0), new(0.87f, 0.38f, 0), 0.022f, 0.027f, sides: 10).Row(2, z: 0.64f),
                Palette.Charcoal
            )
            // Its legs are bent from one pipe each, and stand on runners.
            .Add(
                Tube(
                        [
                            (0.12f, 0.25f, 0.3f),
                            (0.2f, 0.06f, 0.33f),
                            (0.24f, 0.016f, 0.33f),
                            (0.34f, 0.016f, 0.33f),
                            (0.38f, 0.06f, 0.33f),
                            (0.36f, 0.29f, 0.32f),
                        ],
                        0.014f,
                        steps: 2,
                        sides: 6
                    )
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1)),
                Iron
            )
            .Add(Rod(new(0.29f, 0.12f, -0.33f), new(0.29f, 0.12f, 0.33f), 0.01f, sides: 6), Iron)
            .Solid(Block(0.03f, 0.28f, 0.03f).Row(2, z: 0.64f).At(x: 0.28f))
            .Add(Box(0.05f, 0.02f, 0.66f, 0.006f).Row(2, x: 0.34f).At(0.02f, 0.235f), Iron.Darker(0.1f))
            .Add(
                Rod(new(-0.46f, 0.18f, 0.32f), new(-0.33f, 0.36f, 0.25f), 0.01f, sides: 6)
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1)),
                Iron
            );
    }

    /// <summary>
    /// Up the outside of the tub, over its lip and down the inside: chipped paint, and what was mixed in it.
    /// </summary>
    private static Finish BarrowPaint =>
        Sketch.Paint(
            nameof(BarrowPaint),
            1024,
            512,
            page =>
            {
                var (paint, mortar) = (Palette.Cobalt, Palette.Concrete.Lighter(0.08f));
                // The page measures 100 both ways, though it has twice as many pixels across. Ribs
                // 6.25 apart make 16, and the step from the last at 95.75 to the first, a page on
                // at 102, is 6.25 too, so the seam doesn't show in their spacing.
                page.Fill(paint.Darker(0.04f));
                // Pressed ribs.
                for (var x = 2f; x < 100; x += 6.25f)
                    page.Box(x, 28, 1.6f, 14, paint.Darker(0.25f), round: 0.8f)
                        .Box(x + 0.3f, 28, 0.5f, 14, paint.Lighter(0.25f), round: 0.25f);
                // Scratched and chipped after the ribs are drawn, so that the wear runs across
                // them. A chip shows steel with a smaller patch of brown inside.
                page.Scatter(
                        160,
                        4,
                        scratch => scratch.Path("M-3 0 Q0 -0.6 3 0.2", paint.Lighter(0.5f).WithAlpha(0.4f), 0.12f),
                        maxTurn: 40
                    )
                    .Scatter(
                        50,
                        2,
                        chip =>
                            chip.Path("M-1 0.1 L-0.4 -0.6 L0.5 -0.4 L1 0.1 L0.3 0.6 Z", Palette.Steel)
                                .Path("M-0.6 0.1 L-0.2 -0.3 L0.5 0 L0 0.3 Z", Palette.Walnut)
                    );
                // Rust along the seam of the floor, and mortar that has run over the lip and dried inside.
                for (var i = 0; i < 70; i++)
                    page.Oval(
                        page.Random.Value * 100,
                        37 + page.Random.Value * 6,
                        1 + page.Random.Value * 1.6f,
                        0.5f + page.Random.Value,
                        Palette.Walnut.WithAlpha(0.3f)
                    );
                for (var i = 0; i < 60; i++)
                {
                    // Heights run from 17.6 to 24.6, which keeps the mortar clear of the ribs, as
                    // they begin at 28.
                    var (x, y) = (page.Random.Value * 100, 24.6f - page.Random.Value * 7);
                    // The product of two random numbers is mostly small, so there are many specks
                    // and few big lumps: 0.85 on average, and never above 2.2.
                    var size = 0.4f + page.Random.Value * page.Random.Value * 1.8f;
                    // The shadow goes first, a little larger and lower than its lump, so that only
                    // a thin dark edge shows.
                    page.Oval(x, y + 0.2f, size * 1.05f, size * 0.75f, Palette.Ink.WithAlpha(0.2f))
                        .Oval(x, y, size, size * 0.7f, mortar.Darker(page.Random.Value * 0.12f));
                }
            }
        );
}
