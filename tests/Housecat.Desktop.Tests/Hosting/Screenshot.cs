/*
 * Runs the xwd tool on a window and keeps the pixels of its dump, so that tests can count colours
 * or compare two pictures.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Housecat.Desktop.Tests.Hosting;

/// <summary>What a window shows, as the X server has it.</summary>
internal sealed class Screenshot
{
    private const int ColourCountOffset = 76;
    private const int BytesPerColour = 12;

    /// <summary>
    /// Left in the byte order of the dump, which is enough for telling equal pixels from different
    /// ones.
    /// </summary>
    private readonly uint[] _pixels;

    public Screenshot(string window)
    {
        using var xwd = Process.Start(
            new ProcessStartInfo("xwd", $"-silent -id {window}") { RedirectStandardOutput = true }
        )!;
        using var dump = new MemoryStream();
        xwd.StandardOutput.BaseStream.CopyTo(dump);

        var bytes = dump.ToArray().AsSpan();
        // The first word of the dump is the header's length, and the colour table follows the
        // header. With a header of 107 bytes and 256 colours the pixels start at 107 + 12 * 256 =
        // 3179.
        var start =
            BinaryPrimitives.ReadInt32BigEndian(bytes)
            + BytesPerColour * BinaryPrimitives.ReadInt32BigEndian(bytes[ColourCountOffset..]);
        _pixels = MemoryMarshal.Cast<byte, uint>(bytes[start..]).ToArray();
    }

    public int ColourCount => _pixels.Distinct().Count();

    /// <summary>The share of the pixels that differ.</summary>
    public float DifferenceFrom(Screenshot other) =>
        _pixels.Zip(other._pixels).Count(pair => pair.First != pair.Second) / (float)_pixels.Length;
}
