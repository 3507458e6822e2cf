/*
 * Writes the header twice, because its sizes aren't known until the end: the constructor reserves
 * its 44 bytes with a data size of zero, Write appends samples, and Dispose goes back to fill in
 * the real sizes.
 */
using System.Buffers.Binary;

namespace Housecat.Dev.Listening;

/// <summary>A 16-bit stereo WAV that grows as it is recorded.</summary>
internal sealed class WaveFile : IDisposable
{
    private const int HeaderBytes = 44;
    private const int FrameBytes = 4;

    private readonly FileStream _file;
    private readonly int _rate;
    private byte[] _buffer = [];

    public WaveFile(string path, int rate)
    {
        _file = File.Create(path);
        _rate = rate;
        WriteHeader();
    }

    public void Write(ReadOnlySpan<Vector2> stereo)
    {
        var bytes = stereo.Length * FrameBytes;
        if (_buffer.Length < bytes)
            _buffer = new byte[bytes];

        for (var i = 0; i < stereo.Length; i++)
        {
            BinaryPrimitives.WriteInt16LittleEndian(_buffer.AsSpan(i * FrameBytes), ToSample(stereo[i].X));
            BinaryPrimitives.WriteInt16LittleEndian(_buffer.AsSpan(i * FrameBytes + 2), ToSample(stereo[i].Y));
        }
        // The buffer only grows, so it may hold old samples beyond this length.
        _file.Write(_buffer, 0, bytes);
    }

    public void Dispose()
    {
        _file.Position = 0;
        WriteHeader();
        _file.Dispose();
    }

    /// <summary>
    /// Clamping keeps loud samples from wrapping round to the opposite sign; 1 becomes 32767 and -1
    /// becomes -32767.
    /// </summary>
    private static short ToSample(float value) => (short)MathF.Round(Math.Clamp(value, -1f, 1f) * short.MaxValue);

    private void WriteHeader()
    {
        var data = (uint)Math.Max(0, _file.Length - HeaderBytes);
        using var writer = new BinaryWriter(_file, System.Text.Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        // RIFF counts what follows its first 8 bytes: with 192,000 bytes of data, that is 36 +
        // 192,000 = 192,036.
        writer.Write(HeaderBytes - 8 + data);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(_rate);
        writer.Write(_rate * FrameBytes);
        writer.Write((short)FrameBytes);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(data);
    }
}
