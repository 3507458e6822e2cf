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
        var log = new Log(new ConsoleLog(output, error, useColour));

        log.Info("<color=#FFA867>Saved</color>");
        log.Device("raw");

        Assert.Equal((shown, "raw"), (output.ToString().TrimEnd('\n'), error.ToString().TrimEnd('\n')));
    }
}
