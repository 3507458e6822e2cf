using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Dormant.Spare;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Tests.Props;

public class ControlRulesTests
{
    [Theory]
    [InlineData(true, false, new[] { 1, 0 })]
    [InlineData(false, false, new[] { 1 })]
    [InlineData(false, true, new[] { 1 })]
    public void A_press_from_code_lasts_until_it_is_released(bool releasesItself, bool latches, int[] expected)
    {
        using var game = ButtonBench();
        var button = game.Find<ButtonLinear>();
        (button.IsMustBeUnpressed, button.IsNeedAwaitUnpress) = (releasesItself, latches);
        var states = Bench.StatesOf(button);

        button.SetButtonPress();
        game.RunSeconds(1);
        Assert.Equal(expected, states);

        button.SetButtonRelease();
        game.RunSeconds(0.5f);
        Assert.Equal([1, 0], states);
    }

    [Fact]
    public void A_press_is_not_reported_before_the_delay_or_while_asleep()
    {
        using var game = ButtonBench();
        var button = game.Find<ButtonLinear>();
        (button.UseDelayedDetecting, button.delayDuration) = (true, game.Runtime.Time.SinceSceneLoad + 1);

        button.SetButtonPress();
        game.RunSeconds(0.8f);
        button.SetSleeping(true);
        game.RunSeconds(0.8f);
        Assert.False(button.IsPressed);

        button.SetSleeping(false);
        game.RunFrames();
        Assert.True(button.IsPressed);
        Assert.False(button.IsCanBeDeactivated());
    }

    [Fact]
    public void A_moved_part_that_is_sent_back_midway_ends_one_move_and_starts_another()
    {
        using var game = Bench.Panel(panel =>
            panel
                .With(
                    new MoveableObjectLogic
                    {
                        _controller = panel.SceneObject.Add<RadialSelector>(),
                        _visual = panel.Point("Lift"),
                        _initialTransform = panel.Point("Down"),
                        _targetTransform = panel.Point("Up", Vector3.Up),
                        TransitionDuration = 1,
                    }
                )
                .Tagged<AudioPlayerBigMovingObject>()
        );
        var (lift, control) = (game.Find<MoveableObjectLogic>(), game.Find<RadialSelector>());
        var story = "";
        lift.MovementStarted += () => story += "(";
        lift.MovementCompleted += () => story += ")";
        bool IsHumming() => game.Runtime.Audio.IsPlaying(game.Service<AudioEventSystem>().MovingPlatformLoop);

        control.ChangeStateController(1);
        game.RunSeconds(0.5f);
        Assert.Null(lift.MoveToTargetPos());
        Assert.True(lift.Visual.Position.Y > 0.4f && IsHumming());
        control.ResetStateController();
        game.RunSeconds(2);

        Assert.Equal("()()", story);
        Assert.True(lift.Visual.Position.Y == 0 && !IsHumming());
    }

    [Fact]
    public void A_roller_gate_runs_up_with_its_chain_and_comes_down_again()
    {
        using var game = Bench.Panel(panel =>
        {
            var gate = panel.Point("Gate");
            panel.With(
                new RollersLogic
                {
                    _rope = panel.PullRope("Chain", ControlLooks.Pull(Palette.Steel), new(0, 0.5f, -0.08f)).Get<Rope>(),
                    _visual = gate,
                    _rollersSpeedometer = gate.SceneObject.Add<Speedometer>(),
                    _initialPosition = panel.Point("Shut"),
                    _targetPosition = panel.Point("Open", Vector3.Up * 2),
                }
            );
        });
        var (chain, gate) = (game.Find<Rope>(), game.Find<RollersLogic>()._visual);

        game.Player.Interact(chain);
        Assert.Equal(2, gate.Position.Y, tolerance: 0.01f);
        game.Player.Interact(chain);
        Assert.InRange(gate.Position.Y, 0.7f, 1f);
        game.RunSeconds(1.2f);
        Assert.Equal(0, gate.Position.Y, tolerance: 0.01f);
    }

    [Fact]
    public void The_shop_sign_reports_being_turned_round_but_not_being_restored()
    {
        using var game = Bench
            .Panel(wall =>
            {
                var sign = Prop.Named("Sign").Under(wall, new(0, 1, 0));
                var panel = Prop.Named("Board")
                    .Looks(Shapes.Box(0.2f, 0.1f, 0.02f), Palette.Cream)
                    .Body(mass: 1)
                    .Under(sign, turn: 180);
                panel.Rigidbody.UsesGravity = false;
                sign.With(new WellcomeBoard { openPoint = sign.Transform, physicPanel = panel.Transform });
            })
            .Settled();
        var (sign, reports) = (game.Find<WellcomeBoard>(), new List<bool>());
        game.Hub.OnButcherStoreOpenCloseStateChanged += reports.Add;

        sign.Flip();
        game.RunSeconds(0.2f);
        Assert.True(sign.IsOpen);
        (sign.PanelRigidbody.Velocity, sign.PanelRigidbody.AngularVelocity) = (Vector3.Up * 0.2f, Vector3.Up * 3);
        game.RunSeconds(1);

        Assert.Equal([false], reports);
    }

    [Fact]
    public void A_body_under_the_blades_is_reported_once_a_second()
    {
        using var game = new Bench(() =>
            Prop.Named("Blades")
                .With(new LawnmoverBlades { _layers = LayerMask.Of(GameLayers.Dynamic) })
                .With(blades => Eggs.Egg().Under(blades))
        );
        var reports = 0;
        game.Find<LawnmoverBlades>().OnCharacterTouched += (_, _) => reports++;

        game.RunSeconds(3.05f);

        Assert.Equal(3, reports);
    }

    [Fact]
    public void A_ray_sensed_button_is_pressed_while_it_is_near_its_base()
    {
        using var game = Bench.Panel(panel =>
            panel
                .Link("Key", ControlLooks.Button(Palette.Teal), new(0, 0.72f, 0.05f))
                .With(key =>
                    key.With(
                        new ButtonActivator
                        {
                            _chordLayerMask = GameLayers.Scenery,
                            _speedometer = key.Get<Speedometer>(),
                        }
                    )
                )
                .Sliding(
                    Vector3.Down,
                    new()
                    {
                        UpperLimit = 0.015f,
                        Stiffness = 300,
                        Damping = 12,
                    }
                )
                .Tagged<PhysicButtonArticulationBody>()
        );
        var button = game.Find<PhysicButtonArticulationBody>();

        foreach (var depth in new[] { 0.015f, 0f })
        {
            button.Require<ArticulationBody>().SetDriveTarget(Axis.X, depth);
            game.RunSeconds(0.5f);
            Assert.Equal(depth > 0, button.IsPressed);
        }
    }

    private static Bench ButtonBench() =>
        Bench.Panel(panel => panel.PushButton("Button", ControlLooks.Button(Palette.Tomato), Vector3.Up * 0.7f));
}
