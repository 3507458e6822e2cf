using System.Runtime.InteropServices;

namespace Housecat.Desktop.OpenGL;

/// <summary>Halves pictures of four bytes a pixel on the processor.</summary>
internal static class MipMaps
{
    /// <summary>Every other byte, which leaves room to add four of each.</summary>
    private const ulong Spread = 0x00FF00FF_00FF00FF;

    public static int Half(int length) => Math.Max(1, length / 2);

    /// <summary>Each pixel becomes the mean of the four in its place.</summary>
    public static void Halve(ReadOnlySpan<uint> picture, int width, int height, Span<uint> half)
    {
        var (columns, rows) = (Half(width), Half(height));
        for (var row = 0; row < rows; row++)
        {
            // A side may be odd, or a single pixel.
            var above = picture.Slice(row * height / rows * width, width);
            var below = picture.Slice(((row + 1) * height / rows - 1) * width, width);
            var target = half.Slice(row * columns, columns);
            if (width == 2 * columns)
            {
                var pairsAbove = MemoryMarshal.Cast<uint, ulong>(above);
                var pairsBelow = MemoryMarshal.Cast<uint, ulong>(below);
                for (var column = 0; column < columns; column++)
                    target[column] = Mean(pairsAbove[column], pairsBelow[column]);
                continue;
            }

            for (var column = 0; column < columns; column++)
            {
                var (left, right) = (column * width / columns, (column + 1) * width / columns - 1);
                target[column] = Mean(Pair(above[left], above[right]), Pair(below[left], below[right]));
            }
        }
    }

    private static ulong Pair(uint left, uint right) => left | (ulong)right << 32;

    private static uint Mean(ulong above, ulong below)
    {
        return Part(above, below) | Part(above >> 8, below >> 8) << 8;

        static uint Part(ulong above, ulong below)
        {
            var sums = (above & Spread) + (below & Spread);
            return (uint)((sums + (sums >> 32) + 0x00020002) >> 2 & Spread);
        }
    }
}
