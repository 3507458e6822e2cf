namespace Housecat.Toolkit.AnimatedImages;

/// <summary>The bytes of one AVIF file.</summary>
public sealed class AvifMediaAsset(string name, byte[] bytes)
{
    public readonly byte[] data = bytes;

    /// <summary>For a system without a decoder: plays in place of the bytes.</summary>
    public AvifMediaAsset(string name, DrawnFrames drawing)
        : this(name, []) => Drawing = drawing;

    public string Name => name;

    public DrawnFrames? Drawing { get; }
}
