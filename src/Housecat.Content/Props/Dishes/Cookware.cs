using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Knives;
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

    /// <summary>Held, a swipe with it cuts food. It lies flat, its point towards +Z.</summary>
    public static Prop Knife()
    {
        var model = new Model()
            .Add(
                Slab(
                        [(0.012f, 0), (0.012f, 0.15f), (0.004f, 0.21f), (-0.02f, 0.17f), (-0.034f, 0.1f), (-0.036f, 0)],
                        0.004f,
                        bevel: 0.001f
                    )
                    .At(y: 0.009f),
                Palette.Silver
            )
            .Solid(Box(0.028f, 0.022f, 0.115f, 0.009f).At(z: -0.057f), Palette.Walnut)
            .Add(Cylinder(0.004f, 0.023f, sides: 6).At(z: -0.057f).Row(3, z: 0.03f), Palette.Brass);
        var blade = new BoxCollider { Centre = new(-0.01f, 0.011f, 0.1f), Size = new(0.045f, 0.02f, 0.2f) };
        return Prop.Named("Knife")
            .Looks(model.Glossy())
            .With(blade)
            .Body(0.5f, InteractionObject.ChiefKnife, SurfaceMaterial.Metal)
            .Grabbable(new(0, 0, -0.07f))
            .With(new Knife { BladeCollider = blade })
            .Tagged<HitAnimationAsKnifeTag>();
    }

    public static Prop FryingPan(Colour? enamel = null) =>
        Pan("Frying pan", enamel ?? Palette.Charcoal, radius: 0.125f, depth: 0.04f);

    public static Prop Saucepan(Colour? enamel = null) =>
        Pan("Saucepan", enamel ?? Palette.Copper, radius: 0.1f, depth: 0.09f);

    /// <summary>Folded. It darkens where a tap wets it.</summary>
    public static Prop TeaTowel() =>
        Prop.Named("Tea towel")
            .Looks(
                new Model()
                    .Solid(Box(0.18f, 0.024f, 0.16f, 0.008f), Palette.China)
                    .Add(Box(0.014f, 0.025f, 0.161f, 0.006f).At(x: 0.06f).Paired(), Palette.Tomato)
                    .Unwrapped()
            )
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Paintable(resolution: 64);

    public static Prop ChoppingBoard() =>
        Prop.Named("Chopping board")
            .Looks(
                new Model()
                    .Solid(Box(0.36f, 0.02f, 0.24f, 0.008f), Palette.Pine)
                    .Add(Torus(0.024f, 0.009f).At(0.2f, 0.01f), Palette.Honey)
            )
            .Fixed()
            .WithLedge(0.02f);

    private static Prop Pan(string name, Colour enamel, float radius, float depth)
    {
        var model = new Model()
            .Add(
                Vessel([(radius - 0.015f, 0), (radius - 0.004f, 0.01f), (radius + 0.003f, depth)], 0.007f),
                new Finish(KitchenMaterials.Heated, enamel)
            )
            .Add(Rod(new(0, depth - 0.01f, -radius), new(0, depth, -radius - 0.04f), 0.007f), Palette.Steel.Glossy())
            .Add(
                Rod(new(0, depth, -radius - 0.045f), new(0, depth + 0.012f, -radius - 0.13f), 0.012f, 0.014f),
                Palette.Honey.Glossy()
            )
            .Solid(Block(0.026f, 0.02f, 0.14f).At(0, depth - 0.005f, -radius - 0.07f))
            .Hollow(radius, depth);
        return Prop.Named(name)
            .Looks(model)
            .Body(1.5f, InteractionObject.Pan, SurfaceMaterial.Metal)
            .Grabbable(new(0, depth, -radius - 0.1f))
            .Tagged<DishHeater>()
            .Holds(DishCheckerType.Pan, radius);
    }
}
