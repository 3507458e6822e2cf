using Housecat.Engine;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Appends messages with their stack traces to a file in the data folder, one file to a run.</summary>
public static class GrannyLogger
{
    private static readonly Lock FileLock = new();

    /// <summary>Safe on any thread that carries its runtime, as jobs do.</summary>
    public static void Log(string message, string tag)
    {
        var runtime = Runtime.Current;
        var now = runtime.Application.Now.ToLocalTime();
        lock (FileLock)
        {
            var path = runtime.State<LogFile>().Path ??= $"Logs/Log_{now:yyyy-MM-dd_HH-mm-ss}.txt";
            runtime.DataFolder.AppendText(
                path,
                $"{now:yyyy-MM-dd HH:mm:ss} [{tag}] {message}\n{Environment.StackTrace}\n"
            );
        }
    }

    private sealed class LogFile
    {
        public string? Path;
    }
}
