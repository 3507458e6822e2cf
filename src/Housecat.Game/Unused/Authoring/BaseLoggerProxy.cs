/*
 * Gathers a frame's values as bytes in one memory stream. BeginWrite opens the record with the
 * time, WriteData appends to it, BinaryLogger reads it through GetWrittenData, and EndWrite
 * empties it for the next.
 */
using System.Text;
using Housecat.Engine;

namespace Housecat.Game.Unused.Authoring;

/// <summary>One small binary record a frame, for <see cref="BinaryLogger"/> to dump. Bind it as this type.</summary>
public class BaseLoggerProxy : IDisposable, IAsyncDisposable
{
    /// <summary>
    /// Written as a length-prefixed string, so it shows as 02-2F-73 in the dump. Start and end look
    /// the same, and a reader has to pair them by order.
    /// </summary>
    private const string SectionMarker = "/s";

    private readonly MemoryStream _stream = new();
    private readonly BinaryWriter _writer;

    public BaseLoggerProxy() => _writer = new BinaryWriter(_stream, Encoding.UTF8, leaveOpen: true);

    public bool WasWritten { get; private set; }

    /// <summary>
    /// Call it before any WriteData: BinaryLogger skips a proxy whose WasWritten is false, and its
    /// bytes then stay for a later dump.
    /// </summary>
    public virtual void BeginWrite()
    {
        WasWritten = true;
        WriteData(Runtime.Current.Time.SinceSceneLoad);
    }

    public void WriteData(float data) => _writer.Write(data);

    public void WriteData(bool data) => _writer.Write(data);

    public void WriteData(int data) => _writer.Write(data);

    public void WriteData(string data) => _writer.Write(data);

    public void StartSection() => WriteData(SectionMarker);

    public void EndSection() => WriteData(SectionMarker);

    /// <summary>As "00-00-80-3F".</summary>
    public string GetWrittenData() => BitConverter.ToString(_stream.GetBuffer(), 0, (int)_stream.Length);

    public void EndWrite()
    {
        // This also moves the position back to the start, so the next record reuses the same
        // buffer.
        _stream.SetLength(0);
        WasWritten = false;
    }

    public virtual void Dispose()
    {
        // The writer was told to leave the stream open, so each is disposed in turn.
        _writer.Dispose();
        _stream.Dispose();
    }

    public virtual ValueTask DisposeAsync()
    {
        Dispose();
        return ValueTask.CompletedTask;
    }
}
