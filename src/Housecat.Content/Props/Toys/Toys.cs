using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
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
            4,
            10,
            (u, v) =>
            {
                var ((x, z), (y, reach)) = (
                    MathF.SinCos((u - 0.5f) * MathF.Tau / 6),
                    MathF.SinCos((v - 0.5f) * MathF.PI)
                );
                return new Vector3(x * reach, y + 1, -z * reach) * 0.15f;
            }
        );

    /// <summary>It skates a long way from one swipe.</summary>
    public static Prop ToyCar(Colour? paint = null)
    {
        var colour = paint ?? Palette.Tomato;
        var wheel = Cylinder(0.032f, 0.022f, round: 0.007f, sides: 18).Centred().Turned(z: 90).At(y: 0.032f);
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
        return Prop.Named("Toy car")
            .Looks(model)
            .With(
                new BoxCollider
                {
                    Centre = new(0, 0.06f, 0),
                    Size = new(0.13f, 0.12f, 0.24f),
                    Material = new PhysicsMaterial
                    {
                        DynamicFriction = 0.12f,
                        StaticFriction = 0.2f,
                        FrictionCombine = MaterialCombine.Minimum,
                    },
                }
            )
            .Body(mass: 0.7f, InteractionObject.WoodSmall)
            .Grabbable();
    }

    public static Prop Teddy(Colour? fur = null)
    {
        var plush = fur ?? Palette.Honey;
        var model = new Model()
            .Add(Blob(0.15f, 0.17f, 0.13f).At(y: 0.085f), plush)
            .Add(Sphere(0.068f).At(y: 0.215f), plush)
            .Add(Blob(0.045f, 0.045f, 0.025f).At(0.052f, 0.275f).Paired(), plush.Darker(0.1f))
            .Add(Rod(new(0.045f, 0.032f, -0.02f), new(0.08f, 0.032f, -0.1f), 0.032f).Paired(), plush)
            .Add(Rod(new(0.06f, 0.14f, 0), new(0.1f, 0.09f, -0.04f), 0.025f).Paired(), plush)
            .Add(Blob(0.06f, 0.045f, 0.04f).At(0, 0.2f, -0.058f), Palette.Cream)
            .Add(Sphere(0.008f, sides: 6).At(0.026f, 0.235f, -0.058f).Paired(), Palette.Ink)
            .Add(Sphere(0.01f, sides: 6).At(0, 0.208f, -0.077f), Palette.Ink)
            .Add(Torus(0.048f, 0.011f, sides: 12).At(y: 0.158f), Palette.Tomato);
        return Prop.Named("Teddy")
            .Looks(model)
            .Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();
    }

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
        const float Tie = 0.04f;
        var rubber = colour ?? Palette.Tomato;
        var weight = Prop.Named("Balloon on a weight")
            .Looks(
                new Model()
                    .Add(Box(0.05f, Tie, 0.05f, round: 0.004f), Palette.Butter)
                    .Add(Block(0.012f, Tie + 0.001f, 0.0515f).Around(4), rubber)
            )
            .Fixed();
        var drop = Tie - height;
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
        weight.Hold(
            balloon,
            Vector3.Up * Tie,
            new SixAxisJoint { LinearMotion = AxisMotion.Locked, AngularMotion = AxisMotion.Free }
        );
        return weight;
    }

    public static Prop NewtonsCradle()
    {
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
        var ball = new Model()
            .Add(Sphere(Radius).At(y: -Cord), Palette.Steel)
            .Add(Rod(new(0, 0, 0.05f), new(0, -Cord, 0), 0.001f, sides: 4).Around(2), Palette.Charcoal)
            .Glossy();
        for (var i = -2; i <= 2; i++)
        {
            var link = cradle
                .Link("Ball", ball, new(i * (2 * Radius + 0.005f), Top, 0), mass: 3)
                .Turning(Vector3.Forward, new(), AxisMotion.Free)
                .Tagged<ForceChain>();
            link.Get<BoxCollider>().DestroyNow();
            link.With(new SphereCollider { Centre = Vector3.Down * Cord, Radius = Radius });

            // Just enough inertia that the torque passed on gives the next ball the swing, and no more.
            var body = link.Get<ArticulationBody>();
            (body.UsesGravity, body.InertiaTensor) = (true, new Vector3(0.12f));
        }
        return cradle;
    }
}
