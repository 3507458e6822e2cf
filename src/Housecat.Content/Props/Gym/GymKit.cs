/*
 * Makes the loose things of a gym, each method returning a new prop with its own model. Apart from
 * the trophy, which is built through Crockery, they are named, given their looks and then a Body,
 * and the bottle, towel and tub are made Grabbable last. Optional colours fall back to a default
 * from the palette and tint only the main part. Lathe profiles are pairs of radius and height,
 * read in order along the outline.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What lies about in a gym.</summary>
public static class GymKit
{
    /// <summary>
    /// The metal colours both cup and handles, while the base stays walnut. The profile starts at
    /// 0.045, on top of the base, and its last point drops from the rim at 0.25 to 0.22 in the
    /// middle, which makes the cup hollow.
    /// </summary>
    public static Prop Trophy(Colour? metal = null) =>
        Crockery
            .China(
                "Trophy",
                InteractionObject.None,
                new Model()
                    .Add(Block(0.11f, 0.045f, 0.11f), Palette.Walnut)
                    .Add(
                        Lathe(
                            [
                                (0.04f, 0.045f),
                                (0.012f, 0.07f),
                                (0.012f, 0.11f),
                                (0.055f, 0.15f),
                                (0.068f, 0.25f),
                                (0, 0.22f),
                            ],
                            sides: 10
                        ),
                        metal ?? Palette.Brass
                    )
                    .Add(Torus(0.035f, 0.007f, sides: 8).Facing().At(0.075f, 0.195f).Paired(), metal ?? Palette.Brass),
                pieces: 4
            )
            .Tagged<GymTrophyTag>();

    /// <summary>
    /// The ball is raised by its radius so that it rests on its origin. The stripe scales along
    /// with it and reaches 0.985 + 0.03 = 1.015 times the radius, about 4 mm proud at the default
    /// size.
    /// </summary>
    public static Prop ExerciseBall(Colour? colour = null, float radius = 0.26f) =>
        Prop.Named("Exercise ball")
            .Looks(
                new Model()
                    .Add(Sphere(radius).At(y: radius), colour ?? Palette.Plum)
                    .Add(Torus(radius * 0.985f, radius * 0.03f).At(y: radius), Palette.China)
                    .Glossy()
                    .Floating()
            )
            .Ball(bounce: 0.6f)
            .Body(0.8f, material: SurfaceMaterial.Fabric);

    /// <summary>
    /// Bottle and cap are two profiles so that they can differ in colour. They share the point
    /// 0.036, 0.16, and moving it in only one would open a gap.
    /// </summary>
    public static Prop WaterBottle(Colour? colour = null) =>
        Prop.Named("Water bottle")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [(0, 0), (0.038f, 0), (0.038f, 0.08f), (0.031f, 0.1f), (0.038f, 0.12f), (0.036f, 0.16f)],
                            sides: 10
                        ),
                        colour ?? Palette.SkyBlue
                    )
                    .Add(
                        Lathe(
                            [(0.036f, 0.16f), (0.03f, 0.18f), (0.01f, 0.182f), (0.01f, 0.21f), (0, 0.21f)],
                            sides: 10
                        ),
                        Palette.China
                    )
                    .Glossy()
            )
            .Body(0.5f)
            .Grabbable();

    /// <summary>Folded.</summary>
    public static Prop Towel(Colour? colour = null) =>
        Prop.Named("Towel")
            .Looks(
                new Model()
                    .Solid(Box(0.26f, 0.05f, 0.2f, 0.022f), colour ?? Palette.Pink)
                    .Add(Block(0.02f, 0.052f, 0.17f).Row(2, x: 0.04f).At(x: 0.06f), Palette.China)
            )
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable();

    /// <summary>
    /// The label is 2 mm wider than the tub. The star is flat, so it is set at the label's front,
    /// at -0.082, and halfway up it, at 0.085.
    /// </summary>
    public static Prop ProteinTub(Colour? colour = null) =>
        Prop.Named("Protein tub")
            .Looks(
                new Model()
                    .Add(
                        Lathe([(0, 0), (0.08f, 0), (0.08f, 0.16f), (0.06f, 0.19f)], sides: 12),
                        colour ?? Palette.Berry
                    )
                    .Add(Cylinder(0.064f, 0.03f, sides: 12).At(y: 0.185f), Palette.Charcoal)
                    .Add(Cylinder(0.082f, 0.09f, sides: 12).At(y: 0.04f), Palette.China)
                    .Add(Extrusion(Contours.Star(0.036f, 0.017f), 0.006f).At(0, 0.085f, -0.082f), Palette.Orange)
                    .Glossy()
            )
            .Body(0.7f)
            .Grabbable();
}
