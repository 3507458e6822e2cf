/*
 * Builds three clocks from simple shapes, each as a complete prop: a tall one that is fixed and
 * can be climbed, a small one with a body that can be grabbed, and one fixed to a wall. They share
 * the picture of the dial, and Longcase and Wall also share the ring that Bezel turns round it.
 * Fronts face -z, so a smaller z lies nearer to the viewer.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Clocks to hang up, to knock off a shelf and to climb.</summary>
public static class Clocks
{
    /// <summary>A grandfather clock, flat enough in front to climb.</summary>
    public static Prop Longcase()
    {
        var (wood, oak, brass) = (Patterns.Wood(Palette.Walnut), Patterns.Wood(Palette.Oak), Palette.Brass.Glossy());
        // Details on the front are stacked a few millimetres apart so that none shares a plane
        // with the one behind: the door's front is at -0.149, the dark panel's at -0.1505 and the
        // pendulum's rod at -0.153. Move one and the rest must follow. Only the last block is
        // solid, which gives claws a flat front whatever the trimmings do.
        var model = new Model()
            .Add(Box(0.5f, 0.37f, 0.34f).At(y: 0.05f), wood)
            .Add(Block(0.1f, 0.06f, 0.09f).AtCorners(0.195f, 0.12f), wood.Darker(0.15f))
            .Add(Box(0.36f, 0.24f, 0.03f, 0.014f).At(0, 0.11f, -0.17f), oak)
            .Add(Slab(Contours.Star(0.07f, 0.038f, 8), 0.008f).Facing().At(0, 0.23f, -0.185f), wood)
            .Add(Box(0.4f, 1.05f, 0.28f).At(y: 0.4f), wood)
            .Add(Box(0.45f, 0.035f, 0.315f, 0.012f).Row(2, y: 0.99f).At(y: 0.91f), oak)
            // Its door, with the works behind the glass.
            .Add(Extrusion(Contours.Arch(0.31f, 0.9f, 0.11f), 0.022f, bevel: 0.007f).At(0, 0.475f, -0.138f), oak)
            .Add(Extrusion(Contours.Arch(0.26f, 0.85f, 0.1f), 0.01f).At(0, 0.5f, -0.1455f), Palette.Navy)
            .Add(Rod(new(0, 1.3f, -0.153f), new(0.03f, 0.72f, -0.153f), 0.006f, sides: 6), brass)
            .Add(Cylinder(0.07f, 0.014f, sides: 20).Facing().At(0.032f, 0.68f, -0.148f), brass)
            .Add(Disc(0.04f, sides: 14).Facing().At(0.032f, 0.68f, -0.163f), Palette.Lemon)
            .Add(Sphere(0.009f, sides: 6).At(0.14f, 0.95f, -0.155f), brass)
            // The hood.
            .Add(Extrusion(Contours.Arch(0.5f, 0.55f, 0.12f), 0.34f, bevel: 0.012f).At(y: 1.42f), wood)
            .Add(Box(0.53f, 0.03f, 0.365f, 0.012f).At(y: 1.42f), oak)
            .Add(Card(0.4f, 0.37f).At(0, 1.67f, -0.1715f), Palette.Butter)
            .Add(Extrusion(Contours.Ellipse(0.36f, 0.36f, 32), 0.02f).At(0, 1.67f, -0.17f), Pictures.ClockFace)
            .Add(Bezel(0.18f, 0.014f).At(0, 1.67f, -0.178f), brass)
            .Add(Slab(Contours.Star(0.026f, 0.014f), 0.004f).Facing().At(0.17f, 1.515f, -0.173f).Paired(), brass)
            .Add(Slab(Contours.Star(0.026f, 0.014f), 0.004f).Facing().At(0.17f, 1.825f, -0.173f).Paired(), brass)
            .Add(Column().At(0.225f, 1.45f, -0.178f).Paired(), oak)
            .Solid(Block(0.5f, 1.95f, 0.34f));
        // Two weights on their chains, at different heights as if the clock had been running. A
        // weight is 0.12 high and hangs with its top at the chain's end: 0.86 puts it between 0.74
        // and 0.86. The result of Add is dropped, as it changes the model itself, so this must
        // come before the model is handed to Looks.
        foreach (var (x, low) in new[] { (-0.072f, 0.86f), (0.078f, 0.99f) })
            model
                .Add(Rod(new(x, 1.3f, -0.153f), new(x, low, -0.153f), 0.003f, sides: 4), brass)
                .Add(Cylinder(0.02f, 0.12f, sides: 10).At(x, low - 0.12f, -0.158f), brass);
        return Prop.Named("Grandfather clock").Looks(model).Fixed().Climbable();

        // Pairs of radius and height, turned round the upright axis: thick at foot and head, slim
        // between them. It is 0.38 high, which from 1.45 takes it to 1.83, beside the dial.
        static Shape Column() =>
            Lathe(
                [
                    (0.022f, 0),
                    (0.022f, 0.02f),
                    (0.013f, 0.035f),
                    (0.015f, 0.18f),
                    (0.012f, 0.34f),
                    (0.022f, 0.36f),
                    (0.022f, 0.38f),
                ],
                sides: 8
            );
    }

    /// <summary>
    /// The case reaches 5 mm into its base, so no gap shows between them. Its front is at -0.04;
    /// the dial is centred 1 mm before that and its ring 2 mm, so both stand out from the wood.
    /// Base and case are solid, the dial and ring only looks.
    /// </summary>
    public static Prop Mantel() =>
        Prop.Named("Mantel clock")
            .Looks(
                new Model()
                    .Solid(Box(0.24f, 0.025f, 0.1f), Palette.Walnut)
                    .Solid(
                        Extrusion(Contours.Arch(0.18f, 0.19f, 0.09f), 0.08f, bevel: 0.008f).At(y: 0.02f),
                        Palette.Oak
                    )
                    .Add(
                        Extrusion(Contours.Ellipse(0.125f, 0.125f, 24), 0.004f).At(0, 0.12f, -0.041f),
                        Pictures.ClockFace
                    )
                    .Add(Torus(0.064f, 0.006f, sides: 24).Facing().At(0, 0.12f, -0.042f), Palette.Brass)
            )
            .Body(mass: 1.2f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>
    /// Modelled round the middle of its dial, not up from a foot, so it is placed by its centre.
    /// The ring's radius of 0.165 is a little more than the dial's 0.16, which hides the edge.
    /// Nothing in it is marked solid.
    /// </summary>
    public static Prop Wall() =>
        Prop.Named("Wall clock")
            .Looks(
                new Model()
                    .Add(Extrusion(Contours.Ellipse(0.32f, 0.32f, 32), 0.03f), Pictures.ClockFace)
                    .Add(Bezel(0.165f, 0.022f).At(z: -0.008f), Palette.Tomato)
                    .Floating()
            )
            .Fixed();

    /// <summary>The front half of a ring round a dial.</summary>
    private static Shape Bezel(float radius, float thickness) =>
        Lathe([.. Contours.Arc(thickness, 0, 180, 4).Select(at => (radius + at.X, at.Y))], sides: 32).Facing();
}
