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
    public static Colour Yellow => new(1f, 0.92f, 0.016f);
    public static Colour Cyan => new(0f, 1f, 1f);
    public static Colour Magenta => new(1f, 0f, 1f);

    public readonly float Luminance => 0.299f * R + 0.587f * G + 0.114f * B;

    public static implicit operator Vector4(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);

    public static explicit operator Colour(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    public static Colour operator +(Colour a, Colour b) => (Colour)((Vector4)a + (Vector4)b);

    public static Colour operator -(Colour a, Colour b) => (Colour)((Vector4)a - (Vector4)b);

    public static Colour operator *(Colour a, Colour b) => (Colour)((Vector4)a * (Vector4)b);

    /// <summary>Scales the opacity too.</summary>
    public static Colour operator *(Colour colour, float factor) => (Colour)((Vector4)colour * factor);

    public static Colour operator *(float factor, Colour colour) => colour * factor;

    public static Colour operator /(Colour colour, float divisor) => (Colour)((Vector4)colour / divisor);

    /// <summary>Blends by <paramref name="t"/>, which is held to 0..1.</summary>
    public static Colour Lerp(Colour from, Colour to, float t) => LerpUnclamped(from, to, Scalar.Clamp01(t));

    public static Colour LerpUnclamped(Colour from, Colour to, float t) => (Colour)Vector4.Lerp(from, to, t);

    /// <summary>An opaque colour from 0xRRGGBB.</summary>
    public static Colour Hex(uint rgb) => new Colour32((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA"; the hash is optional.</summary>
    public static Colour Hex(string text) =>
        TryParseHex(text, out var colour) ? colour : throw new FormatException($"'{text}' is not a colour.");

    public static bool TryParseHex(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = default;
        var digits = text.StartsWith('#') ? text[1..] : text;
        if (
            digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var value)
        )
            return false;
        colour = digits.Length == 6 ? Hex(value) : Hex(value >> 8).WithAlpha((byte)value / 255f);
        return true;
    }

    /// <summary>All in 0..1; the hue wraps.</summary>
    public static Colour FromHsv(float hue, float saturation, float value, float alpha = 1f)
    {
        return new Colour(Channel(5f), Channel(3f), Channel(1f), alpha);

        float Channel(float offset)
        {
            var sector = Scalar.Repeat(offset + hue * 6f, 6f);
            return value * (1f - saturation * Scalar.Clamp01(MathF.Min(sector, 4f - sector)));
        }
    }

    public readonly (float Hue, float Saturation, float Value) ToHsv()
    {
        var max = MathF.Max(R, MathF.Max(G, B));
        var range = max - MathF.Min(R, MathF.Min(G, B));
        if (range <= 0f || max <= 0f)
            return (0f, 0f, max);
        var sector =
            max == R ? (G - B) / range
            : max == G ? 2f + (B - R) / range
            : 4f + (R - G) / range;
        return (Scalar.Repeat(sector / 6f, 1f), range / max, max);
    }

    /// <summary>"RRGGBB" or "RRGGBBAA", with no hash.</summary>
    public readonly string ToHex(bool withAlpha = false)
    {
        var (r, g, b, a) = (Colour32)this;
        return withAlpha ? $"{r:X2}{g:X2}{b:X2}{a:X2}" : $"{r:X2}{g:X2}{b:X2}";
    }

    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);
}
