/*
 * Runs the game as a separate process and judges it from outside, by its exit code, its output,
 * its window and screenshots. Most tests start it through Start, with a data folder of their own.
 * They wait for the window or the exit, and end a running game with Terminate so that its exit
 * code can be checked.
 */
namespace Housecat.Desktop.Tests.Hosting;

public sealed class ExecutableTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has a fresh folder. A test's games are
    /// disposed when its method ends, before the folder is deleted.
    /// </summary>
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("housecat");

    public void Dispose() => _data.Delete(recursive: true);

    [Theory]
    [InlineData("--help", 0, "--data-dir")]
    [InlineData("--version", 0, @"^\d+\.\d+\.\d+\n$")]
    [InlineData("--catnip", 1, "--catnip")]
    public void The_command_line_is_answered_without_a_display(string argument, int code, string answer)
    {
        using var game = new GameProcess([argument], ("DISPLAY", null));

        var exit = game.WaitForExit();

        Assert.Equal(code, exit.Code);
        // Both streams are joined, so an answer may come on either. The version pattern is
        // anchored at both ends, so there nothing else may be printed.
        Assert.Matches(answer, exit.Output + exit.Errors);
    }

    [Theory]
    [InlineData("DISPLAY", null, "no display")]
    [InlineData("DISPLAY", "unix:64000", "no display")]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1", "OpenGL 3.3")]
    [InlineData("LIBGL_DRIVERS_PATH", "/nonexistent", "OpenGL 3.3")]
    public void A_machine_that_cannot_show_the_game_is_told_so_in_one_line(
        string variable,
        string? value,
        string reason
    )
    {
        using var game = Start((variable, value));

        var exit = game.WaitForExit();

        Assert.Equal(1, exit.Code);
        // Lines from the graphics library are left out. Single then fails on no line as well as on
        // two.
        var ownLines = exit.Errors.TrimEnd().Split('\n').Where(line => !line.StartsWith("libGL error:"));
        Assert.Contains(reason, Assert.Single(ownLines));
    }

    [Fact]
    public void The_game_opens_its_window_keeps_a_second_copy_out_and_ends_cleanly()
    {
        using var game = Start();
        Assert.Contains("1280x720", Xdotool.Run($"getwindowgeometry {game.WaitForWindow()}"));

        // Started only when the first game has its window, and with the same data folder.
        using var second = Start();
        var refusal = second.WaitForExit();
        game.Terminate();
        var exit = game.WaitForExit();

        Assert.Equal(1, refusal.Code);
        Assert.Contains("already running", refusal.Errors);
        Assert.Equal(0, exit.Code);
        Assert.DoesNotContain("Exception", exit.Output + exit.Errors);
    }

    [Fact]
    public void A_game_that_is_told_to_end_while_it_loads_does_not_finish_the_load()
    {
        using var game = Start("--verbose");
        game.WaitForWindow();

        // The window appears before the load is done, so the request to end arrives in the middle
        // of it.
        game.Terminate();
        var exit = game.WaitForExit();

        Assert.Equal(0, exit.Code);
        Assert.DoesNotContain("Initializing renderer", exit.Output);
        Assert.DoesNotContain("error:", exit.Errors);
    }

    [Fact]
    public void The_first_room_is_drawn_and_real_keys_move_the_cat_through_it()
    {
        using var game = Start();
        var window = game.WaitForWindow();
        Xdotool.Run($"windowfocus {window}");

        // The splash is a few flat colours, and a fade changes every pixel.
        var before = new Screenshot(window);
        Await(
            "a still room",
            () =>
            {
                // The right side is evaluated from left to right, so earlier gets the last picture
                // before a new one replaces it. Pictures half a second or more apart are compared,
                // and the last one stays in before to measure the walk against.
                var (earlier, later) = (before, before = new Screenshot(window));
                return earlier.ColourCount > 20_000 && later.DifferenceFrom(earlier) < 0.15f;
            }
        );

        Xdotool.Run("keydown w");
        try
        {
            Await("the picture to change", () => new Screenshot(window).DifferenceFrom(before) > 0.6f);
        }
        finally
        {
            // The key is let go even if the wait fails, because the display is shared with other
            // tests.
            Xdotool.Run("keyup w");
        }

        game.Terminate();
        var exit = game.WaitForExit();
        Assert.DoesNotContain("error:", exit.Errors);
    }

    private static void Await(string what, Func<bool> hasHappened)
    {
        // 300 tries with half a second between them make 150 seconds, plus the time the checks
        // take.
        for (var tries = 0; !hasHappened(); tries++)
        {
            Assert.True(tries < 300, $"Gave up waiting for {what}.");
            Thread.Sleep(500);
        }
    }

    private GameProcess Start(params (string, string?)[] environment) =>
        new(["--data-dir", _data.FullName], environment);

    private GameProcess Start(string option) => new(["--data-dir", _data.FullName, option]);
}
