/*
 * Builds kitchen props: a thermometer, two pans, a chopping board and a rail of pans for show.
 * FryingPan and Saucepan only choose a name, a colour and a size for Pan, which works out its
 * positions from radius and depth and then adds the body, the heater and the dish holder. The
 * board and the rail are Fixed and have none of those.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Fridges;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the cook works with.</summary>
public static class Cookware
{
    /// <summary>It lies flat, its bulb towards +Z. Its reading is for a scene to drive; the column is only paint.</summary>
    public static Prop Thermometer() =>
        Prop.Named("Thermometer")
            .Looks(
                new Model()
                    .Solid(Box(0.05f, 0.014f, 0.2f, 0.006f), Palette.Cream)
                    .Add(Box(0.034f, 0.002f, 0.002f, 0.0005f).At(0, 0.0135f, -0.02f).Row(7, z: 0.02f), Palette.Ink)
                    .Add(Rod(new(0, 0.015f, -0.085f), new(0, 0.015f, -0.01f), 0.005f), Palette.SkyBlue.Glossy())
                    .Add(Rod(new(0, 0.015f, -0.01f), new(0, 0.015f, 0.07f), 0.005f), Palette.Tomato.Glossy())
                    .Add(Sphere(0.011f).At(0, 0.014f, 0.073f), Palette.Tomato.Glossy())
            )
            .Body(0.4f, InteractionObject.Figure, SurfaceMaterial.Wood)
            .Grabbable()
            .Tagged<Termometer>();

    public static Prop FryingPan(Colour? enamel = null) =>
        Pan("Frying pan", enamel ?? Palette.Charcoal, radius: 0.125f, depth: 0.04f);

    public static Prop Saucepan(Colour? enamel = null) =>
        Pan("Saucepan", enamel ?? Palette.Copper, radius: 0.1f, depth: 0.09f);

    /// <summary>
    /// The ledge repeats the board's thickness of 0.02, so the two must change together.
    /// </summary>
    public static Prop ChoppingBoard() =>
        Prop.Named("Chopping board")
            .Looks(
                new Model()
                    .Solid(Box(0.36f, 0.02f, 0.24f, 0.008f), Palette.Pine)
                    .Add(Torus(0.024f, 0.009f).At(0.2f, 0.01f), Palette.Honey)
            )
            .Fixed()
            .WithLedge(0.02f);

    /// <summary>A rail of copper pans, hung by its middle.</summary>
    public static Prop PanRail()
    {
        var model = new Model().Add(Rod(new(-0.45f, 0, 0), new(0.45f, 0, 0), 0.012f, sides: 6), Palette.Walnut);
        // Each disc's centre is 0.14 plus its radius below the rail, so the tops all meet at -0.14
        // and overlap the hooks, which end at -0.16. For 0.12 the centre is at -0.26.
        foreach (var (x, radius) in new[] { (-0.28f, 0.12f), (0f, 0.095f), (0.24f, 0.075f) })
            model
                .Add(Rod(new(x, 0, -0.01f), new(x, -0.16f, -0.01f), 0.011f, sides: 6), Palette.Charcoal)
                .Add(
                    Cylinder(radius, 0.04f, round: 0.012f, sides: 14).Facing().At(x, -0.14f - radius, 0.012f),
                    Palette.Copper.Glossy()
                );
        return Prop.Named("Pan rail").Looks(model.Floating()).Fixed();
    }

    private static Prop Pan(string name, Colour enamel, float radius, float depth)
    {
        // Only the vessel takes the Heated finish. The handle leaves the rim towards -Z at the
        // height of depth, so it fits a shallow pan and a deep one alike.
        var model = new Model()
            .Add(
                Vessel([(radius - 0.015f, 0), (radius - 0.004f, 0.01f), (radius + 0.003f, depth)], 0.007f),
                new Finish(HeatMaterials.Heated, enamel)
            )
            .Add(Rod(new(0, depth - 0.01f, -radius), new(0, depth, -radius - 0.04f), 0.007f), Palette.Steel.Glossy())
            .Add(
                Rod(new(0, depth, -radius - 0.045f), new(0, depth + 0.012f, -radius - 0.13f), 0.012f, 0.014f),
                Palette.Honey.Glossy()
            )
            .Solid(Block(0.026f, 0.02f, 0.14f).At(0, depth - 0.005f, -radius - 0.07f))
            .Hollow(radius, depth);
        // The grip lies on the handle: for the frying pan at z = -0.125 - 0.1 = -0.225, between
        // the handle's ends at -0.17 and -0.255.
        return Prop.Named(name)
            .Looks(model)
            .Body(1.5f, InteractionObject.Pan, SurfaceMaterial.Metal)
            .Grabbable(new(0, depth, -radius - 0.1f))
            .Tagged<DishHeater>()
            .HoldsDish(DishCheckerType.Pan, radius);
    }
}
