namespace Housecat.Engine.Logging;

public enum LogLevel
{
    Info,
    Warning,
    Error,

    /// <summary>A line for the device log, which on a desktop is standard error.</summary>
    Device,
}

/// <summary>One message. Its text may hold colour tags.</summary>
public readonly record struct LogEntry(LogLevel Level, string Text, Exception? Exception = null);
