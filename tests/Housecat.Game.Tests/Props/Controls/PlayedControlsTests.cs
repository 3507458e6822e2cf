using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Eggs;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class PlayedControlsTests
{
    private static readonly Vector3 AtEyeLevel = new(0, 0.35f, 0);

    [Fact]
    public void A_button_goes_down_clicks_and_springs_back()
    {
        using var game = Bench.Panel(panel =>
            panel.PushButton("Button", ControlLooks.Button(Palette.Tomato), AtEyeLevel, Links.OnFront)
        );
        var button = game.Find<ButtonLinear>();
        var states = Bench.StatesOf(button);
        var audio = game.Service<AudioEventSystem>();
        var paw = game.Scene.Require<PawReach>()._arm;

        game.Player.LookAt(button).Press(Key.E);
        game.RunUntil(() => game.Runtime.Audio.IsPlaying(audio.RadioButtonPush), withinSeconds: 0.3f);
        game.RunUntil(() => Vector3.Distance(paw.Tip!.Position, button.Transform.Position) < 0.1f, withinSeconds: 0.3f);
        game.RunSeconds(1);
        Assert.Equal(0, paw.Weight);

        Assert.Equal([1, 0], states);
    }

    [Fact]
    public void In_a_group_only_the_last_button_pressed_is_down()
    {
        using var game = Bench.Panel(panel =>
            Buttons.Group([
                .. Enumerable
                    .Range(-1, 3)
                    .Select(i =>
                        panel.PushButton(
                            "Button",
                            ControlLooks.Button(Palette.Teal),
                            AtEyeLevel.WithX(i * 0.1f),
                            Links.OnFront
                        )
                    ),
            ])
        );
        var buttons = game.Scene.FindAll<ButtonLinear>();

        foreach (var pressed in new[] { 0, 2, 1, 0 })
        {
            game.Player.Interact(buttons[pressed]).Wait(0.5f);
            Assert.Equal([buttons[pressed]], buttons.Where(button => button.IsPressed));
        }
    }

    [Fact]
    public void A_rocker_switch_follows_the_end_that_is_pressed_and_stays_at_one_that_is_down()
    {
        using var game = Bench.Panel(panel =>
            panel.RockerSwitch("Switch", ControlLooks.Rocker(Palette.China), AtEyeLevel, Links.OnFront)
        );
        var rocker = game.Find<Tumbler>();
        var states = Bench.StatesOf(rocker);

        game.Player.Wait(0.5f).Interact(game.Find<ButtonLinear>("On"));
        var upperEnd = rocker.switchVisual.TransformPoint(Vector3.Forward * 0.04f);
        game.Player.Interact(game.Find<ButtonLinear>("Off")).Wait(0.5f).Interact(game.Find<ButtonLinear>("Off"));

        Assert.Equal([1, 0], states.SkipWhile(state => state == 0));
        Assert.True(upperEnd.Z > rocker.Transform.Position.Z, "The pressed end sinks into the wall.");
    }

    [Theory]
    [InlineData("Valve", 3, new[] { 1, 2, 3 })]
    [InlineData("Lever", 3, new[] { 1, 0, 1 })]
    [InlineData("Pad", 3, new[] { 1, 0, 1, 0, 1, 0 })]
    [InlineData("Rope", 3, new[] { 1, 0, 1 })]
    [InlineData("Door", 3, new[] { 1, 0, 1 })]
    public void Each_press_moves_a_control_on_by_one_state_and_a_pad_back_again(
        string kind,
        int presses,
        int[] expected
    )
    {
        using var game = Bench.Panel(panel =>
            _ = kind switch
            {
                "Valve" => panel.Knob(kind, ControlLooks.Knob(Palette.Charcoal), AtEyeLevel, Links.OnFront).GoesRound(),
                "Lever" => panel.ThrowLever(kind, ControlLooks.Lever(Palette.Tomato), AtEyeLevel, Links.OnFront),
                "Pad" => panel.TouchPad(kind, ControlLooks.Pad(Palette.Teal), AtEyeLevel, Links.OnFront),
                "Rope" => panel.PullRope(kind, ControlLooks.Pull(Palette.Honey), new(0, 0.5f, -0.08f)),
                _ => panel.HingedDoor(kind, ControlLooks.Leaf(0.25f, 0.5f, Palette.Cream), new(-0.2f, 0.05f, -0.02f)),
            }
        );
        var control = game.Find<PhysicController>(kind);
        var states = Bench.StatesOf(control);

        for (var i = 0; i < presses; i++)
            game.Player.Interact(control).Wait(0.3f);

        Assert.Equal(expected, states);
    }

    [Fact]
    public void A_tap_turns_a_knob_one_notch_on_and_after_a_longer_press_it_goes_back()
    {
        using var game = Bench.Panel(panel =>
            panel.Knob("Knob", ControlLooks.Knob(Palette.Charcoal), AtEyeLevel, Links.OnFront, notches: 4, degrees: 90)
        );
        var knob = game.Find<RotationController>();
        var states = Bench.StatesOf(knob);

        foreach (var seconds in (float[])[0.05f, 0.2f, 0.25f, 0.05f])
            game.Player.LookAt(knob).Hold(Key.E, seconds).Wait(0.5f);

        Assert.Equal([1, 2, 3, 2], states);
    }

    [Fact]
    public void A_pedal_tips_and_comes_back()
    {
        using var game = Bench.Panel(panel =>
            panel.Pedal("Pedal", ControlLooks.Pad(Palette.Teal), new(0, 0.2f, -0.1f))
        );
        var pedal = game.Find<ButtonAngular>();
        var states = Bench.StatesOf(pedal);

        game.Player.Interact(pedal).Wait(0.5f);

        Assert.Equal([1, 0], states);
    }

    [Fact]
    public void A_reel_completes_only_at_its_last_tap_and_keeps_its_winding_while_asleep()
    {
        using var game = Bench.Panel(panel =>
            panel.Reel("Reel", ControlLooks.Crank(Palette.Tomato), AtEyeLevel, Links.OnFront, taps: 6)
        );
        var reel = game.Find<ReelController>();
        var states = Bench.StatesOf(reel);

        for (var tap = 0; tap < 5; tap++)
            game.Player.Interact(reel);
        Assert.Empty(states);
        game.Player.Interact(reel);
        Assert.Equal([1], states);

        WalkAwayAndBack(game, reel);
        Assert.Equal([1], states);
        Assert.Equal(1, reel.Progress);
    }

    [Fact]
    public void Holding_the_key_winds_a_reel_right_up()
    {
        using var game = Bench.Panel(panel =>
            panel.Reel("Reel", ControlLooks.Crank(Palette.Tomato), AtEyeLevel, Links.OnFront)
        );
        var reel = game.Find<ReelController>();

        game.Player.LookAt(reel).HoldUntil(Key.E, () => reel.Progress == 1f, withinSeconds: 4);
    }

    [Fact]
    public void An_open_door_sleeps_far_from_the_cat_and_wakes_as_it_was()
    {
        using var game = Bench.Panel(panel =>
            panel.HingedDoor(
                "Door",
                ControlLooks.Leaf(0.25f, 0.5f, Palette.Cream),
                new(-0.2f, 0.05f, -0.02f),
                degrees: 45
            )
        );
        var door = game.Find<Lever>();

        game.Player.Interact(door).Wait(0.5f);
        WalkAwayAndBack(game, door);
        Assert.Equal(45, door.Transform.EulerAngles.Y, tolerance: 1);

        game.Player.Interact(door).Wait(0.5f);
        Near.Equal(Quaternion.Identity, door.Transform.Rotation, degrees: 1);
    }

    [Fact]
    public void A_drawer_brings_its_contents_out_and_takes_them_back()
    {
        using var game = new Bench(
            () =>
                Prop.Named("Chest")
                    .With(chest =>
                    {
                        chest.Drawer(
                            "Drawer",
                            ControlLooks.Drawer(0.4f, 0.14f, 0.35f, Palette.Sage),
                            new(0, 0.2f, 0),
                            travel: 0.25f
                        );
                        Eggs.Egg().Under(chest, new(0, 0.22f, 0.1f));
                    }),
            distance: 0.6f
        );
        var (drawer, egg) = (game.Find<ArticulationBody>("Drawer"), game.Find<ButcherEgg>().Transform);

        game.Player.Interact(drawer).Wait(1);
        Assert.Equal(0.35f, drawer.Transform.Position.Z, tolerance: 0.01f);
        Assert.InRange(egg.Position.Z, 0.35f, 0.6f);

        game.Player.Interact(drawer).Wait(1);
        Assert.Equal(0.6f, drawer.Transform.Position.Z, tolerance: 0.01f);
        Assert.InRange(egg.Position.Y, 0.2f, 0.3f);
    }

    [Fact]
    public void A_sliding_door_opens_sideways()
    {
        using var game = Bench.Panel(panel =>
            panel.SlidingDoor(
                "Door",
                ControlLooks.Leaf(0.3f, 0.5f, Palette.Cream),
                new(-0.15f, 0.05f, -0.03f),
                Vector3.Left * 0.3f
            )
        );
        var door = game.Find<ArticulationBody>("Door");

        game.Player.Interact(door).Wait(0.5f);

        Assert.Equal(-0.45f, door.Transform.Position.X, tolerance: 0.01f);
    }

    private static void WalkAwayAndBack(Bench game, Component part)
    {
        var activity = part.GetInParent<ObjectActivityController>()!;
        game.Player.StandAt(Vector3.Back * 25);
        game.RunUntil(() => !activity.IsActive, withinSeconds: 8);
        game.Player.Wait(0.2f).StandAt(Vector3.Zero).Wait(0.3f);
        Assert.True(activity.IsActive);
    }
}
