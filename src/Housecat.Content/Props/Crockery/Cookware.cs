using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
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

    public static Prop ChoppingBoard() =>
        Prop.Named("Chopping board")
            .Looks(
                new Model()
                    .Solid(Box(0.36f, 0.02f, 0.24f, 0.008f), Palette.Pine)
                    .Add(Torus(0.024f, 0.009f).At(0.2f, 0.01f), Palette.Honey)
            )
            .Fixed()
            .WithLedge(0.02f);

    /// <summary>A rail hung with copper pans, which come off when they are swiped or taken.</summary>
    public static Prop PanRail()
    {
        const float Out = -0.06f;
        var look = new Model()
            .Add(Rod(new(-0.45f, 0, Out), new(0.45f, 0, Out), 0.012f, sides: 6), Palette.Walnut)
            .Add(Rod(new(0.42f, 0, Out), new(0.42f, 0, 0), 0.012f, sides: 6).Paired(), Palette.Walnut);
        var rail = Prop.Named("Pan rail").Looks(look.Floating()).Fixed();
        return rail.With(
            new TiedString
            {
                _knots =
                [
                    HangOn(rail, new(-0.28f, 0, Out), FryingPan(Palette.Copper)),
                    HangOn(rail, new(0.02f, 0, Out), Saucepan()),
                    HangOn(rail, new(0.28f, 0, Out), Saucepan()),
                ],
            }
        );
    }

    /// <summary>By the end of its handle, with its bottom to the front. It doesn't swing, so it lies still from the start.</summary>
    private static SixAxisJoint HangOn(Prop rail, Vector3 peg, Prop pan)
    {
        const float HookStrength = 12;
        var (end, pose) = (pan.Bounds.Min.Z, Quaternion.LookRotation(Vector3.Down, Vector3.Forward));
        var eye = new Vector3(0, pan.Bounds.Max.Y, end + 0.02f);
        pan.Under(rail);
        pan.Transform.SetLocalPose(peg - pose * eye, pose);
        var hook = new SixAxisJoint
        {
            Anchor = eye,
            LinearMotion = AxisMotion.Locked,
            AngularMotion = AxisMotion.Locked,
            BreakForce = pan.Rigidbody.Mass * 9.81f + HookStrength,
        };
        pan.With(hook);
        return hook;
    }

    private static Prop Pan(string name, Colour enamel, float radius, float depth)
    {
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
        return Prop.Named(name)
            .Looks(model)
            .Body(1.5f, InteractionObject.Pan, SurfaceMaterial.Metal)
            .Grabbable(new(0, depth, -radius - 0.1f))
            .Tagged<DishHeater>()
            .HoldsDish(DishCheckerType.Pan, radius);
    }
}
