using Housecat.Desktop.Windowing;
using Housecat.Engine.Logging;

namespace Housecat.Desktop;

/// <summary>The game cannot run on this machine as it stands. The message is one line, for the player.</summary>
public sealed class HostException(string message) : Exception(message)
{
    /// <summary>Tells the player, and returns the code for the process to exit with.</summary>
    public int Report()
    {
        using (var console = new ConsoleLog())
            console.Write(new(LogLevel.Device, $"housecat: {Message}"));
        if (Dialogue.IsNeeded)
            Dialogue.Show(char.ToUpperInvariant(Message[0]) + Message[1..]);
        return 1;
    }
}
