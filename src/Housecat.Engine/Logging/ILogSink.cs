/*
 * Receives log entries; a Log passes them one at a time.
 */
namespace Housecat.Engine.Logging;

public interface ILogSink
{
    void Write(LogEntry entry);
}
