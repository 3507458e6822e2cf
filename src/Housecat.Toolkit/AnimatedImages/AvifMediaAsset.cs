namespace Housecat.Toolkit.AnimatedImages;

/// <summary>The bytes of one AVIF file.</summary>
public sealed class AvifMediaAsset(string name, byte[] bytes)
{
    public readonly byte[] data = bytes;

    public string Name => name;
}
