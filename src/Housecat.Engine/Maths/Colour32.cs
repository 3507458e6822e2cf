/*
 * Packs a Colour into bytes and unpacks it by dividing by 255.
 */
namespace Housecat.Engine.Maths;

/// <summary>A colour in four bytes, as pixels and vertices store it.</summary>
public record struct Colour32(byte R, byte G, byte B, byte A = byte.MaxValue)
{
    public static Colour32 White => new(byte.MaxValue, byte.MaxValue, byte.MaxValue);

    public static implicit operator Colour(Colour32 colour) =>
        new(colour.R / 255f, colour.G / 255f, colour.B / 255f, colour.A / 255f);

    public static implicit operator Colour32(Colour colour) =>
        new(ToByte(colour.R), ToByte(colour.G), ToByte(colour.B), ToByte(colour.A));

    /// <summary>
    /// The cast truncates, so adding a half rounds to nearest: 0.5 becomes 128. Clamping first
    /// keeps the result within a byte.
    /// </summary>
    private static byte ToByte(float channel) => (byte)(Scalar.Clamp01(channel) * 255f + 0.5f);
}
