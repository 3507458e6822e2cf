/*
 * Builds the butcher's goods, fittings and rubbish, handing back a new Prop from each public call.
 * A typical method gathers coloured shapes into a Model, wraps it in a named Prop or hands it to
 * Foodstuffs.Make, and then chains calls that make it fixed, loose, grabbable, breakable or
 * tagged. Order matters where a later step reads what an earlier one made, such as a Rigidbody or
 * a component fetched with Get. HamOnAHook is the one assembly of several bodies: it takes a ham,
 * its own or the caller's, and joins it to a swinging hook. The methods share no changing state,
 * only the colour Cured.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Areas;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the butcher sells, shows and throws away.</summary>
public static class Wares
{
    /// <summary>
    /// Shared by the stewing meat, the ham and the paired sausages on the rail, so a change here
    /// recolours all three. Stewing meat also passes it to Blends, which keeps what is blended in
    /// step with the chunk's look.
    /// </summary>
    private static readonly Colour Cured = Colour.Hex(0xC4584F);

    /// <summary>Too big to eat. A cutting spot takes it.</summary>
    public static Prop Salmon(Colour? scales = null)
    {
        // One material for body, tail and fin, so a caller's scales recolour those three together
        // and leave the silver belly and the eye alone. Null falls back to coral.
        var skin = (scales ?? Palette.Coral).Cookable();
        // The fish lies on its side, so its eye is on top: the ink sphere reaches 0.067 up and the
        // white one 0.064, which leaves a pupil standing 3 mm proud. The tag at the end is the
        // type that the OpenPlace of Showcases.CuttingSpot is declared for, so a fish without it
        // would not match that place.
        return Foodstuffs
            .Make(
                "Salmon",
                FoodType.Fish,
                new Model()
                    .Add(Blob(0.3f, 0.065f, 0.12f, sides: 10).At(-0.03f, 0.033f), skin)
                    .Add(Blob(0.24f, 0.055f, 0.07f, sides: 8).At(-0.035f, 0.031f, -0.027f), Palette.Silver.Cookable())
                    .Add(
                        Slab([(0.09f, 0), (0.19f, -0.065f), (0.165f, 0), (0.19f, 0.065f)], 0.014f, 0.003f)
                            .At(y: 0.026f),
                        skin
                    )
                    .Add(Slab([(-0.06f, 0.05f), (0.05f, 0.04f), (0.03f, 0.09f)], 0.01f).At(y: 0.028f), skin)
                    .Add(Sphere(0.014f, sides: 6).At(-0.13f, 0.05f, 0.005f), Palette.China.Cookable())
                    .Add(Sphere(0.008f, sides: 5).At(-0.131f, 0.059f, 0.003f), Palette.Ink.Cookable())
                    .Solid(Block(0.34f, 0.06f, 0.11f)),
                InteractionObject.Fish,
                mass: 0.8f
            )
            .Tagged<ShowcaseFoodTag>();
    }

    /// <summary>A chunk that is easy to drop in a mincer, and tall enough to make a long strand.</summary>
    public static Prop StewingMeat() =>
        Foodstuffs
            .Make(
                "Stewing meat",
                FoodType.Meat,
                new Model()
                    .Add(Blob(0.085f, 0.075f, 0.085f, 0.5f, sides: 8).Lumpy(0.1f).Standing(), Cured.Cookable())
                    .Add(
                        Blob(0.087f, 0.012f, 0.087f, 0.5f, sides: 8).Turned(z: 14).At(y: 0.045f),
                        Palette.Cream.Cookable()
                    ),
                InteractionObject.Meat
            )
            .Blends(Cured);

    /// <summary>It stands on its cut face, bone up.</summary>
    public static Prop Ham() =>
        Foodstuffs.Make(
            "Ham",
            FoodType.Meat,
            new Model()
                .Add(
                    Lathe([
                        (0, 0),
                        (0.075f, 0),
                        (0.105f, 0.06f),
                        (0.1f, 0.15f),
                        (0.045f, 0.27f),
                        (0.025f, 0.3f),
                        (0, 0.3f),
                    ]),
                    Cured.Cookable()
                )
                .Add(Torus(0.104f, 0.004f, sides: 12).Row(2, y: 0.06f).At(y: 0.1f), Palette.Cream.Cookable())
                .Add(Rod(new(0, 0.28f, 0), new(0, 0.35f, 0), 0.016f), Palette.China.Cookable())
                .Add(Sphere(0.02f, sides: 6).At(0.014f, 0.36f).Paired(), Palette.China.Cookable()),
            InteractionObject.Meat,
            mass: 1
        );

    /// <summary>A hook on a chain that hangs from the origin. A tug brings its ham down.</summary>
    public static Prop HamOnAHook(Prop? ham = null)
    {
        // Metres from the origin down to the foot of the hook's collision box. The ham's place and
        // the joint's anchor are both derived from it, but the heights of the links and of the
        // bent hook are written out, so a new length means moving those by hand.
        const float Chain = 0.36f;
        var hanger = Prop.Named("Ham on a hook");
        // The bone's knuckles are 0.36 above the ham's own origin, so hanging that origin at 0.76
        // puts them at 0.40 below the hanger, just where the holding joint has its anchor. A ham
        // from the caller is moved under the hanger and gets the same offset and drag, so it needs
        // a Rigidbody and a similar height to look hooked.
        ham = (ham ?? Ham()).Under(hanger, Vector3.Down * (Chain + 0.4f));
        (ham.Rigidbody.LinearDrag, ham.Rigidbody.AngularDrag) = (1.5f, 3);

        // Put to sleep, it would stand still while the hook tugged at it, and be torn off.
        ham.StaysAwake();
        // One upright link, stretched to half as tall again as it is wide. It is used twice below:
        // the second row is turned a quarter and sits 0.038 lower, half of the 0.076 spacing, so
        // its links pass through those of the first.
        var link = Torus(0.016f, 0.004f, sides: 6).Facing().Scaled(1, 1.5f, 1);
        // The hook is a loose body of its own. Its first joint locks movement but not turning,
        // with no spring and a little damping, so it swings about the origin and slowly comes to
        // rest. The collision box runs from 0.05 to 0.36 below the origin and so ends above the
        // ham. CollisionExcluder has to be added in this chain, because ChainHook fetches it from
        // the hook afterwards.
        var hook = hanger
            .Part(
                "Chain hook",
                new Model()
                    .Add(link.Row(4, y: 0.076f).At(y: -0.135f), Palette.Steel)
                    .Add(link.Turned(y: 90).Row(4, y: 0.076f).At(y: -0.173f), Palette.Steel)
                    .Add(
                        Tube([(0, -0.3f, 0), (0.03f, -0.36f, 0), (0.005f, -0.42f, 0), (-0.04f, -0.38f, 0)], 0.007f),
                        Palette.Silver
                    )
                    .Solid(Block(0.03f, Chain - 0.05f, 0.03f).At(y: -Chain))
                    .Glossy()
                    .Floating()
            )
            .Loose(mass: 1, InteractionObject.Chain, SurfaceMaterial.Metal)
            .Tagged<CollisionExcluder>()
            .With(
                new SixAxisJoint
                {
                    LinearMotion = AxisMotion.Locked,
                    AngularXDrive = new(Spring: 0, Damper: 0.3f),
                    AngularYZDrive = new(Spring: 0, Damper: 0.3f),
                }
            );
        // The second joint on the same hook holds the ham at 0.40 below the origin, near the
        // bottom of the bent tube. It is kept in a variable because ChainHook must be given this
        // very joint, and not the one that the hook swings from.
        var holder = new SixAxisJoint
        {
            ConnectedBody = ham.Rigidbody,
            Anchor = Vector3.Down * (Chain + 0.04f),
            LinearMotion = AxisMotion.Locked,
        };
        // With a mass of 1 the ham weighs about 9.8 newtons under ordinary gravity, which leaves
        // some 3 for the tug. A caller's ham with a mass of 1.4 would weigh about 13.7 and pass
        // the limit by its weight alone, so breakForce has to follow the mass.
        hook.With(holder)
            .With(
                new ChainHook
                {
                    // Newtons: a little over the ham's weight, so that one good swing is enough.
                    breakForce = 13,
                    joint = holder,
                    hook = hook.Transform,
                    hookMarker = hook.Marker,
                    connectedSurface = ham.Marker,
                    collisionExcluder = hook.Get<CollisionExcluder>(),
                    maxAngleSpring = 2,
                    angleSpringCurve = Curve.Linear(0, 0.1f, 1, 1),
                }
            );
        // Both bodies are below this hanger, which has no look or body itself. Place the whole
        // thing by moving the hanger.
        return hanger;
    }

    /// <summary>A gallows of steel pipe. Things hang from <paramref name="height"/> above its origin.</summary>
    public static Prop MeatRack(float width = 1.1f, float height = 1.15f) =>
        Prop.Named("Meat rack")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.02f, height).At(width / 2).Paired(), Palette.Steel)
                    .Add(Rod(new(-width / 2, height, 0), new(width / 2, height, 0), 0.016f), Palette.Steel)
                    .Add(Sphere(0.035f, sides: 8).At(width / 2, height).Paired(), Palette.OxBlood)
                    .Add(Box(0.06f, 0.04f, 0.5f).At(width / 2).Paired(), Palette.OxBlood)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>Only for show: sausages and salamis that hang below a rail through the origin.</summary>
    public static Prop SausageRail(float width = 1.6f)
    {
        // The rail runs 0.09 in front of the origin, and a bracket at each end reaches back to z =
        // 0, where the wall is meant to be.
        var model = new Model()
            .Add(Rod(new(-width / 2, 0, -0.09f), new(width / 2, 0, -0.09f), 0.012f), Palette.Brass)
            .Add(Rod(new(width / 2, 0, -0.09f), new(width / 2, 0, 0), 0.012f).Paired(), Palette.Brass);
        // Rounded down, so that neighbours are never closer than 0.17. A width of 1.6 gives 9.4
        // and so 9 strings; a width below 0.17 gives none and leaves a bare rail.
        var count = (int)(width / 0.17f);
        for (var i = 0; i < count; i++)
        {
            // Each string takes the middle of an equal share of the rail, which keeps half a share
            // free at both ends. With 9 on 1.6 metres the first is at -0.71, the last at 0.71, and
            // they are 0.18 apart.
            var x = width * ((i + 0.5f) / count - 0.5f);
            // Three kinds take turns: links in a string, length of one link, its thickness and its
            // colour. The strings come out 0.52, 0.36 and 0.42 long, so their lower ends make an
            // uneven line.
            var (links, length, girth, colour) = (i % 3) switch
            {
                0 => (4, 0.13f, 0.024f, Palette.Coral),
                1 => (1, 0.36f, 0.042f, Palette.OxBlood.Lighter(0.1f)),
                _ => (2, 0.21f, 0.032f, Cured),
            };
            // Lowering the row by half its length keeps the top of every string near -0.06,
            // whatever its links: four of 0.13 are centred on -0.32. The thread reaches down to
            // -0.07 and so ends inside the first link. Each link is 0.01 longer than the spacing,
            // which lets neighbours overlap instead of showing a gap.
            model
                .Add(Block(0.005f, 0.07f, 0.005f).At(x, -0.07f, -0.09f), Palette.Cream)
                .Add(
                    Blob(girth * 2, length + 0.01f, girth * 2, 0.2f, sides: 6)
                        .Row(links, y: length)
                        .At(x, -0.06f - links * length / 2, -0.09f),
                    colour
                );
        }
        return Prop.Named("Sausage rail").Looks(model.Floating()).Fixed();
    }

    /// <summary>Full, tied at the neck, and a step for a cat.</summary>
    public static Prop Sack(string contents = "FLOUR", Colour? cloth = null) =>
        Prop.Named("Sack")
            .Looks(
                new Model()
                    .Solid(Blob(0.42f, 0.46f, 0.32f, 0.55f).Standing(), Patterns.Weave(cloth ?? Palette.Linen, 0.05f))
                    .Add(Cone(0.04f, 0.1f, 0.085f, sides: 8).At(y: 0.44f), cloth ?? Palette.Linen)
                    .Add(Torus(0.048f, 0.009f).At(y: 0.465f), Palette.Tomato)
                    .Add(
                        Card(0.22f, 0.11f).At(0, 0.24f, -0.163f),
                        Pictures.Sign(contents, Palette.Cobalt, Palette.China)
                    )
            )
            .Fixed(SurfaceMaterial.Fabric);

    /// <summary>
    /// The label is a second cylinder, 1.5 mm wider than the metal and 0.03 shorter, so a rim of
    /// 0.015 shows above and below it. The cream spot is bent to a radius of 0.052, half a
    /// millimetre outside the label; at equal radii the surfaces would flicker through each other.
    /// A null label is tomato red.
    /// </summary>
    public static Prop Tin(Colour? label = null) =>
        Prop.Named("Tin")
            .Looks(
                new Model()
                    .Add(Cylinder(0.05f, 0.11f, sides: 12), Palette.Silver)
                    .Add(Cylinder(0.0515f, 0.08f, sides: 12).At(y: 0.015f), label ?? Palette.Tomato)
                    .Add(Spot(0.026f, wall: 0.052f).At(y: 0.055f), Palette.Cream)
                    .Glossy()
            )
            .Body(mass: 0.7f, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>
    /// The icing is a thinner ring set 7 mm higher in the dough. It tops out at 0.046 against the
    /// dough's 0.042 but reaches less far sideways, so it shows on the upper side only. The
    /// collision box is a little narrower than the ring. Null icing is pink.
    /// </summary>
    public static Prop Doughnut(Colour? icing = null) =>
        Foodstuffs.Make(
            "Doughnut",
            FoodType.Cookie,
            new Model()
                .Add(Torus(0.04f, 0.021f, sides: 10).At(y: 0.021f), Palette.Honey.Cookable())
                .Add(Torus(0.04f, 0.018f, sides: 10).At(y: 0.028f), (icing ?? Palette.Pink).Cookable())
                .Solid(Block(0.1f, 0.044f, 0.1f)),
            InteractionObject.Bread,
            crumbs: Palette.Honey
        );

    /// <summary>Bare plaster, to be painted or smashed. A few strokes are enough, and the rest turns pink.</summary>
    public static Prop PlasterPig() =>
        Prop.Named("Plaster pig")
            .Looks(
                new Model()
                    .Add(Blob(0.34f, 0.22f, 0.22f).At(y: 0.16f), Palette.China)
                    .Add(Cylinder(0.03f, 0.09f, sides: 8).AtCorners(0.09f, 0.055f), Palette.China)
                    .Add(Cylinder(0.045f, 0.05f, 0.008f).Turned(z: 90).At(-0.15f, 0.16f), Palette.Linen)
                    .Add(
                        Cone(0.035f, 0.07f, sides: 6).Turned(z: 25).Row(2, z: 0.11f).At(-0.085f, 0.225f),
                        Palette.Linen
                    )
                    .Add(Sphere(0.012f, sides: 6).Row(2, z: 0.1f).At(-0.135f, 0.205f), Palette.Ink)
                    .Add(Torus(0.02f, 0.006f, sides: 8).Facing().At(0.18f, 0.2f), Palette.Linen)
                    .Add(Sphere(0.009f, sides: 6).Row(2, z: 0.036f).At(-0.198f, 0.16f), Palette.DustyRose)
                    .Unwrapped()
            )
            .Body(mass: 1.5f, InteractionObject.Figure, SurfaceMaterial.Stone)
            .Grabbable()
            .Breaks(into: 5)
            .Paintable(resolution: 128)
            .With(
                new PaintableProgressDetector
                {
                    _progressThreshold = 0.035f,
                    _paintAllOnComplete = true,
                    _colorOnComplete = Palette.Pink.WithAlpha(0.8f),
                }
            );

    /// <summary>Something for the bin: a ball of paper, a fish bone or a crushed can, by turns.</summary>
    public static Prop Litter(int number = 0)
    {
        // The remainder picks the kind, so a loop counter gives an even mix: 0, 3 and 6 are paper
        // balls, and their number is also passed to Lumpy. In C# a negative number keeps its sign
        // in the remainder, so -1 falls through to the can and only multiples of three still give
        // paper.
        var (name, look) = (number % 3) switch
        {
            0 => (
                "Paper ball",
                new Model().Add(Blob(0.11f, 0.09f, 0.11f, sides: 7).Lumpy(0.3f, number).Standing(), Palette.Cardboard)
            ),
            1 => (
                "Fish bone",
                new Model()
                    .Add(Rod(new(-0.07f, 0.02f, 0), new(0.09f, 0.02f, 0), 0.007f), Palette.Linen)
                    .Add(
                        Rod(new(0, 0.02f, -0.04f), new(0, 0.02f, 0.04f), 0.005f, sides: 5).Row(4, x: 0.028f).At(0.01f),
                        Palette.Linen
                    )
                    .Add(Blob(0.08f, 0.04f, 0.075f).At(-0.085f, 0.02f), Palette.Slate)
                    .Add(Slab([(0.08f, 0), (0.13f, -0.04f), (0.13f, 0.04f)], 0.014f).At(y: 0.013f), Palette.Slate)
                    .Solid(Block(0.24f, 0.04f, 0.08f))
            ),
            _ => (
                "Crushed can",
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.042f, 0),
                                (0.03f, 0.025f),
                                (0.046f, 0.045f),
                                (0.032f, 0.065f),
                                (0.042f, 0.085f),
                                (0, 0.085f),
                            ],
                            sides: 7
                        ),
                        Palette.Leaf
                    )
                    .Add(Cylinder(0.04f, 0.006f, sides: 7).At(y: 0.085f), Palette.Silver)
            ),
        };
        // All three kinds share one weight and the fabric surface, the can included, so they
        // differ in name and shape alone.
        var litter = Prop.Named(name).Looks(look).Body(mass: 0.5f, material: SurfaceMaterial.Fabric).Grabbable();
        // Set after Body, which gives the prop its Rigidbody. The strong drag on turning soon
        // stops a ball or a can that has been set rolling.
        litter.Rigidbody.AngularDrag = 4;
        return litter.Tagged<TrashTag>();
    }
}
