using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Unused;

/// <summary>Packs the samples of an 8-bit 4:2:0 image, unconverted, into four bytes for each pixel.</summary>
public readonly record struct YUV420ToTextureJob(
    int Width,
    (byte[] Samples, int RowBytes) Y,
    (byte[] Samples, int RowBytes) U,
    (byte[] Samples, int RowBytes) V,
    byte[] Output
) : IParallelJob
{
    public void Execute(int index)
    {
        var (row, column) = Math.DivRem(index, Width);
        var pixel = Output.AsSpan(index * 4, 4);
        pixel[0] = Y.Samples[column + Y.RowBytes * row];
        pixel[1] = U.Samples[column / 2 + U.RowBytes * (row / 2)];
        pixel[2] = V.Samples[column / 2 + V.RowBytes * (row / 2)];
        pixel[3] = byte.MaxValue;
    }
}
