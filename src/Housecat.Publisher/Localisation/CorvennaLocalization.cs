/*
 * Looks up texts by key in rows that Setup takes from the remote configuration. Setup chooses the
 * language from the platform and replaces all rows; GetLocalizedText then picks the language's
 * column, fills in the values and records whether the key was missing. Language, rows and that
 * flag live together in the runtime's state, so before Setup there are no rows and the language is
 * English.
 */
using Housecat.Engine;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig.Records;

namespace Housecat.Publisher.Localisation;

/// <summary>The remote configuration's texts in the device's language, or else in English.</summary>
public static class CorvennaLocalization
{
    /// <summary>
    /// Also defines which languages are supported, so adding one here is enough for ChooseLanguage
    /// to accept it. The three Chinese entries share a single column.
    /// </summary>
    private static readonly IReadOnlyDictionary<CorvennaLanguages, Func<LocalizationData, string?>> Columns =
        new Dictionary<CorvennaLanguages, Func<LocalizationData, string?>>
        {
            [CorvennaLanguages.Arabic] = row => row.ar,
            [CorvennaLanguages.German] = row => row.de,
            [CorvennaLanguages.English] = row => row.en,
            [CorvennaLanguages.French] = row => row.fr,
            [CorvennaLanguages.Italian] = row => row.it,
            [CorvennaLanguages.Japanese] = row => row.jp,
            [CorvennaLanguages.Korean] = row => row.ko,
            [CorvennaLanguages.Portuguese] = row => row.pt,
            [CorvennaLanguages.Russian] = row => row.ru,
            [CorvennaLanguages.Spanish] = row => row.sp,
            [CorvennaLanguages.Turkish] = row => row.tr,
            [CorvennaLanguages.Chinese] = row => row.zh,
            [CorvennaLanguages.ChineseTraditional] = row => row.zh,
            [CorvennaLanguages.ChineseSimplified] = row => row.zh,
            [CorvennaLanguages.Hindi] = row => row.hi,
        };

    public static IEnumerable<CorvennaLanguages> supportedLanguages => Columns.Keys;
    public static CorvennaLanguages currentLanguage => State.Language;

    /// <summary>The last look-up missed its key.</summary>
    public static bool keyNotFound => State.MissedKey;

    private static Texts State => Runtime.Current.State<Texts>();
    private static Dictionary<string, LocalizationData> localizationTexts => State.Rows;

    /// <summary>Lasts until the next document is applied.</summary>
    public static void OverrideLanguage(CorvennaLanguages language) => State.Language = language;

    /// <summary>
    /// Leaves keyNotFound alone, unlike GetLocalizedText.
    /// </summary>
    public static bool NoLocalizationKey(string key) => !localizationTexts.ContainsKey(key);

    /// <summary>The values that are given fill the placeholders {1} to {5}.</summary>
    public static string GetLocalizedText(
        string key,
        string? val1 = null,
        string? val2 = null,
        string? val3 = null,
        string? val4 = null,
        string? val5 = null
    )
    {
        // Overwritten by every look-up, so keyNotFound has to be read straight after the call it
        // concerns.
        State.MissedKey = !localizationTexts.TryGetValue(key, out var row);
        if (row is null)
            return $"NOT FOUND[{key}]";

        // Falls back to English when the language has no column, as an override to Unknown would
        // have, or when the row's text is null. An empty translation is not null and is shown as
        // it is.
        var text = Columns.GetValueOrDefault(currentLanguage)?.Invoke(row) ?? row.en ?? "";
        ReadOnlySpan<string?> values = [val1, val2, val3, val4, val5];
        for (var i = 0; i < values.Length; i++)
        {
            // The tripled braces produce a literal placeholder: i = 0 gives "{1}". A null value
            // leaves its placeholder in the text.
            if (values[i] is { } value)
                text = text.Replace($"{{{i + 1}}}", value);
        }

        // The rows may spell line breaks and tabs as a backslash and a letter; these become the
        // real characters. It runs after the values are filled in, so it applies to them too.
        return text.Replace(@"\n", "\n").Replace(@"\t", "\t");
    }

    internal static void Setup(IEnumerable<LocalizationData> rows)
    {
        // Chosen anew for each document, which is what ends an earlier OverrideLanguage.
        State.Language = ChooseLanguage();
        localizationTexts.Clear();
        foreach (var row in rows)
        {
            // Rows without a code cannot be looked up and are skipped. When a code is repeated,
            // the last row wins.
            if (row.code is not null)
                localizationTexts[row.code] = row;
        }
    }

    private static CorvennaLanguages ChooseLanguage()
    {
        var language = PublisherBackends.Current.Platform.SystemLanguage;
        // Hindi is recognised by its language code when the platform reports Unknown; any other
        // code gives English.
        if (language == CorvennaLanguages.Unknown)
            return GetNativeSystemLanguage() == "hi" ? CorvennaLanguages.Hindi : CorvennaLanguages.English;
        if (supportedLanguages.Contains(language))
            return language;

        Runtime.Current.Log.Warning($"Lanugage: {language} is not supported! Changing to English!");
        return CorvennaLanguages.English;
    }

    private static string GetNativeSystemLanguage()
    {
        // A failure to read the code must not stop Setup, so it is logged and the choice falls to
        // English.
        try
        {
            return PublisherBackends.Current.Platform.LanguageCode;
        }
        catch (Exception error)
        {
            Runtime.Current.Log.Error(error.Message);
            return "";
        }
    }

    private sealed class Texts
    {
        public readonly Dictionary<string, LocalizationData> Rows = [];
        public CorvennaLanguages Language = CorvennaLanguages.English;
        public bool MissedKey;
    }
}
