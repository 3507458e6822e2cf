/*
 * Builds kitchen tools: a thermometer, a chopping board, two kinds of pan and a rail to hang pans
 * on. FryingPan and Saucepan only choose colours and sizes; Pan turns those into the mesh, the
 * colliders, the grip and the dish holder. PanRail makes its own pans, has HangOn fix each to the
 * rail by a joint that can break, and gives the joints to a TiedString. In a pan's own axes the
 * opening is up and the handle points to -Z, and HangOn relies on that.
 */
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
    /// <summary>
    /// It lies flat, its bulb towards +Z. Its reading is for a scene to drive; the column is only paint.
    /// </summary>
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

    /// <summary>
    /// Without a colour it is charcoal all over, a shade darker inside. Any colour given brings a
    /// silver lining, even charcoal itself, since the test is for null.
    /// </summary>
    public static Prop FryingPan(Colour? enamel = null) =>
        Pan(
            "Frying pan",
            enamel ?? Palette.Charcoal,
            lining: enamel is null ? Palette.Charcoal.Darker(0.1f) : Palette.Silver,
            radius: 0.125f,
            depth: 0.04f
        );

    public static Prop Saucepan(Colour? enamel = null) =>
        Pan("Saucepan", enamel ?? Palette.Copper, Palette.Silver, radius: 0.1f, depth: 0.09f);

    /// <summary>
    /// The ledge is the board's top face. The ring beyond its end is only a look and has no
    /// collider.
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

    /// <summary>A rail hung with copper pans, which come off when they are swiped or taken.</summary>
    public static Prop PanRail()
    {
        // How far the bar stands before z 0, where its two brackets end. The pegs use it too, so
        // the pans hang from the bar itself.
        const float Out = -0.06f;
        var look = new Model()
            .Add(Rod(new(-0.45f, 0, Out), new(0.45f, 0, Out), 0.012f, sides: 6), Palette.Walnut)
            .Add(Rod(new(0.42f, 0, Out), new(0.42f, 0, 0), 0.012f, sides: 6).Paired(), Palette.Walnut);
        var rail = Prop.Named("Pan rail").Looks(look.Floating()).Fixed();
        // The pegs allow for the pans' widths: with radii of 0.125 and 0.1, centres 0.3 and 0.26
        // apart leave at least 0.05 between the rims.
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

    /// <summary>
    /// By the end of its handle, with its bottom to the front. It doesn't swing, so it lies still from the start.
    /// </summary>
    private static SixAxisJoint HangOn(Prop rail, Vector3 peg, Prop pan)
    {
        const float HookStrength = 12;
        // The pose points the pan's +Z down, so its handle goes up, and its +Y towards the rail's
        // +Z, so its bottom faces the front. The bounds are read before the pan is moved, because
        // the eye is wanted in the pan's own axes.
        var (end, pose) = (pan.Bounds.Min.Z, Quaternion.LookRotation(Vector3.Down, Vector3.Forward));
        var eye = new Vector3(0, pan.Bounds.Max.Y, end + 0.02f);
        pan.Under(rail);
        // Puts the turned eye exactly on the peg. An eye at z -0.24 comes to lie 0.24 above the
        // pan's origin, so the origin goes 0.24 below the peg. The hook is added only after this,
        // with the pan already where it hangs.
        pan.Transform.SetLocalPose(peg - pose * eye, pose);
        // With all motion locked, the pan comes off only when the joint breaks. The limit is the
        // pan's weight plus a margin, so it doesn't fall by itself: a mass of 1.5 gives 14.7 + 12
        // = 26.7.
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

    /// <summary>Rolled at its rim, and riveted to its handle, which has a hole to hang it by.</summary>
    private static Prop Pan(string name, Colour enamel, Colour lining, float radius, float depth)
    {
        const float Wall = 0.007f;
        const int Sides = 20;
        // The wall leans outwards from foot to rim, and outside is the z of the rim on the
        // handle's side. For the frying pan they are 0.121, 0.128 and -0.128.
        var (foot, rim, outside) = (radius - 0.004f, radius + 0.003f, -radius - 0.003f);
        // Rivets, neck and handle are placed from radius and depth, so they follow a pan of
        // another size. Only the vessel has the heated finish, and its colour is chosen point by
        // point through IsInside.
        var model = new Model()
            .Add(
                Vessel([(radius - 0.015f, 0), (foot, 0.01f), (rim, depth)], Wall, Sides),
                new Finish(HeatMaterials.Heated, Colour.White),
                at => IsInside(at) ? lining : enamel
            )
            .Add(Torus(rim - Wall / 2, 0.0045f, Sides).At(y: depth), enamel.Lighter(0.25f).Glossy())
            .Add(Print(0.05f, 0.024f, rim + 0.0012f, Sides).At(y: depth - 0.017f), Palette.Brass.Glossy())
            .Add(
                Dome(0.0036f, sides: 8).Facing().At(0, depth - 0.017f, outside).Row(2, x: 0.034f),
                Palette.Brass.Lighter(0.3f).Glossy()
            )
            .Add(
                Tube(
                    [
                        (0, depth - 0.018f, outside + 0.002f),
                        (0, depth - 0.01f, outside - 0.018f),
                        (0, depth, outside - 0.045f),
                    ],
                    0.0065f,
                    sides: 8
                ),
                Palette.Brass.Glossy()
            )
            .Add(
                Lathe(
                        [
                            (0, 0),
                            (0.0105f, 0.001f),
                            (0.0095f, 0.012f),
                            (0.0135f, 0.05f),
                            (0.013f, 0.075f),
                            (0.008f, 0.087f),
                            (0, 0.089f),
                        ],
                        sides: 9
                    )
                    .Turned(x: -82)
                    .At(0, depth, -radius - 0.043f),
                Palette.Honey.Glossy()
            )
            .Add(Cylinder(0.0045f, 0.0265f, sides: 8).At(0, depth - 0.003f, -radius - 0.115f), Palette.Walnut.Glossy())
            .Solid(Block(0.026f, 0.02f, 0.14f).At(0, depth - 0.005f, -radius - 0.07f))
            .Hollow(radius, depth);
        // The grip point lies on the handle, whose collider runs from radius to radius + 0.14
        // behind the pan.
        return Prop.Named(name)
            .Looks(model)
            .Body(1.5f, InteractionObject.Pan, SurfaceMaterial.Metal)
            .Grabbable(new(0, depth, -radius - 0.1f))
            .Tagged<DishHeater>()
            .HoldsDish(DishCheckerType.Pan, radius);

        // The outer radius is read off a straight line from foot to rim, and the border lies three
        // quarters of the wall's thickness within it. In the frying pan at height 0.02 the line
        // gives 0.1245 and the border 0.1193: the wall's inner face, near 0.116, gets the lining
        // and its outer face, near 0.123, the enamel. Points no higher than Wall count as outside,
        // so the underside keeps the enamel.
        bool IsInside(Vector3 at) => at.Y > Wall && at.XZ.Length() < float.Lerp(foot, rim, at.Y / depth) - Wall * 0.75f;
    }
}
