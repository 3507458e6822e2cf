/*
 * Lays out the pond as rings round Middle. Furnish places the pond, its zone and the pen, then the
 * ducks, which need the pond to ripple and the pen to come home to, and last the nest and the tray
 * outside the fence. Bearing turns an angle and a distance into an offset, and PenRadius is shared
 * by Furnish and Pen, so widening the fence pushes the nest and tray out with it.
 */
using Housecat.Content.Characters.Ducks;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// The pond and its ducks, with their nest, their biscuits and the low fence that keeps them at home.
/// </summary>
internal static class DuckPond
{
    // Metres.
    private const float Radius = 1.5f;
    /// <summary>
    /// Measured to the middle of a hurdle, not to a post, which stands slightly further out. It
    /// leaves 0.8 m between the water's edge and the fence.
    /// </summary>
    private const float PenRadius = 2.3f;

    private static readonly Vector3 Middle = new(7.5f, 0, 5);

    public static void Furnish(Room yard)
    {
        var pond = yard.Place(Ponds.Pond(Radius), Middle);
        // A square of 2.4 m: its sides stop 0.3 m short of the round rim, while its corners reach
        // 0.2 m past it.
        yard.Zone(AreaZoneType.Pond, Middle, new Vector3(Radius * 1.6f, 1, Radius * 1.6f));
        var pen = yard.Place(Pen(), Middle);
        Plumage[] flock = [Plumage.Drake, Plumage.Farmyard, Plumage.Hen];
        // These points belong to the pen, so their offsets are taken without Middle, unlike those
        // of the ducks below, which are placed in the yard.
        Transform[] landings = [.. flock.Select((_, i) => pen.Point("Landing", Bearing(i * 120, 0.6f, height: 0.5f)))];
        foreach (var (i, plumage) in flock.Index())
        {
            // The ducks start at 40, 160 and 280 degrees and 0.4, 0.6 and 0.8 m out, well within
            // the pond's 1.5 m.
            var duck = yard.Place(
                Waterfowl.Duck(plumage),
                Middle + Bearing(i * 120 + 40, 0.4f + i * 0.2f, height: 0.01f),
                turn: 100 + i * 70
            );
            // HomingTo comes first, and what it returns is what ripples the pond. The flock shares
            // one array of landings.
            pond.RippledBy(duck.HomingTo(pen, landings), size: 0.1f);
        }

        // Outside the pen, or the ducks would help themselves.
        var nest = yard.Place(Nest(), Middle + Bearing(20, PenRadius + 0.4f));
        nest.Top.Row(2, _ => Eggs.Egg(Palette.Frost)).Tagged<DuckEggTag>();
        // The turn is the bearing less 180, which sets the tray square to the fence. Change the
        // two together.
        var tray = yard.Place(BiscuitTray(), Middle + Bearing(130, PenRadius + 0.45f), turn: -50);
        tray.Top.Row(5, _ => Pantry.Cookie(), gap: 0.025f);
        yard.View("ducks", Middle + Bearing(170, PenRadius - 0.3f, height: 0.35f), Middle + Vector3.Up * 0.15f);
    }

    /// <summary>
    /// Zero degrees lies along z, and the turn is about the upright axis, so height passes through
    /// unchanged: Bearing(0, 2.7f) is (0, 0, 2.7).
    /// </summary>
    private static Vector3 Bearing(float degrees, float distance, float height = 0) =>
        Quaternion.Euler(0, degrees, 0) * new Vector3(0, height, distance);

    /// <summary>Higher than a duck hops, and lower than a cat jumps.</summary>
    private static Prop Pen()
    {
        const int Hurdles = 16;
        const float Height = 0.3f;
        // The side of a regular polygon drawn round a circle of PenRadius: 4.6 * tan(180 / 16
        // degrees) is about 0.915 m. At this length neighbouring hurdles just meet, and the posts
        // stand at half of it, on the joints.
        var length = 2 * PenRadius * float.TanPi(1f / Hurdles);
        // The solid boards are as high as Height and run the whole length of each side, so the
        // gaps between the rails are closed to anything that collides.
        return Prop.Named("Duck pen")
            .Looks(
                new Model()
                    .Add(
                        Block(0.045f, Height + 0.03f, 0.045f).At(length / 2, 0, PenRadius).Around(Hurdles),
                        Patterns.Wood(Palette.Oak)
                    )
                    .Add(
                        Block(length, 0.03f, 0.02f).Row(2, y: 0.14f).At(0, Height - 0.1f, PenRadius).Around(Hurdles),
                        Patterns.Wood(Palette.Pine)
                    )
                    .Solid(Block(length, Height, 0.04f).At(z: PenRadius).Around(Hurdles))
            )
            .Fixed();
    }

    /// <summary>
    /// Three rings of straw leaning different ways hide the plain torus. Straw lays them highest
    /// near a reach of 0.16, about the rim: 0.036 m up at 0.2, 0.048 at 0.17 and 0.04 at 0.13. The
    /// ledge at 0 is what the eggs in Furnish are put on.
    /// </summary>
    private static Prop Nest() =>
        Prop.Named("Duck's nest")
            .Looks(
                new Model()
                    .Add(Torus(0.15f, 0.035f, sides: 20).Lumpy(0.12f).At(y: 0.022f), Palette.Mustard.Darker(0.12f))
                    .Add(Disc(0.15f, sides: 16).At(y: 0.004f), Palette.Honey.Darker(0.1f))
                    .Add(Straw(0.2f, 16, 9), Palette.Mustard)
                    .Add(Straw(0.17f, -12, 11).Turned(y: 11), Palette.Butter)
                    .Add(Straw(0.13f, 8, 8).Turned(y: 25), Palette.Honey)
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0);

    /// <summary>Stalks that are laid round the rim, and stick out of it.</summary>
    private static Shape Straw(float reach, float tilt, int count) =>
        Block(0.19f, 0.007f, 0.007f)
            .Turned(y: tilt, z: tilt * 0.6f)
            .At(0, 0.052f - MathF.Abs(reach - 0.16f) * 0.4f, reach)
            .Around(count);

    /// <summary>
    /// The ledge has to match the 0.08 height of the box, or the biscuits would float or sink. The
    /// lettering stands 2 mm clear of its board, whose face is at 0.088, and its aspect of 3.7 is
    /// that of the card, 0.52 by 0.14.
    /// </summary>
    private static Prop BiscuitTray() =>
        Prop.Named("Biscuit tray")
            .Looks(
                new Model()
                    .Solid(Box(0.62f, 0.08f, 0.2f), Patterns.Wood(Palette.Teal))
                    .Add(Block(0.03f, 0.34f, 0.02f).At(0.2f, 0, 0.11f).Paired(), Patterns.Wood(Palette.Oak))
                    .Add(Block(0.54f, 0.16f, 0.012f).At(0, 0.19f, 0.094f), Patterns.Wood(Palette.Oak))
                    .Add(
                        Card(0.52f, 0.14f).At(0, 0.27f, 0.086f),
                        Pictures.Sign("FEED THE DUCKS", Palette.Forest, Palette.Cream, aspect: 3.7f)
                    )
            )
            .Fixed()
            .WithLedge(0.08f);
}
