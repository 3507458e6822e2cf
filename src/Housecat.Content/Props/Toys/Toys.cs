/*
 * Builds the toys that are batted, popped or set swinging, each as a new prop made of shapes, a
 * body and, where needed, joints and behaviour. The simple ones are a model with one rigid body.
 * The balloon is a second body held to its weight by a joint, and the cradle hangs its balls as
 * links on a fixed frame. Small helpers supply curved surfaces and bend plain blobs. The teddy's
 * seam is worked out from the same figures as its body, so the two must change together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Toys;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to pop, to bat about and to set swinging.</summary>
public static class Toys
{
    /// <summary>
    /// Six gores close the ball: three white ones at 0, 120 and 240 degrees, and the coloured ones
    /// in the gaps at 60, 180 and 300. The lower cap is turned over to face down, which puts it at
    /// 0.15 - 0.1485 = 0.0015, just off the floor.
    /// </summary>
    public static Prop BeachBall() =>
        Prop.Named("Beach ball")
            .Looks(
                new Model()
                    .Add(Gore().Around(3), Palette.China)
                    .Add(Gore().Turned(y: 60), Palette.Tomato)
                    .Add(Gore().Turned(y: 180), Palette.Lemon)
                    .Add(Gore().Turned(y: 300), Palette.Cobalt.Lighter(0.2f))
                    .Add(Disc(0.032f, sides: 14).At(y: 0.1485f).Turned(z: 180).At(y: 0.15f), Palette.China)
                    .Add(Disc(0.032f, sides: 14).At(y: 0.2985f), Palette.China)
            )
            .Ball(bounce: 0.7f)
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable();

    /// <summary>A sixth of a beach ball, from pole to pole.</summary>
    private static Shape Gore() =>
        Sheet(
            5,
            14,
            (u, v) =>
            {
                // SinCos gives the sine first. Across the sheet, u covers 60 degrees of longitude,
                // from -30 to 30. Along it, v runs from the south pole to the north, with reach as
                // the distance from the axis, which is 0 at both poles.
                var ((x, z), (y, reach)) = (
                    MathF.SinCos((u - 0.5f) * MathF.Tau / 6),
                    MathF.SinCos((v - 0.5f) * MathF.PI)
                );
                // Adding 1 before scaling lifts the ball by its radius of 0.15, so that it rests
                // on y = 0. The middle of the sheet, u = v = 0.5, lands at (0, 0.15, -0.15),
                // facing the front.
                return new Vector3(x * reach, y + 1, -z * reach) * 0.15f;
            }
        );

    /// <summary>It skates a long way from one swipe.</summary>
    public static Prop ToyCar(Colour? paint = null)
    {
        var colour = paint ?? Palette.Tomato;
        // Centred before turning, so the axle passes through the wheel's middle, then raised by
        // its radius to touch the floor.
        var wheel = Cylinder(0.032f, 0.022f, round: 0.007f, sides: 18).Centred().Turned(z: 90).At(y: 0.032f);
        // The order of moves matters. The window posts are copied to the corners first and shifted
        // after, so they surround the cabin, whose middle is at z = 0.02, and not the middle of
        // the car. They stand 0.0005 proud of the glass: 0.0445 + 0.006 = 0.0505 against 0.05.
        // Each lemon lamp is smaller than its silver one and set 0.004 further forward, which
        // leaves a silver rim.
        var model = new Model()
            .Add(Box(0.12f, 0.055f, 0.24f, round: 0.022f).At(y: 0.024f), colour)
            .Add(Box(0.1f, 0.06f, 0.11f, round: 0.018f).At(0, 0.062f, 0.02f), Palette.SkyBlue)
            .Add(Box(0.012f, 0.056f, 0.012f, round: 0.004f).AtCorners(0.0445f, 0.0495f).At(0, 0.066f, 0.02f), colour)
            .Add(Box(0.106f, 0.016f, 0.118f, round: 0.007f).At(0, 0.114f, 0.02f), Palette.China)
            .Add(wheel.AtCorners(0.058f, 0.072f), Palette.Charcoal)
            .Add(Blob(0.012f, 0.034f, 0.034f, sides: 12).At(y: 0.032f).AtCorners(0.068f, 0.072f), Palette.Silver)
            .Add(Blob(0.034f, 0.034f, 0.014f, sides: 14).At(0.036f, 0.057f, -0.117f).Paired(), Palette.Silver)
            .Add(Blob(0.025f, 0.025f, 0.014f, sides: 14).At(0.036f, 0.057f, -0.121f).Paired(), Palette.Lemon)
            .Add(Box(0.026f, 0.003f, 0.004f).Row(3, y: 0.007f).At(0, 0.055f, -0.12f), Palette.Silver)
            .Add(Box(0.128f, 0.012f, 0.012f, round: 0.005f).At(y: 0.026f).Row(2, z: 0.242f), Palette.Silver)
            .Glossy();
        // One box slides on the floor in place of rolling wheels, with its bottom at 0.06 - 0.06 =
        // 0. Since Minimum picks the lower friction of the two surfaces, the floor can make the
        // car slide further but never less far than its own 0.25 allows.
        return Prop.Named("Toy car")
            .Looks(model)
            .With(
                new BoxCollider
                {
                    Centre = new(0, 0.06f, 0),
                    Size = new(0.13f, 0.12f, 0.24f),
                    Material = new PhysicsMaterial
                    {
                        DynamicFriction = 0.25f,
                        StaticFriction = 0.35f,
                        FrictionCombine = MaterialCombine.Minimum,
                    },
                }
            )
            .Body(mass: 0.7f, InteractionObject.WoodSmall)
            .Grabbable();
    }

    /// <summary>Jointed, as the old ones are, with felt on its paws and a worn belly.</summary>
    public static Prop Teddy(Colour? fur = null)
    {
        var colour = fur ?? Palette.Honey;
        // The fur is a pattern made from the colour, while the seam further down darkens the plain
        // colour, so both follow the caller's choice.
        var (plush, felt, thread) = (Patterns.Plush(colour), Palette.Cream.Darker(0.06f), Palette.Walnut.Darker(0.3f));
        // Each blob is warped before it is moved, because Pear and Cheeks measure from the blob's
        // own middle. The soles take the same turn of -18 degrees as the feet and are shifted by
        // (0.0053, -0.0165) in x and z, about 0.017 along the foot's own front, which brings them
        // to its face at 0.018. The seam has seven points 0.014 apart, from 0.05 to 0.134, and the
        // six cross stitches start at 0.057, so each falls halfway between two points.
        var model = new Model()
            // A pear with a hump, and a head that is broad at the cheeks.
            .Add(Blob(0.145f, 0.17f, 0.13f, sides: 16).Warped(Pear).At(y: 0.087f), plush)
            .Add(Blob(0.142f, 0.128f, 0.128f, sides: 16).Warped(Cheeks).At(y: 0.222f), plush)
            .Add(Blob(0.052f, 0.054f, 0.026f, sides: 12).At(0.056f, 0.281f, 0.004f).Paired(), plush)
            .Add(Blob(0.033f, 0.034f, 0.012f, sides: 8).At(0.0555f, 0.279f, -0.0065f).Paired(), felt)
            .Add(
                Rod(new(0.044f, 0.036f, -0.02f), new(0.074f, 0.03f, -0.098f), 0.034f, 0.026f, sides: 10).Paired(),
                plush
            )
            .Add(Blob(0.06f, 0.076f, 0.036f, sides: 12).Turned(y: -18).At(0.08f, 0.04f, -0.113f).Paired(), plush)
            .Add(Sole().Turned(y: -18).At(0.0853f, 0.0405f, -0.1295f).Paired(), felt)
            .Add(Rod(new(0.062f, 0.148f, 0), new(0.102f, 0.088f, -0.042f), 0.027f, 0.023f, sides: 10).Paired(), plush)
            .Add(
                Blob(0.03f, 0.034f, 0.014f, sides: 8).Turned(x: 25, y: -20).At(0.1075f, 0.083f, -0.0605f).Paired(),
                felt
            )
            .Add(Blob(0.066f, 0.05f, 0.046f, sides: 12).At(0, 0.204f, -0.062f), felt)
            .Add(Blob(0.023f, 0.015f, 0.012f, squareness: 0.2f, sides: 8).At(0, 0.2145f, -0.0815f), thread)
            .Add(Tube([(0, 0.21f, -0.0865f), (0, 0.199f, -0.0865f)], 0.0012f, sides: 4), thread)
            .Add(
                Tube([(0, 0.199f, -0.0865f), (0.009f, 0.194f, -0.0845f), (0.018f, 0.198f, -0.0795f)], 0.0012f, sides: 4)
                    .Paired(),
                thread
            )
            .Add(Sphere(0.0085f, sides: 8).At(0.027f, 0.236f, -0.0575f).Paired(), Palette.Ink)
            .Add(Sphere(0.0022f, sides: 6).At(0.0245f, 0.2395f, -0.0652f).Row(2, x: 0.054f).At(-0.0245f), Palette.China)
            // Sewn up along its belly.
            .Add(
                Tube([.. Enumerable.Range(0, 7).Select(i => Belly(0.05f + i * 0.014f))], 0.0011f, steps: 1, sides: 4),
                colour.Darker(0.45f)
            )
            .Add(
                Rod(new(-0.0055f, 0, 0), new(0.0055f, 0, 0), 0.0011f, sides: 4)
                    .Copied([
                        .. Enumerable.Range(0, 6).Select(i => Matrix4x4.CreateTranslation(Belly(0.057f + i * 0.014f))),
                    ]),
                colour.Darker(0.45f)
            )
            .Add(Torus(0.046f, 0.008f, sides: 14).Scaled(1, 1.2f, 1).At(y: 0.163f), Palette.Tomato)
            .Add(
                Blob(0.046f, 0.032f, 0.014f, sides: 8).Turned(z: 14).At(0.025f, 0.163f, -0.061f).Paired(),
                Palette.Tomato
            )
            .Add(Blob(0.016f, 0.018f, 0.016f, sides: 8).At(0, 0.161f, -0.063f), Palette.Tomato.Darker(0.15f));
        return Prop.Named("Teddy")
            .Looks(model)
            .Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();
    }

    /// <summary>
    /// Widens the body below its middle and narrows it above, leaving the height alone. At the
    /// bottom, y = -0.085, the width grows by 1.136 and the depth by 1.119. Belly repeats the depth
    /// factor of 1.4, so change both or the seam will leave the fur.
    /// </summary>
    private static Vector3 Pear(Vector3 at) => at * new Vector3(1 - at.Y * 1.6f, 1, 1 - at.Y * 1.4f);

    /// <summary>
    /// Only the width changes, from 1.116 times at the chin, y = -0.064, to 0.924 at the crown.
    /// </summary>
    private static Vector3 Cheeks(Vector3 at) => at * new Vector3(1.02f - at.Y * 1.5f, 1, 1);

    /// <summary>A point of a teddy's belly, in its middle.</summary>
    private static Vector3 Belly(float height)
    {
        // Height above the middle of the body, which the model places at 0.087.
        var up = height - 0.087f;
        // Depth of an ellipse with half height 0.085 and half depth 0.065, the halves of the
        // body's blob, times Pear's factor for depth. At height 0.05, up is -0.037 and the depth
        // is 0.065 * 0.9 * 1.052, about 0.0615. Max keeps the root from going negative above or
        // below the body, where the depth becomes 0.
        var deep = 0.065f * MathF.Sqrt(MathF.Max(1 - up * up / (0.085f * 0.085f), 0)) * (1 - up * 1.4f);
        // The extra 0.0004 brings the thread just in front of the fur, which would otherwise half
        // bury it.
        return new Vector3(0, height, -deep - 0.0004f);
    }

    /// <summary>The felt under a foot, with the pads of its toes.</summary>
    private static Shape Sole() => Blob(0.044f, 0.056f, 0.008f, sides: 12);

    /// <summary>
    /// The profile lists radius and height from the floor up, with close steps round the belly and
    /// head to keep the curve smooth. Its first and last radius are 0, so the ends are closed. The
    /// band sits at 0.155, near the narrowest point at 0.16, and is thick enough to sink into the
    /// neck.
    /// </summary>
    public static Prop Skittle(Colour? band = null) =>
        Prop.Named("Skittle")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.028f, 0),
                                (0.039f, 0.035f),
                                (0.042f, 0.07f),
                                (0.035f, 0.11f),
                                (0.023f, 0.14f),
                                (0.018f, 0.16f),
                                (0.02f, 0.173f),
                                (0.026f, 0.186f),
                                (0.028f, 0.2f),
                                (0.026f, 0.213f),
                                (0.02f, 0.223f),
                                (0.011f, 0.229f),
                                (0, 0.231f),
                            ],
                            sides: 18
                        ),
                        Palette.China
                    )
                    .Add(Torus(0.021f, 0.007f, sides: 14).At(y: 0.155f), band ?? Palette.Tomato)
                    .Glossy()
            )
            .Body(mass: 0.4f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>Tied to a little weight. A swipe or a claw pops it.</summary>
    /// <param name="height">Of its middle. From the floor the cat reaches about 0.8 m.</param>
    public static Prop Balloon(Colour? colour = null, float height = 0.55f)
    {
        // Height of the weight. The string's lower end and the joint both depend on it, so they
        // stay together when it changes.
        const float Tie = 0.04f;
        var rubber = colour ?? Palette.Tomato;
        // The ribbon is 0.001 taller and 0.0015 longer than the box, so that it shows on the
        // surface.
        var weight = Prop.Named("Balloon on a weight")
            .Looks(
                new Model()
                    .Add(Box(0.05f, Tie, 0.05f, round: 0.004f), Palette.Butter)
                    .Add(Block(0.012f, Tie + 0.001f, 0.0515f).Around(4), rubber)
            )
            .Fixed();
        // The top of the weight as seen from the balloon's middle, where the string must end: 0.04
        // - 0.55 = -0.51 by default. The string's upper end is fixed at -0.16, so height has to be
        // more than 0.2 for it to hang downwards.
        var drop = Tie - height;
        // The origin is the balloon's middle, and the string belongs to the same model, so it
        // tilts stiffly with the balloon. The sphere's 0.125 lies between the widest radius,
        // 0.118, and the top at 0.135.
        var balloon = weight
            .Part(
                "Balloon",
                new Model()
                    .Add(
                        Lathe(
                            Contours.Smooth([
                                (0, -0.15f),
                                (0.05f, -0.115f),
                                (0.11f, -0.03f),
                                (0.118f, 0.04f),
                                (0.08f, 0.11f),
                                (0, 0.135f),
                            ]),
                            sides: 24
                        ),
                        rubber
                    )
                    .Add(Cone(0.016f, 0.025f, 0.004f).At(y: -0.168f), rubber.Darker())
                    .Add(
                        Tube(
                            [(0, drop, 0), (0.008f, drop * 0.75f, 0), (-0.008f, drop * 0.5f, 0), (0, -0.16f, 0)],
                            0.003f,
                            sides: 4
                        ),
                        Palette.China
                    )
                    .Glossy()
                    .Floating(),
                Vector3.Up * height
            )
            .With(new SphereCollider { Radius = 0.125f })
            .Body(mass: 0.15f, material: SurfaceMaterial.Fabric)
            .Tagged<UngrabableMarker>();
        (balloon.Rigidbody.UsesGravity, balloon.Rigidbody.LinearDrag, balloon.Rigidbody.AngularDrag) = (false, 2, 2);
        // The shreds take the balloon's own colour, so a caller's choice carries through to the
        // burst.
        balloon
            .With(
                new Balloon
                {
                    _balloonForce = 0.6f,
                    _boomParticles = balloon.Burst(
                        "Shreds",
                        ParticleLook.Chip,
                        rubber,
                        count: 24,
                        speed: 3,
                        size: 0.05f,
                        gravity: 0.5f
                    ),
                }
            )
            .Tagged<BaloonHitInteractable>();
        // Locked in place but free to turn, the balloon swings about the top of the weight, where
        // its string is drawn to end. An anchor at another height would part the string from the
        // weight.
        weight.Hold(
            balloon,
            Vector3.Up * Tie,
            new SixAxisJoint { LinearMotion = AxisMotion.Locked, AngularMotion = AxisMotion.Free }
        );
        // The weight is the root and the balloon its part, so whoever places the prop places the
        // weight.
        return weight;
    }

    /// <summary>
    /// Five balls on a fixed frame, each a link of its own that swings about the height of the
    /// rails.
    /// </summary>
    public static Prop NewtonsCradle()
    {
        // Top less Cord puts the balls' middles at 0.06 and their undersides at 0.04, which clears
        // the base, 0.02 thick. A longer cord or a bigger ball eats into that gap.
        const float Radius = 0.02f,
            Top = 0.2f,
            Cord = 0.14f;
        var cradle = Prop.Named("Newton's cradle")
            .Looks(
                new Model()
                    .Solid(Box(0.26f, 0.02f, 0.13f, 0.006f), Palette.Walnut)
                    .Add(Rod(new(0, 0.02f, 0), new(0, Top, 0), 0.004f).AtCorners(0.115f, 0.05f), Palette.Silver)
                    .Add(Rod(new(-0.118f, Top, 0), new(0.118f, Top, 0), 0.004f).Row(2, z: 0.1f), Palette.Silver)
                    .Glossy()
            )
            .Fixed();
        // Modelled from the point it hangs by and not from the ball's middle, so that turning the
        // link swings the ball. The two cords meet at the ball and spread to z = 0.05 and -0.05,
        // where the rails run.
        var ball = new Model()
            .Add(Sphere(Radius).At(y: -Cord), Palette.Steel)
            .Add(Rod(new(0, 0, 0.05f), new(0, -Cord, 0), 0.001f, sides: 4).Around(2), Palette.Charcoal)
            .Glossy();
        // Counting from -2 to 2 centres the row. The balls are 2 * 0.02 + 0.005 = 0.045 apart, so
        // they hang at x from -0.09 to 0.09 with a gap of 0.005 between neighbours.
        for (var i = -2; i <= 2; i++)
        {
            // Turning about z lets the balls swing only along x, the line they hang in.
            var link = cradle
                .Link("Ball", ball, new(i * (2 * Radius + 0.005f), Top, 0), mass: 3)
                .Turning(Vector3.Forward, new(), AxisMotion.Free)
                .Tagged<ForceChain>();
            // The link comes with a box collider, which has to go at once, so that only the sphere
            // is left to meet the other balls.
            link.Get<BoxCollider>().DestroyNow();
            // Placed a cord's length below the pivot, with the same radius as the drawn ball, so
            // contact happens where it is seen.
            link.With(new SphereCollider { Centre = Vector3.Down * Cord, Radius = Radius });

            // Just enough inertia that the torque passed on gives the next ball the swing, and no more.
            var body = link.Get<ArticulationBody>();
            (body.UsesGravity, body.InertiaTensor) = (true, new Vector3(0.12f));
        }
        return cradle;
    }
}
