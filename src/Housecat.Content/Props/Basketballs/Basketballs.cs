/*
 * Builds a ball and a hoop as separate props that meet only in play. The ball has one sphere
 * collider of lively rubber. The hoop is a fixed stand with a ring and a net as kinematic parts
 * round the same centre, a sound player on the ring that listens to the net, and a counter below
 * the ring that writes on the board. Its last step deadens the colliders of stand, ring and net
 * together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Basketballs;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A toy basketball, and a hoop that keeps the score.</summary>
public static class Basketballs
{
    private const float BallRadius = 0.075f;
    /// <summary>
    /// Leaves 0.125 round a ball in the middle of the ring, which forgives a poor aim.
    /// </summary>
    private const float RingRadius = 0.2f;

    /// <summary>Gives way to the board, which takes the pace off a throw.</summary>
    private static PhysicsMaterial Rubber => new() { Bounciness = 1, BounceCombine = MaterialCombine.Average };
    /// <summary>
    /// The minimum of the ball's 1 and this 0 is 0, so the hoop gives no bounce back.
    /// </summary>
    private static PhysicsMaterial Dead => new() { Bounciness = 0, BounceCombine = MaterialCombine.Minimum };

    /// <summary>
    /// Model and collider are both raised by the radius, so the prop's origin is where the ball
    /// touches the floor.
    /// </summary>
    public static Prop Ball()
    {
        // Slightly smaller than the ball, so that the seam is half sunk into it. It is used once
        // level and three times upright.
        var seam = Torus(BallRadius - 0.001f, 0.0025f, sides: 20);
        return Prop.Named("Basketball")
            .Looks(
                new Model()
                    .Add(Sphere(BallRadius, sides: 18).At(y: BallRadius), Palette.Orange)
                    .Add(seam.At(y: BallRadius), Palette.Walnut)
                    .Add(seam.Turned(x: 90).Around(3).At(y: BallRadius), Palette.Walnut)
                    .Floating()
            )
            .With(
                new SphereCollider
                {
                    Centre = Vector3.Up * BallRadius,
                    Radius = BallRadius,
                    Material = Rubber,
                }
            )
            .Body(mass: 0.6f, InteractionObject.BasketBall, SurfaceMaterial.Fabric)
            .Grabbable();
    }

    /// <summary>On its own stand, with the pole at the origin. A ball thrown at the painted square drops in.</summary>
    public static Prop Hoop()
    {
        // A cat throws almost in a straight line from near the floor, so the ring is low and the square well above it.
        const float Height = 0.42f,
            Square = Height + 0.38f;

        // The figures for the board, the square and the score all start from Height, so the upper
        // parts move together when it changes.
        var hoop = Prop.Named("Basketball hoop")
            .Looks(
                new Model()
                    .Solid(Box(0.34f, 0.04f, 0.2f, 0.018f).At(z: 0.03f), Palette.Cobalt)
                    .Solid(Cylinder(0.022f, Height + 0.2f).At(z: 0.03f), Palette.SafetyYellow)
                    .Solid(Box(0.6f, 0.75f, 0.03f).At(0, Height - 0.05f, -0.005f), Palette.China)
                    .Solid(Box(0.62f, 0.03f, 0.2f).At(0, Height + 0.7f, -0.085f), Palette.Cobalt)
                    // Cheeks, or a throw from one side would slide off along the board.
                    .Solid(Box(0.02f, 0.7f, 0.15f, 0.008f).At(RingRadius, Height, -0.09f).Paired(), Palette.Cobalt)
                    .Add(Block(0.22f, 0.014f, 0.004f).Row(2, y: 0.18f).At(0, Square, -0.021f), Palette.Tomato)
                    .Add(Block(0.014f, 0.19f, 0.004f).At(0.103f, Square - 0.095f, -0.021f).Paired(), Palette.Tomato)
                    .Add(Box(0.18f, 0.11f, 0.01f, 0.004f).At(0, Height + 0.51f, -0.021f), Palette.Ink)
                    .Glossy()
            )
            .Fixed();
        // The board's face is at z = -0.02, and the ring's back edge just touches it.
        var centre = new Vector3(0, Height, -0.02f - RingRadius);
        // Ten blocks in a circle do the colliding and leave the middle open for the ball.
        var ring = hoop.Part(
                "Ring",
                new Model()
                    .Add(Torus(RingRadius, 0.009f, sides: 20), Palette.Tomato.Glossy())
                    .Solid(Block(0.125f, 0.012f, 0.012f).At(z: RingRadius + 0.006f).Around(10))
                    .Floating(),
                centre
            )
            .With(new Rigidbody { IsKinematic = true });
        // One cord of the net, from the ring to the hem. The low end is 0.104 from the axis, the
        // root of 0.06² + 0.085², which is the radius of the hem. Mirrored and repeated, the cords
        // cross into a mesh.
        var (high, low) = (new Vector3(0, 0, RingRadius), new Vector3(0.06f, -0.2f, 0.085f));
        // Made before the ring's sound player, which needs its checker. The hem leaves about 0.03
        // round the ball.
        var net = hoop.Part(
                "Net",
                new Model()
                    .Add(Rod(high, low, 0.003f, sides: 4).Paired().Around(10), Palette.China)
                    .Add(Torus(0.104f, 0.003f).At(y: -0.2f), Palette.China)
                    .Solid(Block(0.11f, 0.22f, 0.006f).Turned(x: 25).At(0, -0.2f, 0.105f).Around(8))
                    .Floating(),
                centre
            )
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<NetTouchBallChecker>();
        ring.With(new RingAudioPlayer { _netTouchBallCheckers = [net.Get<NetTouchBallChecker>()] });
        // Below the ring and within the net, so the counter sits where a ball passes after it has
        // gone in.
        hoop.Holder("Counter", centre + new Vector3(0, -0.14f, -0.125f))
            .With(
                new BasketballScoreCounter
                {
                    _dynamicObjectsLayerMask = LayerMask.Of(GameLayers.Dynamic),
                    _scoreText = hoop.Writing("0", 0.07f, Palette.Lemon, new(0, Height + 0.565f, -0.028f)),
                }
            );
        // Must stay after the last part is added, since a collider that comes later would keep its
        // own material.
        foreach (var collider in hoop.SceneObject.GetAllInChildren<Collider>())
            collider.Material = Dead;
        return hoop;
    }
}
