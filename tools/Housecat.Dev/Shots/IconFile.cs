/*
 * Paints the logo at each size and packs the PNG pictures into an icon file. ForWindows writes a
 * header, a table of entries and then the pictures; ForMac wraps each picture in a chunk and all
 * of those in an outer one.
 */
using System.Buffers.Binary;
using System.Text;
using Housecat.Content.Locations.Splash;

namespace Housecat.Dev.Shots;

/// <summary>The cat's head in several sizes in one file. Both systems read PNG pictures there.</summary>
internal static class IconFile
{
    private static readonly int[] SizesOnWindows = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>
    /// Each kind stands for a fixed size in pixels, so a pair has to be changed as one.
    /// </summary>
    private static readonly (string Kind, int Size)[] SizesOnMac =
    [
        ("ic11", 32),
        ("ic12", 64),
        ("ic07", 128),
        ("ic08", 256),
        ("ic09", 512),
        ("ic10", 1024),
    ];

    public static byte[] ForWindows()
    {
        const int HeaderSize = 6;
        const int EntrySize = 16;
        var pictures = Array.ConvertAll(SizesOnWindows, Draw);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        // Offsets count from the start of the file. Seven pictures put the first at 6 + 16 * 7 =
        // 118.
        var offset = HeaderSize + EntrySize * pictures.Length;
        foreach (var (size, picture) in SizesOnWindows.Zip(pictures))
        {
            // A byte can't say 256, so that is 0.
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(offset);
            offset += picture.Length;
        }
        // Must keep the order of the entries, whose offsets assume it.
        Array.ForEach(pictures, writer.Write);
        return file.ToArray();
    }

    public static byte[] ForMac()
    {
        var chunks = SizesOnMac.SelectMany(entry => Chunk(entry.Kind, Draw(entry.Size))).ToArray();
        return Chunk("icns", chunks);
    }

    private static byte[] Draw(int size) => Logo.PaintIcon(size).EncodePng();

    private static byte[] Chunk(string kind, byte[] content)
    {
        const int HeaderSize = 8;
        var chunk = new byte[HeaderSize + content.Length];
        Encoding.ASCII.GetBytes(kind, chunk);
        // The length is big-endian and includes the header: 100 bytes of content give 108.
        BinaryPrimitives.WriteInt32BigEndian(chunk.AsSpan(4), chunk.Length);
        content.CopyTo(chunk, HeaderSize);
        return chunk;
    }
}
