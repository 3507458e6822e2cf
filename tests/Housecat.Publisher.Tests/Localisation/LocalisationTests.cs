/*
 * Checks how localised texts are chosen, filled in and shown on labels. The tests embed one small
 * configuration in a TestSdk, start it without a server and then ask for texts by key, directly or
 * through a label component.
 */
using Housecat.Engine.Logging;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.Localisation;

public sealed class LocalisationTests
{
    /// <summary>
    /// The key "cat" occurs twice, and the later entry must win over "stale". In "form" the JSON
    /// escapes leave a backslash followed by a letter in the text, so turning them into a line
    /// break and a tab is left to the look-up.
    /// </summary>
    private const string Config = """
        {"localization":[{"code":"cat","en":"stale"},{"code":"cat","en":"cat","de":"Katze","hi":"billi","zh":"mao"},
         {"code":"form","en":"{2} and {1}\\n\\t{3}"}]}
        """;

    [Theory]
    [InlineData(CorvennaLanguages.German, "de", "Katze", 0)]
    [InlineData(CorvennaLanguages.ChineseTraditional, "zh", "mao", 0)]
    [InlineData(CorvennaLanguages.French, "fr", "cat", 0)]
    [InlineData(CorvennaLanguages.Polish, "pl", "cat", 1)]
    [InlineData(CorvennaLanguages.Unknown, "hi", "billi", 0)]
    [InlineData(CorvennaLanguages.Unknown, "xx", "cat", 0)]
    public void A_text_is_in_the_devices_language_or_else_in_English(
        CorvennaLanguages language,
        string code,
        string text,
        int warnings
    )
    {
        // The language has to be set before start-up. The texts lack both French and Polish, yet
        // only Polish is expected to warn; with an unknown language the code decides, so "hi"
        // gives "billi" and "xx" falls back to English.
        using var sdk = new TestSdk(Config);
        (sdk.Platform.SystemLanguage, sdk.Platform.LanguageCode) = (language, code);
        sdk.Start();

        Assert.Equal(text, Corvenna.GetLocalizedText("cat"));
        Assert.Equal(warnings, sdk.Entries.Count(entry => entry.Level == LogLevel.Warning));
    }

    [Fact]
    public void Given_values_and_escapes_are_filled_in()
    {
        using var sdk = new TestSdk(Config).Start();

        // Placeholders count from one and may come in any order: "a" fills {1} and "b" fills {2}.
        // With no third value, {3} stays as it is.
        Assert.Equal("b and a\n\t{3}", Corvenna.GetLocalizedText("form", "a", "b"));
        Assert.Equal("NOT FOUND[dog]", Corvenna.GetLocalizedText("dog"));
    }

    [Theory]
    [InlineData("cat", "CAT")]
    [InlineData("dog", "OWN")]
    public void A_label_shows_its_key_or_keeps_its_own_text(string key, string shown)
    {
        // "dog" has no entry, so the label keeps "own"; the upper-case transformation applies to
        // it all the same.
        using var sdk = new TestSdk(Config).Start();
        var holder = new SceneObject("Label");
        var label = holder.Add(new Label { Text = "own" });
        holder.Add(new CorvennaLocalizationText { key = key, textTransformation = TextTransformation.ToUpper });
        sdk.Spawn(holder);
        sdk.RunFrames();

        Assert.Equal(shown, label.Text);
    }
}
