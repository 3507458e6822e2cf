/*
 * Furnishes a carpenter's corner with fixed pieces to stand on or look at and with loose wooden
 * ones to grab. Each method builds a Model in metres and then says how the prop behaves. Ledges
 * repeat heights that the shapes add up to, so both have to change together: the anvil's top is
 * its stump's 0.28 plus the outline's 0.22, which makes the same 0.5 as the trestles.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A carpenter's corner.</summary>
public static class Woodshop
{
    /// <summary>Boards across two trestles, one jump high.</summary>
    public static Prop Trestles(float length = 2)
    {
        const float Height = 0.5f;
        // The leg is turned while its foot is still at the origin, so it leans without leaving its
        // place on the floor. Only then is it moved out and repeated on the other side to make a
        // pair.
        var legs = Box(0.05f, Height - 0.04f, 0.05f).Turned(x: 16).At(z: -0.3f).Around(2);
        // Three boards 0.19 wide are set 0.2 apart, and one Solid slab 0.6 wide takes their place
        // for the cat, so the gaps between them don't count. The trestles stand 0.25 in from each
        // end, which needs a length well over 0.5.
        var model = new Model()
            .Solid(legs.Row(2, x: length - 0.5f), Palette.SafetyYellow)
            .Add(Box(0.07f, 0.07f, 0.7f).At(y: Height - 0.11f).Row(2, x: length - 0.5f), Palette.Charcoal)
            .Add(Box(length, 0.04f, 0.19f, 0.006f).Row(3, z: 0.2f).At(y: Height - 0.04f), Patterns.Wood(Palette.Pine))
            .Solid(Block(length, 0.04f, 0.6f).At(y: Height - 0.04f));
        return Prop.Named("Trestles").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>Planks that lean on a wall.</summary>
    public static Prop Timber(int planks = 6)
    {
        Colour[] woods = [Palette.Pine, Palette.Oak, Palette.Honey];
        var model = new Model();
        // The pattern depends on the index alone, so a given count always looks the same. Lengths
        // go 2.2, 2.03, 1.86, 1.69 and start again. Since -i % 2 is 0 for even planks and -1 for
        // odd ones, every other plank stands 0.04 forward, and it leans by 10 degrees instead of
        // 9. A step of 0.17 leaves 0.02 between planks 0.15 wide.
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
    /// The ledge is the work table's top, 0.78 + 0.04, and is moved forward of the column. The
    /// spokes are spread around the upright axis and then turned on their side to make a wheel
    /// beside the head. The knobs start at the spokes' end point and go through the same calls in
    /// the same order, which keeps them on the ends.
    /// </summary>
    public static Prop PillarDrill() =>
        Prop.Named("Pillar drill")
            .Looks(
                new Model()
                    .Solid(Box(0.4f, 0.06f, 0.55f, 0.02f), Palette.Forest)
                    .Solid(Cylinder(0.04f, 1.35f).At(z: 0.18f), Palette.Silver)
                    .Solid(Box(0.32f, 0.04f, 0.42f).At(0, 0.78f, 0.02f), Palette.Steel)
                    .Add(Box(0.22f, 0.26f, 0.55f, 0.06f).At(0, 1.25f, 0.04f), Palette.Leaf)
                    .Add(
                        Lathe([(0, 0.98f), (0.008f, 1), (0.008f, 1.1f), (0.032f, 1.13f), (0.032f, 1.26f)])
                            .At(z: -0.12f),
                        Palette.Silver
                    )
                    .Add(
                        Rod(Vector3.Zero, new(0, -0.04f, 0.2f), 0.008f).Around(3).Turned(z: 90).At(0.12f, 1.34f),
                        Palette.Silver
                    )
                    .Add(Sphere(0.028f).At(0, -0.04f, 0.2f).Around(3).Turned(z: 90).At(0.12f, 1.34f), Palette.Tomato)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(0.82f, z: -0.06f);

    /// <summary>On a stump, one jump high.</summary>
    public static Prop Anvil() =>
        Prop.Named("Anvil")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.24f, 0.28f, 0.02f), Palette.Walnut)
                    .Add(Disc(0.21f).At(y: 0.282f), Palette.Pine)
                    .Solid(
                        Extrusion(
                                [
                                    (-0.16f, 0),
                                    (0.16f, 0),
                                    (0.07f, 0.07f),
                                    (0.08f, 0.13f),
                                    (0.2f, 0.17f),
                                    (0.2f, 0.22f),
                                    (-0.15f, 0.22f),
                                    (-0.15f, 0.15f),
                                    (-0.07f, 0.12f),
                                    (-0.07f, 0.07f),
                                ],
                                0.15f,
                                0.008f
                            )
                            .At(y: 0.28f),
                        Palette.Slate.Glossy()
                    )
                    .Add(Cone(0.045f, 0.18f, 0.006f).Turned(z: 85).At(-0.14f, 0.455f), Palette.Slate.Glossy())
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(0.5f);

    /// <summary>
    /// The walls' top slopes at 45 degrees, and (0.045, 0.165) is a point on that slope, so a roof
    /// board turned by as much lies along it. The boards hang over the walls on every side. The
    /// entrance is 0.001 in front of the wall so that it isn't hidden in it. It breaks into pine
    /// whatever its paint.
    /// </summary>
    public static Prop Birdhouse(Colour? paint = null) =>
        Prop.Named("Birdhouse")
            .Looks(
                new Model()
                    .Add(
                        Extrusion([(-0.07f, 0), (0.07f, 0), (0.07f, 0.14f), (0, 0.21f), (-0.07f, 0.14f)], 0.13f),
                        paint ?? Palette.SkyBlue
                    )
                    .Add(Block(0.14f, 0.014f, 0.17f).Turned(z: -45).At(0.045f, 0.165f).Paired(), Palette.Tomato)
                    .Add(Disc(0.026f, sides: 10).Facing().At(0, 0.12f, -0.066f), Palette.Ink)
                    .Add(Rod(new(0, 0.06f, -0.06f), new(0, 0.06f, -0.1f), 0.006f, sides: 6), Palette.Walnut)
            )
            .Body(0.6f, InteractionObject.WoodSmall)
            .Grabbable()
            .Breaks(into: 4, inside: Palette.Pine)
            .Tagged<BirdhouseTag>();

    /// <summary>
    /// The inner block is 0.002 longer than the outer one but thinner, so it shows only at the two
    /// ends, as paler cut wood.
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
    public static Prop Sawdust(float width = 1.2f) =>
        Prop.Named("Sawdust")
            .Looks(
                new Model()
                    .Add(Blob(width, 0.04f, width * 0.7f, sides: 12).Lumpy(), Palette.Pine)
                    .Add(
                        Torus(0.02f, 0.006f, sides: 6)
                            .Facing()
                            .At(width * 0.4f, 0.022f, width * 0.2f)
                            .Around(7)
                            .Scaled(1, 1, 0.8f),
                        Palette.Butter
                    )
                    .Floating()
            )
            .Fixed();
}
