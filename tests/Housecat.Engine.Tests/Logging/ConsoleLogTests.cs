using Housecat.Engine.Logging;

namespace Housecat.Engine.Tests.Logging;

public sealed class ConsoleLogTests
{
    [Theory]
    [InlineData(true, "\e[38;2;255;168;103mSaved\e[39m")]
    [InlineData(false, "Saved")]
    public void Colour_tags_become_terminal_colours_or_vanish_and_the_device_log_goes_to_standard_error(
        bool useColour,
        string shown
    )
    {
        using StringWriter output = new(),
            error = new();
        using (var console = new ConsoleLog(output, error, useColour))
        {
            var log = new Log(console);
            log.Info("<color=#FFA867>Saved</color>");
            log.Device("raw");
        }

        Assert.Equal((shown, "raw"), (output.ToString().TrimEnd('\n'), error.ToString().TrimEnd('\n')));
    }

    [Fact]
    public void A_console_that_is_stopped_or_full_neither_holds_the_game_up_nor_fails_it()
    {
        // The console's thread may still wait for it after the test.
        var resumed = new ManualResetEventSlim();
        using var full = new BrokenWriter(() => throw new IOException("No space left on device"));
        using var stopped = new BrokenWriter(resumed.Wait);
        using var working = new StringWriter();

        using (var console = new ConsoleLog(full, working, useColour: false))
        {
            console.Write(new(LogLevel.Info, "lost"));
            console.Write(new(LogLevel.Device, "kept"));
        }
        using (var console = new ConsoleLog(stopped, working, useColour: false))
        {
            for (var line = 0; line < 5000; line++)
                console.Write(new(LogLevel.Info, "lost"));
        }
        resumed.Set();

        Assert.Equal("kept", working.ToString().TrimEnd());
    }

    private sealed class BrokenWriter(Action onWrite) : StringWriter
    {
        public override void WriteLine(string? value) => onWrite();
    }
}
