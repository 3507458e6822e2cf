using System.Diagnostics;

namespace Housecat.Desktop.Tests;

/// <summary>Works the display's keyboard, mouse and windows from outside the game.</summary>
internal static class Xdotool
{
    /// <summary>Runs a command and returns what it printed.</summary>
    public static string Run(string arguments)
    {
        using var process = Process.Start(
            new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true }
        )!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output.Trim();
    }

    /// <summary>The id of the process's visible window, or an empty text.</summary>
    public static string FindWindow(int processId) =>
        Run($"search --all --onlyvisible --pid {processId} --name Housecat");
}
