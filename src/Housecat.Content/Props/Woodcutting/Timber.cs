/*
 * Builds wooden scenery and one loose offcut, each method returning a finished Prop. Sizes and
 * turns that look random mostly come from remainders of the loop index, so a prop has the same
 * shape each time. Sawdust and Woodpile also paint their own pictures, through DrawSawdust and
 * DrawEnd, on a page whose middle is (50, 50).
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Beams, planks and what is left of them.</summary>
public static class Timber
{
    /// <summary>The nail that the mechanic never gets in.</summary>
    public static Prop NailInPlank() =>
        Prop.Named("Nail in a plank")
            .Looks(
                new Model()
                    .Add(Box(0.12f, 0.02f, 0.5f, 0.004f), Palette.Pine)
                    .Add(Cylinder(0.004f, 0.07f, sides: 6), Palette.Silver)
                    .Add(Cylinder(0.011f, 0.004f, sides: 8).At(y: 0.07f), Palette.Silver)
            )
            .Fixed();

    /// <summary>A tie beam with a brace at each end, along X, that hangs from its origin.</summary>
    public static Prop RoofBeam(float length = 4) =>
        Prop.Named("Beam")
            .Looks(
                new Model()
                    .Add(Box(length, 0.16f, 0.14f).At(y: -0.16f), Patterns.Wood(Palette.Oak))
                    .Add(
                        Box(0.9f, 0.11f, 0.11f).Centred().Turned(z: -45).At(length / 2 - 0.27f, -0.4f).Paired(),
                        Patterns.Wood(Palette.Oak)
                    )
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>Planks that lean on a wall.</summary>
    public static Prop Planks(int planks = 6)
    {
        // The remainders vary the planks: heights step down by 0.17 and start again after four
        // (2.2, 2.03, 1.86, 1.69, 2.2), the lean alternates between 9 and 10 degrees, and odd
        // planks stand 0.04 nearer -Z. Halving by 2f keeps the half for an odd number of planks.
        Colour[] woods = [Palette.Pine, Palette.Oak, Palette.Honey];
        var model = new Model();
        for (var i = 0; i < planks; i++)
            model.Solid(
                Box(0.15f, 2.2f - i * 5 % 4 * 0.17f, 0.035f, 0.005f)
                    .Turned(x: 9 + i % 2)
                    .At((i - planks / 2f) * 0.17f, z: -i % 2 * 0.04f),
                Patterns.Wood(woods[i % woods.Length])
            );
        return Prop.Named("Timber").Looks(model).Fixed();
    }

    /// <summary>
    /// The inner block is 2 mm longer but lower and narrower than the outer box, so it shows only
    /// as a pale face, 1 mm proud at each end.
    /// </summary>
    public static Prop Offcut(float length = 0.26f) =>
        Prop.Named("Offcut")
            .Looks(
                new Model()
                    .Solid(Box(length, 0.05f, 0.08f, 0.005f), Palette.Honey)
                    .Add(Block(length + 0.002f, 0.036f, 0.066f).At(y: 0.007f), Palette.Pine)
            )
            .Body(0.5f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>A drift of it, with shavings, that nothing collides with.</summary>
    public static Prop Sawdust(float width = 1.2f)
    {
        // The mound and the spread of shavings both scale with this; the heights do not.
        var radius = width / 2;
        // The profile runs from the rim in to a peak of 0.05, and the result is squashed to 0.75
        // along Z, picture included.
        var look = new Model()
            .Add(
                Lathe([(radius, 0.002f), (radius * 0.55f, 0.008f), (radius * 0.3f, 0.034f), (0, 0.05f)], sides: 16)
                    .MappedFromAbove()
                    .Scaled(1, 1, 0.75f),
                Materials.CutOut(Sketch.Paint(nameof(Sawdust), 512, 512, DrawSawdust))
            )
            .Floating();
        for (var i = 0; i < 9; i++)
        {
            // Golden-angle turns keep the shavings from lining up, while the distance grows from
            // 0.25 to 0.77 of the radius. Z takes the mound's 0.75 again, and the height drops
            // from 0.026 to about 0.013 as the mound slopes away.
            var at = Quaternion.Euler(0, i * Scalar.GoldenAngle, 0) * new Vector3(0, 0, radius * (0.25f + 0.065f * i));
            look.Add(
                Shaving().Turned(0, i * 71, 0).At(at.X, 0.026f - 0.0016f * i, at.Z * 0.75f),
                i % 3 == 0 ? Palette.Honey.Lighter() : Palette.Butter
            );
        }
        return Prop.Named("Sawdust").Looks(look).Fixed();
    }

    /// <summary>A curl of wood as a plane leaves it, lying on its side.</summary>
    private static Shape Shaving() =>
        Sheet(
                10,
                1,
                (u, v) =>
                {
                    // Nine radians is a little under one and a half turns.
                    var (sin, cos) = MathF.SinCos(u * 9);
                    var reach = 0.01f + 0.011f * u;
                    // The radius opens from 0.01 to 0.021 along the strip, and the u * 0.02 slides
                    // it sideways, so the curl does not wind over itself. Its axis is X, which
                    // lays it on its side.
                    return new Vector3((v - 0.5f) * 0.024f + u * 0.02f, reach * sin, reach * cos);
                }
            )
            .TwoSided();

    /// <summary>Thick in the middle, and single grains at the edge.</summary>
    private static void DrawSawdust(Sketch page)
    {
        const int Grains = 2600;
        page.Fill(Palette.Pine.WithAlpha(0.03f));
        for (var lobe = 0; lobe < 9; lobe++)
        {
            // 0.698 is a ninth of a full turn in radians, so the nine lobes close a ring.
            var (sin, cos) = MathF.SinCos(lobe * 0.698f);
            page.Oval(50 + sin * 16, 50 + cos * 16, 13 + lobe * 5 % 4, 12, Palette.Pine);
        }
        for (var i = 0; i < Grains; i++)
        {
            var (sin, cos) = MathF.SinCos(page.Random.Value * MathF.Tau);
            // A power of 0.5 would spread grains evenly over the disc; 0.62 draws them inwards.
            // The reach stops at 48, so a grain at the edge still fits on the page.
            var reach = 48 * MathF.Pow(page.Random.Value, 0.62f);
            var shade = Colour.Lerp(Palette.Honey, Palette.Butter, page.Random.Value);
            page.Oval(50 + sin * reach, 50 + cos * reach, 0.55f, 0.38f, shade);
        }
    }

    /// <summary>Logs stacked under a lid, low enough to jump on.</summary>
    public static Prop Woodpile()
    {
        const float Radius = 0.085f,
            Length = 0.5f,
            Height = 0.48f;
        // One block is the solid for the whole pile. The logs are only looks, so changing them
        // does not change what the cat lands on.
        var look = new Model()
            .Solid(Block(1.3f, Height, Length))
            .Add(Block(0.05f, Height, Length).At(x: 0.64f).Paired(), Palette.Oak);
        for (var row = 0; row < 3; row++)
        {
            // Rows hold 7, 6 and 7 logs. Each row is centred, so the six lie over the gaps of the
            // seven, half a spacing (0.0875) across and 0.147 up. That is about 0.171 between
            // centres, just over two radii.
            var (count, y) = (7 - row % 2, Radius + row * 0.147f);
            // The logs run from +Z to -Z, and the painted discs sit 2 mm beyond the -Z end only,
            // so that is the side to show.
            look.Add(
                    Cylinder(Radius, Length, sides: 16).Facing().Row(count, x: 0.175f).At(0, y, Length / 2),
                    Palette.Walnut
                )
                .Add(
                    Disc(Radius, sides: 16)
                        .MappedFromAbove()
                        .Facing()
                        .Row(count, x: 0.175f)
                        .At(0, y, -Length / 2 - 0.002f),
                    Sketch.Paint(nameof(Woodpile), 256, 256, DrawEnd)
                );
        }
        // The lid's underside is at 0.458 and the top logs reach 0.464, so they sink slightly into
        // it and leave no gap.
        look.Add(Block(1.4f, 0.025f, Length + 0.06f).At(y: Height - 0.022f), Palette.Forest);
        return Prop.Named("Woodpile").Looks(look).Fixed().WithLedge(Height);
    }

    /// <summary>A sawn log: bark, rings, and the cracks of a dry summer.</summary>
    private static void DrawEnd(Sketch page)
    {
        page.Fill(Palette.Walnut.Darker(0.12f)).Circle(50, 50, 44, Palette.Honey.Darker(0.12f));
        // Rings go from large to small, each covering the middle of the last, so the order
        // matters. Radii fall from 42 to 5.6 while the centre drifts to (46.5, 52.8), near the
        // point that the cracks surround.
        for (var ring = 0; ring < 8; ring++)
            page.Oval(
                    50 - ring * 0.5f,
                    50 + ring * 0.4f,
                    42 - ring * 5.2f,
                    41.5f - ring * 5.2f,
                    Palette.Pine.Darker(ring % 2 * 0.13f)
                )
                .Oval(
                    50 - ring * 0.5f,
                    50 + ring * 0.4f,
                    42 - ring * 5.2f,
                    41.5f - ring * 5.2f,
                    Palette.Oak.WithAlpha(0.55f),
                    0.9f
                );
        page.Around(
            47,
            53,
            5,
            crack => crack.Path("M-0.6 -3 L0.4 -14 L1.6 -27 L1.4 -13 Z", Palette.Walnut.WithAlpha(0.55f))
        );
    }
}
