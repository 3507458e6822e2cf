/*
 * Builds the open bonnet and a gantry on which the engine hangs, to be wound down into the car.
 * Turning the crank drives a moveable object that lowers the hook, and the engine and both claws
 * go with it as the hook's children. The lift's logic holds that movement together with the
 * bonnet, the engine's place in the car and the two bonnet colliders. The gantry stands in the set
 * and not on the car, while the bonnet and the engine's place belong to the car's shell.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cranes;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

public sealed partial class MechanicsCar
{
    /// <summary>
    /// Metres from the floor to the top of the posts. The beam, the cable and the cord that holds
    /// the hook all start from it.
    /// </summary>
    private const float Beam = 2.3f;
    /// <summary>
    /// Metres from the middle to one post, so half the width: the posts are 2.5 apart.
    /// </summary>
    private const float HoistSpan = 1.25f;

    private void AddEngineAndHoist()
    {
        var bonnet = _shell.Part("Bonnet", CarBodywork.Bonnet(), new(0.52f, CarBodywork.Deck - 0.02f, 0));
        // Only a shape to bump into, used for two parts: one in the open pose and one in the shut
        // pose. It begins at X 0, as the bonnet has its hinge there and not in its middle.
        var cover = new Model().Solid(Block(1, 0.05f, 1.2f).At(x: 0.5f));
        var open = _shell.Part("Open bonnet", cover, bonnet.Transform.LocalPosition);
        // Both get the same 80 degrees, so that the collider lies where the bonnet is seen. The
        // shut one further down has the same position and no turn.
        open.Transform.LocalRotation = bonnet.Transform.LocalRotation = Quaternion.Euler(0, 0, 80);

        var hoist = Set.Part("Engine hoist", Gantry(), new(1.1f, 0, 0)).Fixed(SurfaceMaterial.Metal);
        // The engine hangs 0.56 below it, so at 1.34 to begin with and at 0.59 when the hook is
        // down at 1.15.
        var hook = hoist.Part(
            "Hook",
            new Model().Add(Box(0.12f, 0.1f, 0.3f, 0.03f).Centred(), Palette.Tomato.Glossy()).Floating(),
            new(0, 1.9f, 0)
        );
        // Tied to the hook's transform and not to a position, because that end moves.
        hoist.Cord(new(0, Beam, 0), hook.Transform, 0.012f, Palette.Steel);
        // Just outside the post, whose face is 0.05 from its middle, and at the height of 0.4
        // where the gantry's drawn cable begins.
        var reel = hoist
            .Reel(
                "Hoist reel",
                ControlLooks.Crank(Palette.Tomato, radius: 0.12f),
                new(0, 0.4f, -HoistSpan - 0.06f),
                Links.OnFront
            )
            .Tagged<EngineLiftTag>();
        // Both ends are points on the hoist. On the hook they would move along with what they are
        // meant to guide. The travel is 1.9 - 1.15 = 0.75 metres.
        var winding = new MoveableObjectLogic
        {
            _visual = hook.Transform,
            _initialTransform = hoist.Point("Hook raised", hook.Transform.LocalPosition),
            _targetTransform = hoist.Point("Hook lowered", new(0, 1.15f, 0)),
        };
        hoist
            .With(winding)
            .With(
                new EngineLiftLogic
                {
                    _controller = reel.Get<ReelController>(),
                    _engineMoveableObject = winding,
                    _carBonnet = bonnet.Transform,
                    _engine = hook.Part("Engine", CarParts.Engine(), new(0, -0.56f, 0)).Transform,
                    _leftClaw = Claw(hook, side: 1),
                    _rightClaw = Claw(hook, side: -1),
                    _engineTarget = _shell.Point("Engine bay", new(1.1f, 0.32f, 0)),
                    _carBody = _shell.Transform,
                    _initialCarBonnetCollider = open,
                    _targetCarBonnetCollider = _shell.Part("Shut bonnet", cover, bonnet.Transform.LocalPosition),
                }
            );
    }

    /// <summary>
    /// Side is 1 or -1 and decides both the offset and the turn, so that each claw bulges away from
    /// the middle and the two close round the engine from either side.
    /// </summary>
    private static Transform Claw(Prop hook, int side) =>
        Prop.Named("Claw")
            .Looks(
                new Model()
                    .Add(
                        Tube(
                            [(0, 0, 0), (0, -0.1f, 0.13f), (0, -0.3f, 0.16f), (0, -0.4f, 0.09f)],
                            0.022f,
                            0.012f,
                            steps: 2,
                            sides: 6
                        ),
                        Palette.Charcoal.Glossy()
                    )
                    .Floating()
            )
            .Under(hook, new(0, 0, side * 0.12f), turn: side > 0 ? 0 : 180)
            .Transform;

    /// <summary>
    /// Its origin is on the floor, midway between the posts. The cable runs 0.07 off the middle,
    /// clear of the posts, and ends above the hook, where the cord takes over.
    /// </summary>
    private static Model Gantry() =>
        new Model()
            .Solid(Box(0.1f, Beam, 0.1f).Row(2, z: HoistSpan * 2), Palette.SafetyYellow)
            .Solid(Box(0.8f, 0.05f, 0.12f).Row(2, z: HoistSpan * 2), Palette.Charcoal)
            .Solid(Box(0.14f, 0.14f, HoistSpan * 2 + 0.2f).At(y: Beam), Palette.SafetyYellow)
            .Add(Box(0.105f, 0.08f, 0.105f).At(y: 0.95f).Row(3, y: 0.16f).Row(2, z: HoistSpan * 2), Palette.Charcoal)
            .Add(Cylinder(0.09f, 0.06f, 0.01f).Centred().Turned(z: 90).At(y: Beam - 0.03f), Palette.Charcoal)
            .Add(
                Tube(
                    [
                        (0.07f, 0.4f, -HoistSpan),
                        (0.07f, Beam - 0.3f, -HoistSpan),
                        (0.07f, Beam - 0.05f, -HoistSpan + 0.15f),
                        (0.07f, Beam - 0.03f, 0),
                    ],
                    0.01f
                ),
                Palette.Steel
            )
            .Glossy();
}
