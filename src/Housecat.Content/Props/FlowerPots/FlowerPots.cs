using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Pots whose flowers come out, and take root in any empty pot that they are dropped into.</summary>
public static class FlowerPots
{
    private const float Radius = 0.09f;
    private const float Ball = 0.065f;

    /// <summary>Newtons: less than the pot weighs, so that it stays behind when its flower is lifted.</summary>
    private const float BreakForce = 24;
    private static readonly Vector3 Seat = new(0, 0.085f, 0);

    /// <summary>The flower is pulled out like any prop. Returns a holder of the two.</summary>
    public static Prop Potted(Colour? petals = null, Colour? clay = null) => Planted(Empty(clay), Flower(petals));

    /// <summary>The cat carries flower and pot as one, and they part only when the pot breaks.</summary>
    public static Prop PotBound(Colour? petals = null, Colour? clay = null) =>
        Planted(
            Empty(clay ?? Palette.Cobalt).Grabbable().Tagged<InteractableOutlineConnection>(),
            Flower(petals ?? Palette.Lemon).Tagged<FlowerPlantGrabConnector>()
        );

    /// <summary>For knocking down: its flower comes out only when it breaks, and takes root nowhere else.</summary>
    public static Prop Rooted(Colour? petals = null, Colour? clay = null)
    {
        var both = Prop.Named("Rooted flower");
        var flower = Flower<PlantNew>(petals ?? Palette.Orange).StaysAwake().Under(both, Seat);
        var plant = flower.Get<PlantNew>();
        plant.SoilCollider.Enabled = false;

        var pot = Pot(clay ?? Palette.Teal, mass: 0.8f).StaysAwake().Under(both).Breaks(into: 5, inside: Palette.Soil);
        pot.With(
                new SixAxisJoint
                {
                    Anchor = Seat,
                    ConnectedBody = plant.ConnectBody,
                    LinearMotion = AxisMotion.Locked,
                    AngularMotion = AxisMotion.Locked,
                }
            )
            .With(new FlowerPotNew { _plant = plant, _plantAttachPoint = pot.Point("Seat", Seat) });
        return both;
    }

    /// <summary>It can be knocked over and broken, but not picked up.</summary>
    public static Prop Empty(Colour? clay = null)
    {
        var pot = Pot(clay ?? Palette.Terracotta, mass: 3);
        return pot.With(
                new FlowerPot
                {
                    _potCollider = pot.Get<Collider>(),
                    _plantAttachPoint = pot.Point("Seat", Seat),
                    _spring = 30,
                    _damper = 1,
                    breakForce = BreakForce,
                }
            )
            .With(
                new SphereCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * 0.16f,
                    Radius = Radius,
                }
            )
            .Tagged<VelocityLimiter>()
            .Tagged<FlowerPotTag>()
            .Breaks(into: 5, inside: Palette.Soil);
    }

    public static Prop Flower(Colour? petals = null) =>
        Flower<Plant>(petals ?? Palette.Berry)
            .Grabbable(grip: new(0, Ball, -0.03f))
            .Leaning(-15, turn: 0)
            .Tagged<VelocityLimiter>();

    private static Prop Pot(Colour clay, float mass) =>
        Prop.Named("Flower pot")
            .Looks(Plants.Pot(Radius, clay))
            .Body(mass, InteractionObject.Pot, SurfaceMaterial.Stone);

    private static Prop Flower<TPlant>(Colour petals)
        where TPlant : RootedPlant, new()
    {
        var roots = new Model()
            .Add(Blob(0.095f, Ball, 0.095f).Lumpy().At(y: Ball / 2), Palette.Soil)
            .Add(Leaf(0.12f, 0.05f, curl: 75).Turned(x: -25).At(y: Ball - 0.01f).Around(6), Palette.Forest)
            .Solid(Block(0.08f, Ball, 0.08f));
        var flower = Prop.Named("Flower")
            .Looks(roots.Floating())
            .JointedBody(0.4f, InteractionObject.Plant, SurfaceMaterial.Fabric);
        var blooms = new Model().Solid(Block(0.09f, 0.19f, 0.09f).At(y: 0.02f));
        for (var i = 0; i < 3; i++)
            blooms.Add(Plants.Flower(0.1f + i * 0.02f, petals), turn: i * 120, scale: 1.45f);
        var stem = flower
            .Part("Stem", blooms.Floating(), Vector3.Up * Ball)
            .With(new ArticulationBody { Mass = 0.1f })
            .Turning(
                Vector3.Right,
                new()
                {
                    LowerLimit = -25,
                    UpperLimit = 25,
                    Stiffness = 600,
                    Damping = 14,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            );
        var soil = flower.Burst(
            "Soil",
            ParticleLook.Chip,
            Palette.Soil,
            count: 12,
            speed: 1.2f,
            size: 0.02f,
            gravity: 0.8f
        );
        soil.Transform.LocalPosition = Vector3.Up * Ball;
        return flower.With(
            new TPlant
            {
                SoilCollider = flower.Get<Collider>(),
                StemColliders = [stem.Get<Collider>()],
                SoilParts = soil,
            }
        );
    }

    /// <summary>Side by side in the hierarchy, or the flower's links would count as parts of the pot.</summary>
    private static Prop Planted(Prop pot, Prop flower)
    {
        var both = Prop.Named("Potted flower");
        pot.Under(both).Get<FlowerPot>()._startPlant = flower.Under(both, Seat).Get<Plant>();
        return both;
    }
}
