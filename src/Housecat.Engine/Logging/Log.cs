using System.Runtime.CompilerServices;

namespace Housecat.Engine.Logging;

/// <summary>
/// A runtime's log. Safe to call from any thread. The compiler fills in the source, which is the writer's file.
/// </summary>
public sealed class Log(ILogSink? sink)
{
    private readonly Lock _gate = new();

    public event Action<LogEntry>? OnEntry;

    public void Info(string text, [CallerFilePath] string source = "") =>
        Write(new(LogLevel.Info, text) { Source = source });

    public void Warning(string text, [CallerFilePath] string source = "") =>
        Write(new(LogLevel.Warning, text) { Source = source });

    public void Error(string text, [CallerFilePath] string source = "") =>
        Write(new(LogLevel.Error, text) { Source = source });

    public void Device(string text) => Write(new(LogLevel.Device, text));

    /// <param name="source">Who was running, if known.</param>
    public void Exception(Exception exception, object? source = null) =>
        Write(new(LogLevel.Error, source is null ? $"{exception}" : $"{source}: {exception}", exception));

    /// <summary>Runs game code on the engine's behalf: a failure is logged and the caller goes on.</summary>
    public void Guard(Action? action, object? source = null)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception exception)
        {
            Exception(exception, source);
        }
    }

    private void Write(LogEntry entry)
    {
        lock (_gate)
        {
            sink?.Write(entry);
            OnEntry?.Invoke(entry);
        }
    }
}
