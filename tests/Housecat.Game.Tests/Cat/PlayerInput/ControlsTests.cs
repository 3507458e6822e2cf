/*
 * Checks the path from mouse, keys, touch and on-screen buttons to the cat's movement and the
 * input listener's events. Each test feeds simulated input to a CatGame, runs frames and reads the
 * view, the position or a record of events. Several tests hold a control down across a change of
 * state, since what matters is whether the old press counts afterwards.
 */
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Testing;

namespace Housecat.Game.Tests.Cat.PlayerInput;

public sealed class ControlsTests
{
    [Theory]
    [InlineData(1280, 720, 60)]
    [InlineData(2400, 1080, 60)]
    [InlineData(600, 900, 60)]
    [InlineData(1280, 720, 30)]
    public void The_mouse_turns_the_view_by_the_same_angle_on_both_axes_in_any_window_at_any_frame_rate(
        int width,
        int height,
        int frameRate
    )
    {
        using var game = new CatGame(
            options: new RuntimeOptions
            {
                GraphicsDevice = new RecordingDevice { Width = width, Height = height },
            }
        );
        // Must be set before the mouse moves, so that the frame which handles the movement already
        // has the tested length.
        game.Runtime.Time.TargetFrameRate = frameRate;

        game.Input.MoveMouseBy(new(250, 250));
        game.RunFrames();
        // Read after a single frame and compared again five frames later, to show that the turn is
        // complete at once and does not drift on.
        var view = game.Player.Eyes.EulerAngles;
        game.RunFrames(5);

        Assert.Equal(30, view.Y, 0.2f);
        // Pitch is counted from 0 to 360 with down as positive, so 330 means 30 degrees up. Both
        // axes turn 0.12 degrees per unit of movement: 250 × 0.12 = 30.
        Assert.Equal(330, view.X, 0.5f);
        Assert.Equal(30, game.Player.Eyes.EulerAngles.Y, 0.2f);
    }

    [Fact]
    public void The_view_stops_short_of_straight_down_and_the_cat_walks_where_it_faces()
    {
        using var game = new CatGame();

        game.Player.Turn(right: 90, up: -200);
        // Asking for 200 degrees down must end at 85, short of the vertical where the view would
        // flip over.
        Assert.Equal(85, game.Player.Eyes.EulerAngles.X, 1f);

        // The cat has turned right from +Z to +X, so a second's walk shows up in X. Looking at the
        // floor must not shorten the step.
        Assert.Equal(1.3f, game.Player.Hold(Key.W, 1).Position.X, 0.05f);
    }

    [Fact]
    public void Every_key_and_button_raises_its_event_once()
    {
        // The interact button is inert unless something is in reach.
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0f, 0f, 0.8f), new(0.5f), GameLayers.Dynamic).Add<GrabbableObject>()
        );
        var listener = game.Service<PCInputListener>();
        var heard = new List<string>();
        listener.OnJumpPressed += () => heard.Add("jump");
        listener.OnInteractPressed += () => heard.Add("interact");
        listener.OnHitPressed += () => heard.Add("hit");
        listener.OnThrowPressed += () => heard.Add("throw");
        listener.OnNumberPressed += digit => heard.Add($"{digit}");
        listener.OnButtonPressed += key => heard.Add($"{key}");

        // Each key is held for 0.1 seconds, so an event repeated while the key is down would show
        // as a duplicate word.
        foreach (
            var key in new[]
            {
                Key.Space,
                Key.E,
                Key.F,
                Key.Q,
                Key.Digit7,
                Key.Keypad0,
                Key.Enter,
                Key.LeftArrow,
                Key.Z,
                Key.Tab,
            }
        )
            game.Player.Hold(key, 0.1f);
        // Waits for the held state as well as the event, so the zero checked at the end proves
        // that HitInput falls back on release.
        game.Player.HoldUntil(MouseButton.Left, () => listener.HitInput == 1);
        game.Player.Click(listener.jumpButton).Click(listener.menuButton);

        // Z leaves no entry, both kinds of digit key arrive as plain numbers, and Enter is
        // reported as KeypadEnter. The menu button comes through as Escape.
        Assert.Equal("jump interact throw Q 7 0 KeypadEnter LeftArrow Tab hit jump Escape", string.Join(' ', heard));
        Assert.Equal(0, listener.HitInput);
    }

    [Fact]
    public void The_cat_stays_as_it_is_in_the_dark_after_a_load_and_heeds_a_held_key_from_then_on()
    {
        using var game = new CatGame();
        var loading = game.Service<SceneLoadingService>();

        loading.IsSettling = true;
        game.Input.Press(Key.W);
        // This turn is dropped, not stored: once settling ends, the cat walks along +Z, its first
        // heading.
        game.Player.Turn(right: 90).Wait(1);
        Assert.Equal(0, game.Player.Position.XZ.Length(), 0.01f);
        Assert.Equal(0, game.Player.Eyes.EulerAngles.Y, 0.2f);

        loading.IsSettling = false;
        // W has been down since before settling ended and is not pressed again, so the walk must
        // come from the held state.
        game.Player.Wait(1);
        Assert.Equal(1.3f, game.Player.Position.Z, 0.1f);
    }

    [Theory]
    [InlineData("Ctrl")]
    [InlineData("pause")]
    [InlineData("dialog")]
    [InlineData("close-up")]
    [InlineData("focus")]
    public void The_pointer_is_free_and_neither_turns_nor_swipes_while_the_cat_is_not_in_play(string reason)
    {
        using var game = new CatGame();
        var swipes = 0;
        game.Service<PCInputListener>().OnHitPressed += () => swipes++;
        Assert.True(game.Input.IsPointerCaptured);

        Interrupt(true);
        // The click comes while the pointer is free, so it must reach neither the view nor the
        // paw.
        game.Input.Click(new(640, 500));
        game.RunFrames(3);
        // This press is not released before play resumes. It must not turn into a swipe when the
        // interruption ends.
        game.Input.Press(MouseButton.Left);
        Assert.False(game.Input.IsPointerCaptured);
        Interrupt(false);

        Assert.True(game.Input.IsPointerCaptured);
        Assert.Equal((0, Quaternion.Identity), (swipes, game.Player.Movement.Transform.Rotation));

        // Starts or ends the interruption named by the test case. The frames after it let the
        // capture state catch up before anything is asserted.
        void Interrupt(bool isOn)
        {
            var runtime = game.Runtime;
            // The guarded arms must stand before the unguarded ones of the same name, which serve
            // as their "off" case. Focus falls to the last arm.
            Action act = reason switch
            {
                "Ctrl" when isOn => () => game.Input.Press(Key.LeftControl),
                "Ctrl" => () => game.Input.Release(Key.LeftControl),
                "pause" => () => runtime.Time.TimeScale = isOn ? 0 : 1,
                "dialog" when isOn => () => runtime.Input.FreePointerFor(this),
                "dialog" => () => runtime.Input.StopFreeingPointerFor(this),
                "close-up" => () => game.Player.Movement.Enabled = !isOn,
                _ => () => runtime.Application.SetFocus(!isOn),
            };
            game.RunFrames();
            act();
            game.RunFrames(3);
        }
    }

    [Fact]
    public void A_second_finger_neither_presses_nor_releases_a_button()
    {
        using var game = new CatGame();
        var button = game.Service<PCInputListener>().jumpButton;
        var (presses, centre) = (0, button.Require<Panel>().ScreenCentre);
        button.OnPress += _ => presses++;

        game.Input.TouchDown(1, centre);
        // The first finger stays down throughout, so a second press or an early release can only
        // come from finger 2.
        game.Input.TouchDown(2, centre);
        game.Input.TouchUp(2);
        game.RunFrames(4);

        Assert.Equal((1, true), (presses, button.IsPressed));
    }
}
