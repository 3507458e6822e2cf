using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>A bold font; characters that it lacks come from whichever installed font has them.</summary>
internal sealed class Font : IDisposable
{
    public const string DefaultFamily = "Quicksand";

    /// <summary>The units to an em in which faces give their widths and outlines.</summary>
    public const int FaceSize = 256;

    /// <summary>Ems above the baseline. Fixed, so that lines sit the same in every font.</summary>
    public const float Ascent = 0.95f;

    /// <summary>Ems below the baseline.</summary>
    public const float Descent = 0.25f;

    public const float LineHeight = Ascent + Descent;

    /// <summary>Boxes are measured for the default family, in which this is so many ems wide.</summary>
    private const string Sample = "The quick brown fox jumps over the lazy dog 0123456789";
    private const float SampleWidth = 27.46f;

    private readonly Dictionary<int, Glyph> _glyphs = [];
    private readonly List<SKFont> _faces = [];
    private readonly Action<string> _warn;

    public Font(string family, Action<string> warn)
    {
        _warn = warn;
        var typeface = Typefaces.Bold(family);
        var face = AddFace(typeface);
        if (typeface.FamilyName == family)
            return;

        face.Size *= MathF.Min(1, SampleWidth * FaceSize / face.MeasureText(Sample));
        warn(
            $"The font {family} is not installed, so text is shown in {typeface.FamilyName}. "
                + $"On Debian, install fonts-{family.ToLowerInvariant()}."
        );
    }

    public Glyph GetGlyph(int codePoint)
    {
        if (!_glyphs.TryGetValue(codePoint, out var glyph))
            _glyphs[codePoint] = glyph = Load(codePoint);
        return glyph;
    }

    public void Dispose()
    {
        foreach (var face in _faces)
            face.Dispose();
    }

    private Glyph Load(int codePoint)
    {
        if (DrawnCharacters.Has(codePoint))
            return new Glyph(_faces[0], 0, DrawnCharacters.Advance) { Drawn = codePoint };

        var face = FindFace(codePoint);
        var index = face.GetGlyph(codePoint);
        return new Glyph(face, index, face.MeasureText([index]) / FaceSize);
    }

    private SKFont FindFace(int codePoint)
    {
        foreach (var face in _faces)
        {
            if (face.ContainsGlyph(codePoint))
                return face;
        }

        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, codePoint) is { } fallback)
            return AddFace(fallback);

        _warn($"No installed font has the character U+{codePoint:X4}. On Debian, install fonts-droid-fallback.");
        return _faces[0];
    }

    private SKFont AddFace(SKTypeface typeface)
    {
        var face = new SKFont(typeface, FaceSize)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            Embolden = !Typefaces.IsBold(typeface),
        };
        _faces.Add(face);
        return face;
    }
}
