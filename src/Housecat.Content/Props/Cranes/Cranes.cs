/*
 * Builds a lever-worked platform lift and the pieces of two repairs: a lever to bring back, and a
 * fuse box that takes two wires. PlatformCrane works out its rope from the height asked for, sets
 * mast, deck and console around it, and hands the moving parts to PlatformCraneLogic. Given a lost
 * lever, it also calls AddLeverSocket, which makes that lever the key to a lock on the console.
 * Transistor makes its wires with Wire unless it is given some, and pairs them with two sockets
 * behind a lid that starts open.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cranes;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The cat's lift to the attic, and what it needs before it runs.</summary>
public static class Cranes
{
    /// <summary>Metres from the platform up to its rope.</summary>
    private const float Hanger = 0.7f;

    /// <summary>A step up for the cat.</summary>
    private const float Low = 0.14f;

    /// <summary>The deck's boards then lie on the floor.</summary>
    private const float Lowest = 0.075f;

    /// <summary>The ribbed sleeve that keeps a cable from breaking off its plug.</summary>
    private static readonly (float Radius, float Y)[] Boot =
    [
        (0.0125f, 0),
        (0.012f, 0.006f),
        (0.0095f, 0.008f),
        (0.0105f, 0.014f),
        (0.008f, 0.016f),
        (0.0088f, 0.022f),
        (0.0052f, 0.026f),
    ];

    /// <summary>
    /// The platform hangs over the origin, up at first. Its lever works once a <see cref="Transistor"/> is mended.
    /// </summary>
    /// <param name="lostLever">A <see cref="LostLever"/> that must be brought first.</param>
    public static Prop PlatformCrane(float height = 1.4f, Prop? lostLever = null)
    {
        // Down, the hanger's top is at Low + Hanger and the rope has its full length. Up, it has
        // risen by height - Low and the rope is down to its WoundRope share. So rope * (1 -
        // WoundRope) = height - Low. A height of 1.4 winds in 1.26; were the share 0.1, the rope
        // would be 1.4 long. The height must be more than Low, or the rope's length comes to zero
        // or less.
        var rope = (height - Low) / (1 - PlatformCraneLogic.WoundRope);
        // Taken from the lowered pose: platform height, hanger and the whole rope on top of one
        // another. Mast, beam and drum all follow from it.
        var top = Low + Hanger + rope;
        var crane = Prop.Named("Platform crane")
            .Looks(
                new Model()
                    .Solid(Box(0.12f, top + 0.1f, 0.12f).At(z: 0.5f), Palette.SafetyYellow)
                    .Solid(Box(0.5f, 0.04f, 0.24f).At(z: 0.5f), Palette.Charcoal)
                    .Add(Patch(0.69f, 0.69f).At(y: 0.005f), Patterns.Weave(Palette.Charcoal, 0.2f))
                    .Add(Box(0.1f, 0.1f, 0.66f).At(0, top, 0.23f), Palette.SafetyYellow)
                    .Add(Rod(new(0, top - 0.4f, 0.48f), new(0, top, 0.15f), 0.02f), Palette.Charcoal)
                    .Add(Cylinder(0.07f, 0.04f, 0.01f).Centred().Turned(z: 90).At(y: top), Palette.Charcoal)
                    // Solid only below its rim, over which a cat on the floor looks at the lever's foot.
                    .Add(Box(0.22f, 0.2f, 0.26f, 0.02f).At(0.58f), Palette.Slate)
                    .Solid(Block(0.2f, 0.15f, 0.24f).At(0.58f))
                    .Add(Box(0.015f, 0.085f, 0.08f, 0.006f).Row(2, x: 0.06f).At(0.58f, 0.2f), Palette.SafetyYellow)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // The origin is on top of the boards, so the platform's height is the height one stands
        // at. The skirt hangs 0.065 below that, which at Lowest leaves 0.01 above the floor.
        var deck = new Model()
            .Add(Box(0.17f, 0.04f, 0.7f).At(y: -0.04f).Row(4, x: 0.177f), Palette.Honey)
            // So that one sees from its edge that it hangs higher than the floor.
            .Add(Box(0.72f, 0.07f, 0.02f, 0.006f).At(y: -0.065f, z: 0.355f).Around(4), Palette.SafetyYellow)
            .Add(Rod(new(0.32f, 0, 0.32f), new(0, Hanger, 0), 0.007f).Around(4), Palette.Linen)
            .Solid(Block(0.7f, 0.04f, 0.7f).At(y: -0.04f))
            .Floating();
        // It starts at the same height as the point "Up" below, so that platform and logic agree
        // from the first frame. It is kinematic so that a load can't push it down.
        var platform = crane
            .Part("Platform", deck, new(0, height, 0))
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .Tagged<OneWayPlatform>();
        // The mesh hangs down from its origin, so a scale in Y shortens it from below while its
        // upper end stays at the drum.
        var cable = crane.Part(
            "Rope",
            new Model().Add(Cylinder(0.011f, rope, sides: 8).At(y: -rope), Palette.Linen).Floating(),
            new(0, top, 0)
        );
        // Wound in, to match a platform that starts up. At full length its end would be at Low +
        // Hanger = 0.84, right through a deck at 1.4.
        cable.Transform.LocalScale = new(1, PlatformCraneLogic.WoundRope, 1);

        // The lever and its socket meet at this point: the socket's seat is at 0.195 + 0.06, which
        // is the same 0.255. Move one and the other must follow.
        Prop controls = crane.Point("Controls", new(0.58f, 0.255f, 0)).SceneObject;
        var lever = controls.ThrowLever("Crane lever", ControlLooks.Lever(Palette.Tomato), default);
        // Without a lost lever no lock is added, and the crane has just the lever made above.
        if (lostLever is not null)
            AddLeverSocket(crane, controls, lostLever);
        // The two points are the ends of the normal run, and _lowest lies below both. A higher
        // lift gets more time: 3 for a height of 1.4, and 4 for 2.4.
        return crane.With(
            new PlatformCraneLogic
            {
                _controller = lever.Get<Lever>(),
                _platform = platform.Transform,
                _rope = cable.Transform,
                _lowest = Lowest,
                _initialTransform = crane.Point("Up", new(0, height, 0)),
                _targetTransform = crane.Point("Down", new(0, Low, 0)),
                TransitionDuration = 1.6f + height,
            }
        );
    }

    /// <summary>
    /// It has the same look and colour as the lever that PlatformCrane mounts, so that it passes
    /// for that one; change the two together. AsKey is the partner of AsLock in AddLeverSocket,
    /// where the wires use the rigid pair.
    /// </summary>
    public static Prop LostLever() =>
        Prop.Named("Lost lever")
            .Looks(ControlLooks.Lever(Palette.Tomato).Floating())
            .AsKey()
            .Mouthful()
            .Tagged<LostLeverTag>();

    /// <summary>A fuse box on a stand, open until both of its wires are plugged in.</summary>
    /// <param name="wires">Two of <see cref="Wire"/>; by default they lie in front of it.</param>
    public static Prop Transistor(Prop[]? wires = null)
    {
        // The small parts are set against the front face of the backboard, at z 0.07 - 0.02 =
        // 0.05. The front is towards -Z, so a smaller z stands out further.
        var box = Prop.Named("Transistor")
            .Looks(
                new Model()
                    .Solid(Box(0.4f, 0.16f, 0.2f), Patterns.Enamel(Palette.Charcoal.Lighter(0.12f)))
                    .Add(Block(0.26f, 0.008f, 0.004f).Row(4, y: 0.022f).At(0, 0.075f, -0.101f), Palette.Ink)
                    // Tracks of copper, and what is soldered to them.
                    .Add(Block(0.004f, 0.3f, 0.003f).Row(6, x: 0.026f).At(0, 0.19f, 0.049f), Palette.Leaf)
                    .Add(Block(0.33f, 0.004f, 0.003f).Row(4, y: 0.07f).At(0, 0.3f, 0.049f), Palette.Leaf)
                    .Add(Box(0.036f, 0.09f, 0.016f, 0.003f).Centred().At(0.157f, 0.3f, 0.044f).Paired(), Palette.Ink)
                    .Add(
                        Block(0.05f, 0.006f, 0.006f).Row(5, y: 0.016f).At(0.157f, 0.297f, 0.047f).Paired(),
                        Palette.Silver
                    )
                    .Add(Cylinder(0.013f, 0.035f, 0.004f).Facing().At(0.162f, 0.4f, 0.05f), Palette.Cobalt)
                    .Add(Cylinder(0.013f, 0.035f, 0.004f).Facing().At(-0.162f, 0.4f, 0.05f), Palette.Tomato)
                    .Solid(Box(0.38f, 0.36f, 0.04f).At(0, 0.16f, 0.07f), Palette.Forest)
                    .Add(Box(0.02f, 0.36f, 0.18f, 0.006f).At(0.19f, 0.16f).Paired(), Palette.Slate)
                    .Add(Box(0.4f, 0.02f, 0.18f, 0.006f).At(y: 0.51f), Palette.Slate)
                    // Fuses: china between two caps.
                    .Add(Cylinder(0.0115f, 0.05f, sides: 18).At(0, 0.435f, 0.036f).Row(5, x: 0.06f), Palette.China)
                    .Add(
                        Cylinder(0.0145f, 0.015f, 0.004f, sides: 18)
                            .At(0, 0.4525f, 0.036f)
                            .Row(2, y: 0.045f)
                            .Row(5, x: 0.06f),
                        Palette.Copper
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // Wires handed in stay where their caller put them; only those made here are placed under
        // the box. There must be at least two, since the second socket's list reads wires[1] and
        // wires[0], and a shorter array throws.
        wires ??=
        [
            Wire(Palette.Tomato).Under(box, new(-0.25f, 0.04f, -0.45f), turn: 20),
            Wire(Palette.Cobalt).Under(box, new(0.2f, 0.04f, -0.55f), turn: -40),
        ];
        // Drawn from its hinge: x runs from 0 to 0.4, so that a turn about Y swings it on its left
        // edge. The bolt is extruded 0.004 thicker than the triangle, so that it shows on the
        // triangle's face.
        var door = new Model()
            .Add(Box(0.4f, 0.37f, 0.015f, 0.006f).At(x: 0.2f), Patterns.Enamel(Palette.Slate.Lighter()))
            .Add(Box(0.375f, 0.014f, 0.024f, 0.005f).Row(2, y: 0.33f).At(0.2f, 0.178f), Palette.Slate)
            .Add(Box(0.014f, 0.344f, 0.024f, 0.005f).Row(2, x: 0.36f).At(0.2f, 0.013f), Palette.Slate)
            .Add(Cylinder(0.009f, 0.07f, 0.003f).Row(2, y: 0.24f).At(0, 0.15f), Palette.Silver)
            .Add(Box(0.018f, 0.05f, 0.04f, 0.005f).At(0.355f, 0.16f), Palette.Charcoal)
            .Add(Extrusion([(-0.1f, 0), (0.1f, 0), (0, 0.17f)], 0.02f, 0.002f).At(0.2f, 0.1f), Palette.SafetyYellow)
            .Add(
                Extrusion(
                        [
                            (0.012f, 0.125f),
                            (-0.024f, 0.06f),
                            (-0.004f, 0.06f),
                            (-0.012f, 0.015f),
                            (0.024f, 0.078f),
                            (0.004f, 0.078f),
                        ],
                        0.024f
                    )
                    .At(0.2f, 0.1f),
                Palette.Ink
            );
        // Shut, it keeps paws from the wires.
        door.Solid(Block(0.4f, 0.37f, 0.015f).At(x: 0.2f));
        // With its hinge at x -0.2 the shut lid covers x from -0.2 to 0.2 and y from 0.16 to 0.53,
        // the whole front of the case. The collider is added to the model in place, so that has to
        // happen before the model becomes a part here.
        var lid = box.Part("Lid", door.Glossy().Floating(), new(-0.2f, 0.16f, -0.1f)).Transform;
        // Swung open, so that the sockets can be reached. The point "Lid shut" below is given the
        // lid's position but not this turn.
        lid.LocalRotation = Quaternion.Euler(0, 130, 0);
        // Both lists hold the same wires in opposite order, so that each socket has a different
        // one first: by default the tomato wire for the lower and the cobalt one for the upper.
        return box.With(
            new TransistorLogic
            {
                _firstAttacher = Socket(0.24f, wires),
                _secondAttacher = Socket(0.36f, [wires[1], wires[0]]),
                _lid = lid,
                _lidTargetTransform = box.Point("Lid shut", lid.LocalPosition),
            }
        );

        // Either wire fits either socket, but each is restored with its first.
        RigidbodyAttacher Socket(float y, Prop[] keys)
        {
            // The terminals stand 0.1 to either side, as the plugs of a Wire do. The collider is
            // 0.1 high and the sockets are 0.12 apart, so the two don't overlap.
            var terminals = new Model()
                .Add(
                    Cylinder(0.024f, 0.025f, 0.005f, sides: 22).Facing().At(0.1f, z: 0.05f).Paired(),
                    Palette.Brass.Glossy()
                )
                .Solid(Block(0.3f, 0.1f, 0.02f).Centred().At(z: 0.035f));
            var socket = box.Part("Wire socket", terminals.Floating(), new(0, y, 0));
            // The seat is at the socket's own origin, which is level with the terminals and midway
            // between them, just as a wire's origin is between its plugs.
            var attacher = socket.Tagged<AudioPlayerKeyAttacher>().AsRigidLock(socket.Point("Seat"), keys);
            return attacher;
        }
    }

    public static Prop Wire(Colour? colour = null)
    {
        var paint = colour ?? Palette.Tomato;
        // The ends are at x -0.1 and 0.1 to meet the terminals of a socket in Transistor, and the
        // slack bulges towards -Z, away from the board. Boot narrows to 0.0052, the cable's own
        // radius, so that the sleeve closes on it; change the two together. AsRigidKey is the
        // partner of that socket's AsRigidLock.
        return Prop.Named("Wire")
            .Looks(
                new Model()
                    // Slack, with a loop in it that it has kept from its reel.
                    .Add(
                        Tube(
                            [
                                (-0.1f, 0, 0.01f),
                                (-0.1f, 0.002f, -0.034f),
                                (-0.085f, -0.014f, -0.06f),
                                (-0.045f, -0.045f, -0.062f),
                                (0.012f, -0.056f, -0.052f),
                                (0.046f, -0.032f, -0.046f),
                                (0.03f, -0.001f, -0.05f),
                                (-0.006f, -0.006f, -0.06f),
                                (-0.006f, -0.04f, -0.068f),
                                (0.04f, -0.06f, -0.068f),
                                (0.082f, -0.036f, -0.062f),
                                (0.1f, -0.004f, -0.04f),
                                (0.1f, 0, 0.01f),
                            ],
                            0.0052f,
                            steps: 3,
                            sides: 7
                        ),
                        paint
                    )
                    .Add(Lathe(Boot, sides: 12).Facing().At(0.1f, z: 0.004f).Paired(), paint.Darker(0.3f))
                    .Add(
                        Cylinder(0.017f, 0.022f, 0.004f, sides: 18).Facing().At(0.1f, z: 0.025f).Paired(),
                        Palette.Charcoal
                    )
                    .Glossy()
                    .Floating()
            )
            .AsRigidKey()
            .Mouthful()
            .Tagged<TransistorWireTag>();
    }

    private static void AddLeverSocket(Prop crane, Prop controls, Prop lever)
    {
        // Sunk 0.005 into the console, whose top is at 0.2, so that no gap shows beneath it.
        var slot = crane.Part(
            "Lever socket",
            new Model().Solid(Box(0.12f, 0.012f, 0.18f, 0.004f), Palette.Ink).Floating(),
            new(0.58f, 0.195f, 0)
        );
        // The seat is tilted 35 degrees about X, so the lever comes to rest leaning and not
        // upright.
        var socket = slot.Tagged<AudioPlayerKeyAttacher>()
            .AsLock(slot.Point("Seat", new(0, 0.06f, 0), Quaternion.Euler(-35, 0, 0)), lever);
        // This comes last because the ghost needs the finished lock. StaysAs gets the same point
        // that carries the crane's working lever.
        lever.WithGhostIn(socket).StaysAs(controls);
    }
}
