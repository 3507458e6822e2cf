/*
 * Builds what a walk-in freezer holds, one new prop per method, with no call depending on another
 * having been made. Fittings are fixed in place, the snow bank has colliders of its own, and the
 * ice cream, the frozen pack and the ice cube get a body and can be grabbed. The snowfall and the
 * strip curtain also move or change: one through a particle emitter, the other through a door
 * component that watches an area. Fronts face negative Z, and a solid shape without a colour is
 * there for collisions, not for looks.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The fittings and the stock of a walk-in freezer.</summary>
public static class ColdStore
{
    /// <summary>How square a full bag is.</summary>
    private const float Plump = 0.6f;

    /// <summary>
    /// Shared by the pipe, the chiller, the snow bank, the falling flakes and the frost on a pack,
    /// so that they match. Blue is its strongest channel, which makes it look cold.
    /// </summary>
    private static readonly Colour Snow = new(0.96f, 0.98f, 1f);

    /// <summary>Its ledges are its four shelves. The cat can climb its front.</summary>
    public static Prop Rack(float width = 1.5f)
    {
        // Height is the upper side of the top shelf: 0.14 + 3 * 0.52 = 1.70 m.
        const float Depth = 0.46f,
            Lowest = 0.14f,
            Spacing = 0.52f,
            Height = Lowest + Spacing * 3;
        // A row spreads evenly about its own position, so the shelf goes one and a half spacings
        // up. Their upper sides come out at 0.14, 0.66, 1.18 and 1.70 m, the heights that
        // WithShelves works out from the same constants.
        var shelf = Box(width, 0.035f, Depth).At(y: Lowest - 0.035f + Spacing * 1.5f).Row(4, y: Spacing);
        // The posts stop 5 mm short of the top shelf's upper side, so the two faces don't
        // coincide. The colourless block closes the gap under the lowest shelf to anything that
        // would get in.
        return Prop.Named("Steel rack")
            .Looks(
                new Model()
                    .Solid(
                        Box(0.045f, Height - 0.005f, 0.045f).AtCorners(width / 2 - 0.02f, Depth / 2 - 0.02f),
                        Palette.Cobalt
                    )
                    .Solid(shelf, Patterns.Brushed(Palette.Steel))
                    .Solid(Block(width, Lowest, Depth))
                    .Add(
                        Rod(new(-width / 2, Lowest, Depth / 2), new(width / 2, Height - 0.04f, Depth / 2), 0.008f)
                            .Paired(),
                        Palette.Slate
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithShelves(4, Lowest, Spacing, width, Depth);
    }

    /// <summary>
    /// A frosted pipe that comes out of the wall behind it and goes back in. Its origin is its underside.
    /// </summary>
    public static Prop FrostyPipe(float length = 1.4f) =>
        Prop.Named("Frosty pipe")
            .Looks(
                new Model()
                    .Add(Rod(new(-length / 2, 0.06f, 0), new(length / 2, 0.06f, 0), 0.05f), Palette.Cobalt)
                    .Add(Rod(new(length / 2, 0.06f, 0), new(length / 2, 0.06f, 0.3f), 0.05f).Paired(), Palette.Cobalt)
                    .Add(Sphere(0.068f).At(length / 2, 0.06f).Paired(), Palette.Steel)
                    .Add(Cylinder(0.085f, 0.02f).Facing().At(length / 2, 0.06f, 0.3f).Paired(), Palette.Steel)
                    .Add(Blob(length * 0.9f, 0.05f, 0.1f, 0.5f).At(y: 0.105f), Snow)
                    .Solid(Block(length, 0.08f, 0.1f).At(y: 0.04f))
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>For high on a wall.</summary>
    public static Prop Chiller()
    {
        // Its origin is the middle of the front: the casing reaches 0.3 m up and down from it, and
        // 0.3 m back to the wall.
        var chiller = Prop.Named("Chiller")
            .Looks(
                new Model()
                    .Add(Box(1.3f, 0.6f, 0.3f, 0.04f).At(y: -0.3f, z: 0.15f), Palette.WhiteTile)
                    .Add(Blob(1.3f, 0.1f, 0.32f, 0.6f).Lumpy(0.1f).At(0, 0.3f, 0.14f), Snow)
                    .Add(
                        Cone(0.03f, 0.16f, sides: 5).Turned(z: 180).Row(7, x: 0.17f).At(0, -0.29f, 0.04f),
                        Palette.SkyBlue.Lighter()
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);
        // The fans hang on the finished prop, 5 mm before its front, which is why the chiller is
        // held in a local first.
        Ducts.Fan(0.22f).Under(chiller, new(-0.3f, 0, -0.005f));
        Ducts.Fan(0.22f).Under(chiller, new(0.3f, 0, -0.005f));
        return chiller;
    }

    /// <summary>A heap to lie against a wall, of the same snow as the scene's <see cref="SnowAndIce.Snowdrift"/>.</summary>
    public static Prop SnowBank(float length = 1.6f)
    {
        // Two heaps rather than one model, because each gets a hull of its own below. A single
        // hull round both would fill the dip between the low heap and the hump with solid air.
        var (low, high) = (
            new Model().Add(Blob(length, 0.2f, 0.55f, 0.3f, sides: 20).Lumpy(0.12f), Snow).Floating(),
            new Model()
                .Add(Blob(length * 0.45f, 0.46f, 0.36f, sides: 16).Lumpy(0.12f, 2).At(length * 0.12f, 0, 0.1f), Snow)
                .Floating()
        );
        // The look joins both heaps and adds loose crumbs. The crumbs are in neither hull, so
        // nothing bumps into them.
        return Prop.Named("Snow bank")
            .Looks(new Model().Add(low).Add(high).Add(SnowAndIce.Crumbs(length, 0.55f), Snow).Floating())
            .With(Hulls.ColliderFor(low.ToMesh()))
            .With(Hulls.ColliderFor(high.ToMesh()))
            .AsSnow();
    }

    /// <summary>
    /// The dotted middle is 0.1 m smaller each way and 3 mm higher than the yellow sheet, which
    /// leaves a border 5 cm wide.
    /// </summary>
    public static Prop RubberMat() =>
        Prop.Named("Rubber mat")
            .Looks(
                new Model()
                    .Add(Block(1.3f, 0.005f, 0.7f), Palette.SafetyYellow)
                    .Add(Block(1.2f, 0.008f, 0.6f), Patterns.Dots(Palette.Navy, Palette.Slate, 0.08f))
                    .Floating()
            )
            .Fixed();

    /// <summary>
    /// Bearers of 0.09 m and boards of 0.025 m add up to 0.115, the height of the solid block and
    /// of the ledge as well; change them together. The block stands in for the boards, so small
    /// things can't fall through the gaps.
    /// </summary>
    public static Prop Pallet() =>
        Prop.Named("Pallet")
            .Looks(
                new Model()
                    .Add(Box(0.08f, 0.09f, 0.76f).Row(3, x: 0.36f), Palette.Oak)
                    .Add(Box(0.8f, 0.025f, 0.13f, 0.006f).Row(5, z: 0.16f).At(y: 0.09f), Palette.Pine)
                    .Solid(Block(0.8f, 0.115f, 0.77f))
            )
            .Fixed()
            .WithLedge(0.115f);

    /// <summary>Snow that falls from its origin's height on that much floor.</summary>
    public static Prop Snowfall(float width = 3)
    {
        var cloud = Prop.Named("Snowfall");
        // A quarter turn about X points the emitter down. At 0.55 m/s for 5.5 s a flake covers
        // about 3 m, so hung much higher the snow would vanish in the air. The rate doesn't grow
        // with the width: at twice the width, the same flakes are spread over four times the
        // floor.
        var flakes = cloud.Plume(
            "Flakes",
            ParticleLook.Drop,
            Snow,
            default,
            rate: 45,
            speed: 0.55f,
            size: 0.035f,
            life: 5.5f,
            rotation: Quaternion.Euler(90, 0, 0)
        );
        (flakes.Shape, flakes.PlaysOnEnable) = (EmitterShape.Box(new(width, width, 0.05f)), true);
        return cloud;
    }

    /// <summary>
    /// Each layer lies a little outside the one below, or they would flicker through each other: at
    /// a height of 0.055 m the cup's radius is about 0.0675, the band's 0.0687 and the pale spot's
    /// 0.0691. The spots flare by 0.14, close to the slope of the cup, 0.015 / 0.11. Without a
    /// flavour, band and lid both fall back to pink.
    /// </summary>
    public static Prop IceCream(Colour? flavour = null) =>
        Prop.Named("Ice cream")
            .Looks(
                new Model()
                    .Add(Cone(0.06f, 0.11f, 0.075f, sides: 20), Palette.China)
                    .Add(Cone(0.0653f, 0.045f, 0.0715f, sides: 20).At(y: 0.03f), flavour ?? Palette.Pink)
                    .Add(Spot(0.019f, wall: 0.0691f, flare: 0.14f).At(y: 0.055f).Around(3), Palette.China)
                    .Add(Spot(0.011f, wall: 0.0705f, flare: 0.14f).At(y: 0.06f).Around(3), Palette.Tomato)
                    .Add(
                        Cylinder(0.08f, 0.022f, 0.005f, sides: 20).At(y: 0.105f),
                        (flavour ?? Palette.Pink).Darker(0.15f)
                    )
            )
            .Body(mass: 0.6f, InteractionObject.Cup)
            .Grabbable();

    /// <summary>
    /// The label goes into the name in lower case, so "Peas" gives "Frozen peas". The bag's colour
    /// gets paler from 0.12 m up to 0.23 m, by 0.4 at most. Collisions use a plain box round it,
    /// not the bulging bag.
    /// </summary>
    public static Prop FrozenPack(string label = "Peas", Colour? colour = null) =>
        Prop.Named($"Frozen {label.ToLowerInvariant()}")
            .Looks(
                new Model()
                    .Add(
                        Blob(0.2f, 0.235f, 0.09f, Plump, sides: 16).Standing(),
                        Colour.White,
                        at => (colour ?? Palette.Leaf).Lighter(0.4f * Scalar.InverseLerp(0.12f, 0.23f, at.Y))
                    )
                    .Solid(Block(0.2f, 0.24f, 0.09f))
                    // Welded shut.
                    .Add(
                        Box(0.185f, 0.026f, 0.01f, 0.003f).Row(2, y: 0.218f).At(y: 0.107f),
                        (colour ?? Palette.Leaf).Darker()
                    )
                    .Add(
                        Sheet(6, 1, (u, v) => Bulge((u - 0.5f) * 0.165f, (v - 0.5f) * 0.08f)).At(y: 0.12f),
                        Pictures.Sign(label, (colour ?? Palette.Leaf).Darker(), Palette.China)
                    )
                    .Add(Blob(0.15f, 0.022f, 0.05f, 0.4f, sides: 12).Lumpy(0.2f).At(y: 0.238f), Snow)
            )
            .Body(mass: 0.6f, InteractionObject.Book)
            .Grabbable();

    /// <summary>On the front of a full bag.</summary>
    private static Vector3 Bulge(float x, float y)
    {
        // With Plump at 0.6 this is 4.4, where 2 would give an ellipsoid and more comes closer to
        // a box. Plump shapes the bag too, so the label follows when it changes.
        const float Power = 2 + Plump * 4;
        // 0.1 and 0.1175 are half the bag's width and height, and 0.046 is 1 mm more than half its
        // depth, which keeps the label in front. The middle stands at 46 mm and the label's
        // corners at about 40. A point outside the bag's outline would give a negative number to a
        // fractional power, and so NaN; the label stays well within it.
        return new(
            x,
            y,
            -0.046f
                * MathF.Pow(
                    1 - MathF.Pow(MathF.Abs(x) / 0.1f, Power) - MathF.Pow(MathF.Abs(y) / 0.1175f, Power),
                    1 / Power
                )
        );
    }

    /// <summary>
    /// Four slivers that branch from one another. Each is turned or scaled about its own middle
    /// first and moved after; the other way round, its offset would be turned or scaled as well.
    /// </summary>
    private static Shape Crack() =>
        Card(0.0028f, 0.034f)
            .Copied(
                Matrix4x4.CreateRotationZ(-0.7f),
                Matrix4x4.CreateRotationZ(-1.1f) * Matrix4x4.CreateTranslation(0.024f, 0.019f, 0),
                Matrix4x4.CreateScale(0.8f, 0.7f, 1) * Matrix4x4.CreateTranslation(0.012f, 0.022f, 0),
                Matrix4x4.CreateRotationZ(-0.2f) * Matrix4x4.CreateTranslation(-0.014f, -0.027f, 0)
            );

    /// <summary>
    /// The visible ice is 0.126 m wide round a solid cube of 0.12, so it reaches 3 mm past it on
    /// each side. The cracks lie 0.2 mm outside the ice, at 0.0632 from the middle and 0.1232 up,
    /// so a change of size has to move them too.
    /// </summary>
    public static Prop IceCube() =>
        Prop.Named("Ice cube")
            .Looks(
                new Model()
                    .Solid(Block(0.12f, 0.12f, 0.12f))
                    .Add(
                        Blob(0.126f, 0.126f, 0.126f, squareness: 1, sides: 20).At(y: 0.06f),
                        place => SnowAndIce.Clouded(place, new(0, 0.06f, 0), 0.126f)
                    )
                    // Cracks that catch the light, on all sides but the one it stands on.
                    .Add(Crack().At(0, 0.06f, -0.0632f).Around(4), Palette.China)
                    .Add(Crack().Turned(x: 90).At(y: 0.1232f), Palette.China)
                    .Glossy()
            )
            .Body(mass: 0.5f, InteractionObject.Glass, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: 4, inside: Palette.Frost);

    /// <summary>Plastic strips for a doorway. They fade while the cat is among them, so that it can see.</summary>
    public static Prop StripCurtain()
    {
        const int Strips = 7;
        // A strip's share of the doorway. The strip itself is 12 mm narrower, which leaves the
        // gaps. Strip 3 of 0 to 6 lands at 3.5 shares less half the width, which is the middle.
        const float Each = Wall.DoorWidth / Strips;
        var look = new Model().Floating();
        for (var i = 0; i < Strips; i++)
            look.Add(
                Block(Each - 0.012f, Wall.DoorHeight - 0.06f, 0.004f).At((i + 0.5f) * Each - Wall.DoorWidth / 2, 0.06f),
                Palette.Brights[i % 3].Glass(0.55f)
            );
        // Left unmerged because the door below fades this renderer, and the fade must not touch
        // anything but the strips.
        var curtain = Prop.Named("Strip curtain").Looks(look).Fixed(SurfaceMaterial.Fabric).Unmerged();
        // Starts 0.1 m under the floor, so that a cat standing on it is well inside.
        var near = curtain
            .AddBox("Among the strips", Vector3.Down * 0.1f, width: 1.3f, height: 2)
            .Require<DistanceCheckArea>();
        // Comes last, since it needs both the curtain's renderer and the area. One renderer holds
        // the seven strips, so they fade together.
        return curtain.With(
            new AreaBasedTransparentDoor
            {
                meshRenderer = curtain.Renderer,
                distanceCheckAreas = [near],
                transparencyChangeSpeed = 4,
            }
        );
    }
}
