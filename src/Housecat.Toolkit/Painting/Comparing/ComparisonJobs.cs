using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>One channel of a texture's bytes.</summary>
internal readonly struct ChannelView(ImageTexture texture, ComparableChannel channel)
{
    /// <summary>A target byte up to this marks nothing.</summary>
    public const int Empty = 10;

    // A single channel is the only byte of a grey texture, and the red of a coloured one.
    private readonly int _offset =
        texture.Format == TextureFormat.R8 ? -1 : Math.Max(ComparerUtils.CalculateOffset(channel), 0);

    public int this[int pixel] => texture.Bytes[ComparerUtils.CalculatePixelIndex(pixel, _offset)];
}

internal interface IPixelScore
{
    int At(int pixel);
}

internal readonly struct NonEmptyPixelsCountJob(ChannelView target) : IPixelScore
{
    public int At(int pixel) => target[pixel] > ChannelView.Empty ? 1 : 0;
}

internal readonly struct CalculateDifferencesJob(ChannelView current, ChannelView target) : IPixelScore
{
    public int At(int pixel) => target[pixel] > ChannelView.Empty && current[pixel] >= target[pixel] ? 1 : 0;
}

internal readonly struct CalculateDifferencesDeltaJob(ChannelView current, ChannelView target) : IPixelScore
{
    public int At(int pixel) => Math.Abs(current[pixel] - target[pixel]);
}

/// <summary>Adds up the scores of one batch of pixels for each index.</summary>
internal readonly struct SumPixelsJob<TScore>(TScore score, int length, NativePerThreadCounter counter) : IParallelJob
    where TScore : IPixelScore
{
    public const int BatchSize = 256;

    public void Execute(int index)
    {
        var sum = 0;
        for (var pixel = index * BatchSize; pixel < Math.Min(length, (index + 1) * BatchSize); pixel++)
            sum += score.At(pixel);
        counter.Increment(sum);
    }
}
