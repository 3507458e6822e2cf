/*
 * Sends real mouse, keyboard and window events to a game window with xdotool and checks what the
 * runtime's input makes of them. Each test opens a focused 400 by 300 window with OpenFocused,
 * then sends events and steps the host with StepUntil until they show. The tool counts Y down from
 * the top, while the game counts it up from the bottom, so heights and vertical movements are
 * turned over in the expected values.
 */
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Input;

namespace Housecat.Desktop.Tests.Controls;

public sealed class WindowInputTests
{
    [Fact]
    public void A_click_and_key_taps_that_fit_between_two_frames_arrive_once()
    {
        using var host = OpenFocused(out var window);
        var input = host.Runtime.Input;
        var seen = new List<string>();
        // Presses are gathered at each input update, because WasPressed tells of a moment and a
        // look after several frames could miss it.
        input.AfterUpdate += () =>
        {
            foreach (var control in new Control[] { MouseButton.Right, Key.E, Key.Escape })
                if (input.WasPressed(control))
                    seen.Add($"{control}");
        };

        Xdotool.Run($"mousemove --window {window} 100 50 click 3 key e Escape");
        StepUntil(host, () => seen.Count >= 3);
        // A few more frames give a repeated press the chance to show up and fail the test.
        host.Step(5);

        // Sorted, so that the order in which the presses were noticed does not matter.
        Assert.Equal(["E", "Escape", "Right button"], seen.Order(StringComparer.Ordinal));
        // 50 from the top of a window 300 high is 250 from the bottom.
        Assert.Equal(new Vector2(100, 250), input.MousePosition);
        Assert.False(input.IsHeld(MouseButton.Right));
        Assert.False(input.IsHeld(Key.E));
        Assert.False(host.Window.IsCloseRequested);
    }

    [Fact]
    public void A_captured_mouse_reports_only_the_players_movement_and_is_freed_with_the_focus()
    {
        using var host = OpenFocused(out var window);
        var input = host.Runtime.Input;
        Xdotool.Run($"mousemove --window {window} 10 10");
        StepUntil(host, () => input.MousePosition.X == 10);
        var moved = Vector2.Zero;
        // The sum starts before the capture, so a movement made by the capture itself would spoil
        // the values expected below.
        input.AfterUpdate += () => moved += input.MouseDelta;

        input.CapturesPointer = true;
        for (var frame = 0; frame < 5; frame++)
            host.Step();
        Xdotool.Run("mousemove_relative 30 20");
        StepUntil(host, () => moved != Vector2.Zero);
        Assert.Equal(new Vector2(30, -20), moved);

        Xdotool.Run("mousedown 3");
        StepUntil(host, () => input.IsHeld(MouseButton.Right));
        // The button is let go while the window is off the screen, so the game has to release it
        // because the focus went, not because it saw the button rise.
        Xdotool.Run($"windowunmap {window} mouseup 3");
        StepUntil(host, () => !host.Runtime.Application.HasFocus);
        host.Step();
        Assert.False(input.IsPointerCaptured || input.IsHeld(MouseButton.Right));

        // The pointer jumps far away while the window is hidden, and this must not count as
        // movement. CapturesPointer is still set, so the capture has to return with the focus.
        Xdotool.Run($"mousemove 900 700 windowmap --sync {window} windowfocus {window}");
        StepUntil(host, () => input.IsPointerCaptured);
        Xdotool.Run("mousemove_relative 5 5");
        StepUntil(host, () => moved != new Vector2(30, -20));
        // Only the two relative movements are in the sum: 30 + 5 and -20 - 5.
        Assert.Equal(new Vector2(35, -25), moved);
    }

    [Fact]
    public void A_click_takes_back_the_keyboard_that_another_window_had()
    {
        using var host = OpenFocused(out var window);
        // Taking the window off the screen and putting it back costs it the focus. The pointer is
        // left over it, so that the click lands there.
        Xdotool.Run($"windowunmap --sync {window} windowmap --sync {window} mousemove --window {window} 100 50");
        StepUntil(host, () => !host.Runtime.Application.HasFocus);

        Xdotool.Run("click 1");
        StepUntil(host, () => host.Runtime.Application.HasFocus);
        // A key that arrives proves more than the focus flag does. It is let go at the end because
        // the tests share the keyboard.
        Xdotool.Run("keydown e");
        StepUntil(host, () => host.Runtime.Input.IsHeld(Key.E));
        Xdotool.Run("keyup e");
    }

    [Fact]
    public void After_a_resize_the_screen_has_the_new_size_and_the_pointer_counts_from_the_new_bottom()
    {
        using var host = OpenFocused(out var window);
        var graphics = host.Runtime.Graphics;

        Xdotool.Run($"windowsize --sync {window} 640 480 mousemove --window {window} 600 30");
        StepUntil(host, () => host.Runtime.Input.MousePosition.X == 600);

        Assert.Equal((640, 480), (graphics.ScreenWidth, graphics.ScreenHeight));
        // 480 - 30 = 450; the old height of 300 would give 270.
        Assert.Equal(450, host.Runtime.Input.MousePosition.Y);
    }

    [Theory]
    [InlineData(330, 190)]
    [InlineData(800, 600)]
    public void A_resize_does_not_turn_the_view(int width, int height)
    {
        using var host = OpenFocused(out var window);
        var input = host.Runtime.Input;
        // Starts near the bottom right corner, a place that lies outside the window once it is 330
        // by 190.
        Xdotool.Run($"mousemove --window {window} 390 290");
        input.CapturesPointer = true;
        for (var frame = 0; frame < 5; frame++)
            host.Step();
        var moved = Vector2.Zero;
        input.AfterUpdate += () => moved += input.MouseDelta;
        Xdotool.Run("mousemove_relative 300 200");
        StepUntil(host, () => moved != Vector2.Zero);
        Assert.Equal(new Vector2(300, -200), moved);

        Xdotool.Run($"windowsize --sync {window} {width} {height}");
        StepUntil(host, () => host.Runtime.Graphics.ScreenWidth == width);
        // The player's next movement comes after whatever the resize did.
        Xdotool.Run("mousemove_relative 7 0");
        StepUntil(host, () => moved != new Vector2(300, -200));
        // Only the 7 may be added. A pointer moved by the resize would show up here as extra
        // movement.
        Assert.Equal(new Vector2(307, -200), moved);
    }

    /// <summary>
    /// Returns once the runtime itself knows that it has the focus, so that keys sent next will
    /// reach it. The caller disposes the host.
    /// </summary>
    private static GameHost OpenFocused(out string window)
    {
        var host = new GameHost(new WindowOptions { Width = 400, Height = 300 }, new RuntimeOptions());
        // A lambda cannot capture an out parameter, so the id is kept in a local first.
        var found = "";
        StepUntil(host, () => (found = Xdotool.FindWindow(Environment.ProcessId)) != "");
        Xdotool.Run($"windowfocus {found}");
        StepUntil(host, () => host.Runtime.Application.HasFocus);
        window = found;
        return host;
    }

    // The display is another process, so its events take real time to arrive.
    private static void StepUntil(GameHost host, Func<bool> condition) =>
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    // Steps before it looks, so the condition is judged on a fresh frame; the test
                    // fails after a minute.
                    host.Step();
                    return condition();
                },
                TimeSpan.FromMinutes(1)
            )
        );
}
