/*
 * Wraps the game's process for tests that look at it from outside. The constructor starts it and
 * begins to read its output; WaitForWindow and WaitForExit then block for up to Patience. Dispose
 * ends a game that is still running.
 */
using System.Diagnostics;

namespace Housecat.Desktop.Tests.Hosting;

/// <summary>
/// The real executable, started as a player starts it: the one that HOUSECAT names, or else the one just built.
/// </summary>
internal sealed class GameProcess : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Process _process;
    private readonly Task<string> _output;
    private readonly Task<string> _errors;

    public GameProcess(string[] arguments, params (string Name, string? Value)[] environment)
    {
        var built = Path.Combine(AppContext.BaseDirectory, "Housecat.Desktop.dll");
        var start = Environment.GetEnvironmentVariable("HOUSECAT") is { } game
            ? new ProcessStartInfo(game, arguments)
            : new ProcessStartInfo("dotnet", [built, .. arguments]);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        _process = Process.Start(start)!;
        // Both streams are read from the start, since a process stalls when a pipe that nobody
        // empties is full.
        _output = _process.StandardOutput.ReadToEndAsync();
        _errors = _process.StandardError.ReadToEndAsync();
    }

    /// <summary>Returns the window's id.</summary>
    public string WaitForWindow()
    {
        var window = "";
        // Also stops when the game has ended, so that a failed start is reported without the full
        // wait.
        SpinWait.SpinUntil(() => (window = Xdotool.FindWindow(_process.Id)) != "" || _process.HasExited, Patience);
        Assert.NotEqual("", window);
        return window;
    }

    /// <summary>
    /// Kill would end the process without giving it a chance to act; this signal lets it close by
    /// itself.
    /// </summary>
    public void Terminate() => Process.Start("sh", ["-c", $"kill -TERM {_process.Id}"]).WaitForExit();

    public (int Code, string Output, string Errors) WaitForExit()
    {
        Assert.True(_process.WaitForExit(Patience), "The game did not end.");
        return (_process.ExitCode, _output.Result, _errors.Result);
    }

    public void Dispose()
    {
        _process.Kill();
        _process.Dispose();
    }
}
