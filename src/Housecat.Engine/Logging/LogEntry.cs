using System.Text.RegularExpressions;

namespace Housecat.Engine.Logging;

public enum LogLevel
{
    /// <summary>What goes as planned.</summary>
    Info,
    Warning,
    Error,

    /// <summary>A line for the device log, which on a desktop is standard error.</summary>
    Device,
}

/// <summary>One message. Its text may hold colour tags.</summary>
public readonly partial record struct LogEntry(LogLevel Level, string Text, Exception? Exception = null)
{
    /// <summary>The type that wrote it, or its file.</summary>
    public string? Source { get; init; }

    /// <summary>The text, after the name of the type that wrote it unless it begins with one of its own.</summary>
    public string Line
    {
        get
        {
            var name = Path.GetFileName(Source)?.Split('.')[0];
            var isNamed = name is null || Text.StartsWith(name, StringComparison.Ordinal) || OwnName().IsMatch(Text);
            return isNamed ? Text : $"[{name}] {Text}";
        }
    }

    [GeneratedRegex(@"^(<[^>]*>)?\[")]
    private static partial Regex OwnName();
}
