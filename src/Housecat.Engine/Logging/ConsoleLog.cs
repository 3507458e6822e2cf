using System.Globalization;
using System.Text.RegularExpressions;

namespace Housecat.Engine.Logging;

/// <summary>Writes to the console. Colour tags become terminal colours, or are dropped when the output is a file.</summary>
public sealed partial class ConsoleLog(TextWriter output, TextWriter error, bool useColour) : ILogSink
{
    private const string DefaultColour = "\e[39m";

    public ConsoleLog()
        : this(Console.Out, Console.Error, !Console.IsOutputRedirected && !Console.IsErrorRedirected) { }

    /// <summary>Also writes what goes as planned.</summary>
    public bool IsVerbose { get; init; }

    public void Write(LogEntry entry)
    {
        if (entry.Level == LogLevel.Info && !IsVerbose)
            return;

        var text = ColourTag().Replace(entry.Line, Translate);
        switch (entry.Level)
        {
            case LogLevel.Info:
                output.WriteLine(text);
                break;
            case LogLevel.Warning:
                error.WriteLine($"warning: {text}");
                break;
            case LogLevel.Error:
                error.WriteLine($"error: {text}");
                break;
            default:
                error.WriteLine(text);
                break;
        }
    }

    [GeneratedRegex(@"<color=(?:#(?<rgb>[0-9a-fA-F]{6}))?[^>]*>|</color>")]
    private static partial Regex ColourTag();

    private string Translate(Match tag)
    {
        if (!useColour)
            return "";
        if (!tag.Groups["rgb"].Success)
            return DefaultColour;

        var rgb = int.Parse(tag.Groups["rgb"].ValueSpan, NumberStyles.HexNumber);
        return $"\e[38;2;{rgb >> 16};{(rgb >> 8) & 0xFF};{rgb & 0xFF}m";
    }
}
