using System.Globalization;
using Housecat.Publisher.Localisation;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>Finds the user's language the way desktop programs do.</summary>
internal static class DesktopLanguage
{
    private static readonly string[] LocaleVariables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>In the order of <see cref="CorvennaLanguages"/>, up to Vietnamese.</summary>
    private static readonly string[] Codes =
        "af ar eu be bg ca zh cs da nl en et fo fi fr de el he hu is id it ja ko lv lt nb pl pt ro ru sr sk sl es sv th tr uk vi".Split(
            ' '
        );

    /// <summary>
    /// Such as "pt_BR.UTF-8". The environment comes first because the game runs without culture data.
    /// </summary>
    public static string Locale =>
        LocaleVariables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value))
        ?? CultureInfo.CurrentUICulture.Name;

    public static string CodeOf(string locale) => locale.Split('_', '-', '.', '@')[0].ToLowerInvariant();

    public static CorvennaLanguages LanguageOf(string locale) =>
        Array.IndexOf(Codes, CodeOf(locale)) is >= 0 and var index
            ? (CorvennaLanguages)index
            : CorvennaLanguages.Unknown;
}
