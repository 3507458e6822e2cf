using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>The bold faces that the game brings along or the system has.</summary>
public static class Typefaces
{
    /// <summary>
    /// The roundest that macOS, Windows, Ubuntu and GNOME bring, in the order in which they are tried.
    /// </summary>
    private static readonly string[] StandIns = ["Arial Rounded MT Bold", "Trebuchet MS", "Ubuntu", "Cantarell"];

    /// <summary>The face of the interface, for lettering that is painted into textures.</summary>
    public static SKTypeface Default { get; } = Bold(Font.DefaultFamily);

    internal static SKTypeface Bold(string family) => Bold([family, .. StandIns]);

    /// <summary>
    /// The first family that is installed, or else the system's own. Windows names none, so there any will do.
    /// </summary>
    internal static SKTypeface Bold(IEnumerable<string> families) =>
        families.Select(Find).FirstOrDefault(found => found is not null)
        ?? SKFontManager.Default.MatchFamily("sans-serif", SKFontStyle.Bold)
        ?? SKFontManager.Default.FontFamilies.Select(Find).FirstOrDefault(HasLetters)
        ?? SKTypeface.Default;

    /// <summary>A family of which the bold face is sold alone may call that face regular.</summary>
    internal static bool IsBold(SKTypeface typeface) => typeface.IsBold || typeface.FamilyName.EndsWith("Bold");

    private static bool HasLetters(SKTypeface? typeface)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph('a');
    }

    private static SKTypeface? Find(string family) =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, $"{family}-Bold.ttf")) ?? FindInstalled(family);

    /// <summary>Some systems answer with another family when they lack the one that is asked for.</summary>
    private static SKTypeface? FindInstalled(string family) =>
        SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } found && found.FamilyName == family
            ? found
            : null;
}
