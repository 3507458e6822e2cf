using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>The system's bold faces.</summary>
public static class Typefaces
{
    /// <summary>The face of the interface, for lettering that is painted into textures.</summary>
    public static SKTypeface Default { get; } = Bold(Font.DefaultFamily);

    /// <summary>The system's own face stands in for a family that is not installed.</summary>
    internal static SKTypeface Bold(string family) =>
        SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } found && found.FamilyName == family
            ? found
            : SKFontManager.Default.MatchFamily("sans-serif", SKFontStyle.Bold) ?? SKTypeface.Default;
}
