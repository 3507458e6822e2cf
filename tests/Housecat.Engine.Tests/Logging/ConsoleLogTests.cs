using Housecat.Engine.Logging;

namespace Housecat.Engine.Tests.Logging;

public sealed class ConsoleLogTests
{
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
        var log = new Log(new ConsoleLog(output, error, useColour) { IsVerbose = true });

        log.Info("<color=#FFA867>Saved</color>");
        log.Device("raw");

        Assert.Equal((shown, "raw"), (output.ToString().TrimEnd('\n'), error.ToString().TrimEnd('\n')));
    }

    [Fact]
    public void What_goes_as_planned_is_left_out_unless_asked_for_and_a_line_is_not_named_twice()
    {
        using StringWriter output = new(),
            error = new();
        var log = new Log(new ConsoleLog(output, error, useColour: false));

        log.Info("Car Started");
        log.Warning("Not enough hint targets");
        log.Error("<color=#FFA867>[Audio] No such sound</color>");

        Assert.Equal("", output.ToString());
        Assert.Equal(
            "warning: [ConsoleLogTests] Not enough hint targets\nerror: [Audio] No such sound\n",
            error.ToString()
        );
    }
}
