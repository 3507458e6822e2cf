/*
 * Holds a colour as four floats and does its arithmetic by converting to Vector4 and back, so
 * opacity is treated like the other channels. Nothing here limits channels to 0..1 except the
 * conversion to Colour32. Hex colours pass through Colour32, which turns bytes into fractions.
 */
using System.Globalization;

namespace Housecat.Engine.Maths;

/// <summary>Red, green, blue and opacity, normally in 0..1, as seen on the screen (sRGB).</summary>
public record struct Colour(float R, float G, float B, float A = 1f)
{
    public static Colour Clear => new(0f, 0f, 0f, 0f);
    public static Colour Black => new(0f, 0f, 0f);
    public static Colour Grey => new(0.5f, 0.5f, 0.5f);
    public static Colour White => new(1f, 1f, 1f);
    public static Colour Red => new(1f, 0f, 0f);
    public static Colour Green => new(0f, 1f, 0f);
    public static Colour Blue => new(0f, 0f, 1f);

    public static implicit operator Vector4(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);

    public static explicit operator Colour(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    /// <summary>
    /// Sums are not clamped: adding two opaque colours gives an opacity of 2.
    /// </summary>
    public static Colour operator +(Colour a, Colour b) => (Colour)((Vector4)a + (Vector4)b);

    public static Colour operator *(Colour a, Colour b) => (Colour)((Vector4)a * (Vector4)b);

    /// <summary>Scales the opacity too.</summary>
    public static Colour operator *(Colour colour, float factor) => (Colour)((Vector4)colour * factor);

    /// <summary>Blends by <paramref name="t"/>, which is held to 0..1.</summary>
    public static Colour Lerp(Colour from, Colour to, float t) => LerpUnclamped(from, to, Scalar.Clamp01(t));

    /// <summary>
    /// A factor outside 0..1 carries on past the end colours.
    /// </summary>
    public static Colour LerpUnclamped(Colour from, Colour to, float t) => (Colour)Vector4.Lerp(from, to, t);

    /// <summary>An opaque colour from 0xRRGGBB.</summary>
    public static Colour Hex(uint rgb) => new Colour32((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>
    /// Takes RRGGBB or RRGGBBAA, with or without a leading #. On failure the colour is all zeros,
    /// which is transparent.
    /// </summary>
    public static bool TryParseHex(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = default;
        var digits = text.StartsWith('#') ? text[1..] : text;
        if (
            digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var value)
        )
            return false;
        // With eight digits the last byte is opacity: FF000080 gives red FF0000 and 128 / 255,
        // about 0.5.
        colour = digits.Length == 6 ? Hex(value) : Hex(value >> 8).WithAlpha((byte)value / 255f);
        return true;
    }

    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);
}
