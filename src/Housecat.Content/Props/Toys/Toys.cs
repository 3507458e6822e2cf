using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Props.Toys;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to pop, slip on and set swinging.</summary>
public static class Toys
{
    /// <summary>Tied to a little weight. A swipe or a claw pops it.</summary>
    /// <param name="height">Of its middle. From the floor the cat reaches about 0.8 m.</param>
    public static Prop Balloon(Colour? colour = null, float height = 0.55f)
    {
        const float Tie = 0.04f;
        var rubber = colour ?? Palette.Tomato;
        var weight = Prop.Named("Balloon on a weight")
            .Looks(
                new Model()
                    .Add(Box(0.05f, Tie, 0.05f), Palette.Butter)
                    .Add(Block(0.012f, Tie + 0.002f, 0.053f).Around(4), rubber)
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
                            sides: 16
                        ),
                        rubber
                    )
                    .Add(Cone(0.016f, 0.025f, 0.004f).At(y: -0.168f), rubber.Darker())
                    .Add(
                        Tube(
                            [(0, drop, 0), (0.008f, drop * 0.75f, 0), (-0.008f, drop * 0.5f, 0), (0, -0.16f, 0)],
                            0.002f,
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

    /// <summary>Leave it where someone will step on it.</summary>
    public static Prop BananaPeel()
    {
        var flap = Sheet(
            4,
            6,
            (u, v) =>
                new Vector3(
                    (u - 0.5f) * 0.05f * MathF.Sqrt(1.02f - v * v),
                    0.006f + 0.055f * MathF.Pow(1 - v, 3) + 0.012f * MathF.Pow(v, 6),
                    0.012f + 0.115f * v
                )
        );
        return Prop.Named("Banana peel")
            .Looks(
                new Model()
                    .Add(
                        flap.TwoSided().Turned(y: 20).Around(4),
                        at => at.XZ.Length() > 0.115f ? Palette.Oak : Palette.Lemon
                    )
                    .Add(
                        Tube([(0, 0.04f, 0), (0.002f, 0.075f, 0), (0.016f, 0.11f, 0)], 0.024f, 0.008f, sides: 6),
                        Palette.Lemon
                    )
                    .Add(Rod(new(0.014f, 0.105f, 0), new(0.028f, 0.13f, 0), 0.007f), Palette.Walnut)
                    .Solid(Block(0.15f, 0.06f, 0.15f))
            )
            .Body(mass: 0.5f, InteractionObject.Banana, SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful()
            .With(new Banana { _layers = LayerMask.Of(GameLayers.Character) });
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
