namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>Which byte of a pixel is compared.</summary>
public enum ComparableChannel
{
    SingleChannel = 0,
    R = 1,
    G = 2,
    B = 3,
    A = 4,
}

public static class ComparerUtils
{
    /// <summary>Negative for a texture of one byte a pixel.</summary>
    public static int CalculateOffset(ComparableChannel channel) => (int)channel - 1;

    public static int CalculatePixelIndex(int index, int offset) => offset < 0 ? index : offset + 4 * index;

    public static float Remap01(float value, float minOld, float maxOld) => (value - minOld) / (maxOld - minOld);
}
