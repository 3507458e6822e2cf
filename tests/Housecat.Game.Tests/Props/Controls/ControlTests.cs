using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Tests.Props;

public sealed class ControlTests
{
    private static readonly Vector3 Ahead = new(0, 0.35f, 0.6f);
    private static readonly Vector3 Small = new(0.08f);

    [Theory]
    [InlineData(ArticulationJointType.Revolute, 90f, MathF.PI / 2f)]
    [InlineData(ArticulationJointType.Prismatic, 0.2f, 0.2f)]
    public void A_door_or_drawer_opens_and_shuts_and_ignores_a_press_on_the_way(
        ArticulationJointType joint,
        float open,
        float position
    )
    {
        var link = Fixtures.Hinge(0, open);
        (link.JointType, link.XMotion) = (joint, AxisMotion.Limited);
        var door = new ArticulationInteractable { targetValue = open, setTypeAsTarget = true };
        using var game = new CatGame(scene => scene.Mount("Door", link, new(0.3f, 0.3f, 0.04f), Ahead, door));

        game.Player.Press(Key.E);
        Assert.False(door.Interact());
        Assert.False(door.Require<Collider>().Enabled);
        game.Player.Wait(0.6f);
        Assert.Equal(position, link.JointPosition[0], 0.01f);

        game.Player.Interact(door);
        Assert.Equal(0f, link.JointPosition[0], 0.01f);
    }

    [Fact]
    public void Of_a_group_of_buttons_the_last_one_pressed_stays_down_even_with_a_full_paw()
    {
        var (left, right) = (PushButton(), PushButton());
        (left._controllersChain, right._controllersChain) = ([right], [left]);
        using var game = new CatGame(scene =>
        {
            Mount(scene, left, Ahead - Vector3.Right * 0.1f);
            Mount(scene, right, Ahead + Vector3.Right * 0.1f);
            scene.Put(Fixtures.Toy(), 0, 0, -0.5f);
        });

        game.Player.Interact(game.Thing("Toy").SceneObject).Interact(left);
        Assert.Equal((true, false), (left.IsPressed, right.IsPressed));

        game.Player.Interact(right);
        Assert.Equal((false, true), (left.IsPressed, right.IsPressed));
    }

    [Fact]
    public void Each_tap_turns_a_knob_a_step_up_to_its_limit()
    {
        var knob = new RotationController { _numOfStates = 3, _upperLimit = 60 };
        var link = Fixtures.Hinge(0, 60);
        using var game = new CatGame(scene => scene.Mount("Knob", link, Small, Ahead, knob, new RotatorInteractable()));

        foreach (var (degrees, state) in new[] { (25f, 1), (55f, 2), (60f, 2) })
        {
            game.Player.Interact();
            Assert.Equal(degrees, link.JointPosition[0] * Scalar.RadToDeg, 5.5f);
            Assert.Equal(state, knob._stateIndex);
        }
    }

    [Fact]
    public void A_held_knob_turns_on_and_at_the_next_hold_back()
    {
        var link = Fixtures.Hinge(0, 330);
        var knob = new RotatorInteractable { additionalValue = 90, revertAfterLongInteract = true };
        using var game = new CatGame(scene => scene.Mount("Knob", link, Small, Ahead, new RotationController(), knob));

        foreach (var degrees in new[] { 90, 0 })
        {
            game.Player.Hold(Key.E, 1).Wait(0.5f);
            Assert.Equal(degrees, link.JointPosition[0] * Scalar.RadToDeg, 5f);
        }
    }

    [Fact]
    public void A_lever_is_thrown_and_thrown_back_whatever_has_moved_it_since()
    {
        var lever = new Lever();
        var handle = new ArticulationInteractable
        {
            defaultValue = -60,
            targetValue = 60,
            setTypeAsTarget = true,
        };
        using var game = new CatGame(scene =>
            scene.Mount("Lever", Fixtures.Hinge(-60, 60), Small, Ahead, lever, handle)
        );

        game.Player.Interact();
        Assert.Equal(1, lever._stateIndex);

        game.Player.Interact();
        Assert.Equal(0, lever._stateIndex);

        // As when a task that is done sets it, or claws throw it.
        lever.ChangeStateController(1);
        game.Player.Wait(0.5f).Interact();
        Assert.Equal(0, lever._stateIndex);
    }

    [Fact]
    public void A_reel_is_wound_up_by_taps()
    {
        var link = Fixtures.Hinge(0, 0);
        link.TwistMotion = AxisMotion.Free;
        var reel = new ReelController { _articulationBody = link };
        var crank = new RotatorInteractable { fastAdditionalValue = 125, clampLimits = false };
        using var game = new CatGame(scene =>
            reel._handleSurfaceMarker = scene
                .Mount("Reel", link, Small, Ahead, reel, crank, new RotatorLikeInteractable())
                .Marker
        );

        var taps = 0;
        for (; reel._stateIndex == 0 && taps < 10; taps++)
            game.Player.Interact();

        Assert.Equal(6, taps);
    }

    [Fact]
    public void A_crank_winds_on_while_its_key_is_held_though_the_handle_turns_away()
    {
        using var game = new CatGame(scene =>
        {
            var post = Prop.Named("Post")
                .Looks(new Model().Solid(Shapes.Block(0.1f, 0.6f, 0.1f), Palette.Steel))
                .Fixed();
            post.Reel("Crank", ControlLooks.Crank(Palette.Tomato, radius: 0.12f), new(0, 0.4f, -0.1f), Links.OnFront);
            scene.Spawn(post, new(0, 0, 0.6f), Quaternion.Identity);
        });
        var crank = game.Scene.Require<ReelController>();

        game.Player.LookAt(crank.Transform.Position + Vector3.Up * 0.14f).Hold(Key.E, 4);

        Assert.Equal(1, crank.Progress);
    }

    [Fact]
    public void A_switch_alternates()
    {
        var panel = new TouchPanel();
        using var game = new CatGame(scene =>
            scene.Mount("Switch", new ArticulationBody(), Small, Ahead, panel, new TouchHoldInteractable())
        );
        var states = new List<int>();
        panel.OnStateChanged += (_, state, _, _) => states.Add(state);

        game.Player.Interact().Interact().Interact();

        Assert.Equal([1, 0, 1], states);
    }

    [Fact]
    public void A_pad_is_on_only_while_the_key_is_held_and_the_cat_looks_at_it()
    {
        using var game = new CatGame(scene =>
        {
            var post = Prop.Named("Post");
            post.TouchPad("Pad", new Model().Solid(Shapes.Block(0.2f, 0.2f, 0.05f)), Ahead);
            scene.Spawn(post);
        });
        var states = new List<int>();
        game.Scene.Require<TouchPanel>().OnStateChanged += (_, state, _, _) => states.Add(state);

        game.Player.Interact();
        Assert.Equal([1, 0], states);

        game.Player.Holding(
            Key.E,
            () =>
            {
                game.Player.Wait(2);
                Assert.Equal([1, 0, 1], states);
                game.Player.Turn(90).Wait(0.4f);
                Assert.Equal([1, 0, 1, 0], states);
            }
        );
        Assert.Equal([1, 0, 1, 0], states);

        // A thumb that slips starts nothing anew.
        game.Player.Turn(-90).Hold(Key.E, 1).Wait(0.1f).Hold(Key.E, 1);
        Assert.Equal([1, 0, 1, 0, 1], states);
    }

    internal static ButtonLinear PushButton() =>
        new()
        {
            _fullPressDepth = 0.02f,
            _pressSpringForce = 200,
            _releaseSpringForce = 200,
        };

    internal static void Mount(Scene scene, ButtonLinear button, Vector3 at) =>
        scene.Mount(
            "Button",
            new ArticulationBody { Mass = 0.2f },
            Small,
            at,
            button,
            new ButtonInteractable
            {
                _driveAxis = Axis.Y,
                targetValue = -0.02f,
                setAsTargetType = true,
            }
        );
}
