using System.Globalization;
using System.Text.RegularExpressions;
using System.Threading.Channels;

namespace Housecat.Engine.Logging;

/// <summary>
/// Writes to the console, from a thread of its own: what a full, closed or stopped console doesn't take is lost, and
/// the game goes on. Colour tags become terminal colours, or are dropped when the output is a file.
/// </summary>
public sealed partial class ConsoleLog : ILogSink, IDisposable
{
    private const string DefaultColour = "\e[39m";
    private const int MostWaitingLines = 1000;

    private readonly Channel<(TextWriter Writer, string Line)> _lines = Channel.CreateBounded<(TextWriter, string)>(
        MostWaitingLines
    );
    private readonly TextWriter _output;
    private readonly TextWriter _error;
    private readonly bool _useColour;
    private readonly Thread _thread;

    public ConsoleLog(TextWriter output, TextWriter error, bool useColour)
    {
        (_output, _error, _useColour) = (output, error, useColour);
        _thread = new Thread(WriteLines) { IsBackground = true, Name = "Console" };
        _thread.Start();
    }

    public ConsoleLog()
        : this(Console.Out, Console.Error, !Console.IsOutputRedirected && !Console.IsErrorRedirected) { }

    /// <summary>How long the end waits for a console that is slow.</summary>
    internal TimeSpan Grace { get; init; } = TimeSpan.FromSeconds(1);

    /// <summary>Also writes what goes as planned.</summary>
    public bool IsVerbose { get; init; }

    public void Write(LogEntry entry)
    {
        if (entry.Level == LogLevel.Info && !IsVerbose)
            return;

        var text = ColourTag().Replace(entry.Line, Translate);
        var line = entry.Level switch
        {
            LogLevel.Warning => $"warning: {text}",
            LogLevel.Error => $"error: {text}",
            _ => text,
        };
        _lines.Writer.TryWrite((entry.Level == LogLevel.Info ? _output : _error, line));
    }

    /// <summary>Writes what is still waiting. Later lines are dropped.</summary>
    public void Dispose()
    {
        _lines.Writer.TryComplete();
        _thread.Join(Grace);
    }

    private void WriteLines()
    {
        foreach (var (writer, line) in _lines.Reader.ReadAllAsync().ToBlockingEnumerable())
        {
            try
            {
                writer.WriteLine(line);
            }
            catch (Exception exception)
                when (exception is IOException or UnauthorizedAccessException or ObjectDisposedException)
            {
                // There is nobody left to tell.
            }
        }
    }

    [GeneratedRegex(@"<color=(?:#(?<rgb>[0-9a-fA-F]{6}))?[^>]*>|</color>")]
    private static partial Regex ColourTag();

    private string Translate(Match tag)
    {
        if (!_useColour)
            return "";
        if (!tag.Groups["rgb"].Success)
            return DefaultColour;

        var rgb = int.Parse(tag.Groups["rgb"].ValueSpan, NumberStyles.HexNumber);
        return $"\e[38;2;{rgb >> 16};{(rgb >> 8) & 0xFF};{rgb & 0xFF}m";
    }
}
