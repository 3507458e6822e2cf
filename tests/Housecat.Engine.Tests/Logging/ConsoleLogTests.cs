/*
 * Tests how ConsoleLog formats lines, which writer it sends them to, and how it bears writers that
 * fail or block. It writes on a thread of its own, so each test disposes the console before
 * reading the text; disposing gives that thread time to finish, limited by Grace.
 */
using Housecat.Engine.Logging;

namespace Housecat.Engine.Tests.Logging;

public sealed class ConsoleLogTests
{
    /// <summary>A busy machine may start the console's thread late.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    [Theory]
    [InlineData(true, "[ConsoleLogTests] \e[38;2;255;168;103mSaved\e[39m")]
    [InlineData(false, "[ConsoleLogTests] Saved")]
    public void Colour_tags_become_terminal_colours_or_vanish_and_the_device_log_goes_to_standard_error(
        bool useColour,
        string shown
    )
    {
        using StringWriter output = new(),
            error = new();
        using (var console = new ConsoleLog(output, error, useColour) { IsVerbose = true, Grace = Patience })
        {
            var log = new Log(console);
            log.Info("<color=#FFA867>Saved</color>");
            log.Device("raw");
        }

        // The device line carries neither a level nor a name.
        Assert.Equal((shown, "raw"), (output.ToString().TrimEnd('\n'), error.ToString().TrimEnd('\n')));
    }

    [Fact]
    public void A_console_that_is_stopped_or_full_neither_holds_the_game_up_nor_fails_it()
    {
        // The console's thread may still wait for it after the test.
        var resumed = new ManualResetEventSlim();
        // Every line written here throws. The console must drop "lost" and still deliver "kept" to
        // the other writer.
        using var full = new BrokenWriter(() => throw new IOException("No space left on device"));
        using var stopped = new BrokenWriter(resumed.Wait);
        using var working = new StringWriter();

        using (var console = new ConsoleLog(full, working, useColour: false) { IsVerbose = true, Grace = Patience })
        {
            console.Write(new(LogLevel.Info, "lost"));
            console.Write(new(LogLevel.Device, "kept"));
        }
        // Grace is left at its default here, as the blocked thread will not finish and a minute's
        // patience would be spent in full.
        using (var console = new ConsoleLog(stopped, working, useColour: false) { IsVerbose = true })
        {
            // So many lines pile up behind the blocked writer that a queue that made its callers
            // wait would hang here.
            for (var line = 0; line < 5000; line++)
                console.Write(new(LogLevel.Info, "lost"));
        }
        // Lets the blocked thread go on, but only after the console has been disposed while stuck.
        resumed.Set();

        Assert.Equal("kept", working.ToString().TrimEnd());
    }

    [Fact]
    public void What_goes_as_planned_is_left_out_unless_asked_for_and_a_line_is_not_named_twice()
    {
        using StringWriter output = new(),
            error = new();
        // IsVerbose is not set, so the Info line is dropped.
        using (var console = new ConsoleLog(output, error, useColour: false) { Grace = Patience })
        {
            var log = new Log(console);
            log.Info("Car Started");
            log.Warning("Not enough hint targets");
            log.Error("<color=#FFA867>[Audio] No such sound</color>");
        }

        Assert.Equal("", output.ToString());
        // The error brings its own name, [Audio], which must be recognised even behind a colour
        // tag, so [ConsoleLogTests] is not put before it.
        Assert.Equal(
            "warning: [ConsoleLogTests] Not enough hint targets\nerror: [Audio] No such sound\n",
            error.ToString()
        );
    }

    private sealed class BrokenWriter(Action onWrite) : StringWriter
    {
        /// <summary>
        /// Only whole lines given as strings reach onWrite; text sent through Write would go past
        /// it into the StringWriter.
        /// </summary>
        public override void WriteLine(string? value) => onWrite();
    }
}
