/*
 * Converts settings to and from JSON for SettingsFile, which loads with Parse and saves with
 * ToJson. SettingsWriter takes a copy with CopyFrom under its lock. Its thread then serializes
 * that copy while the game changes its own tables.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Housecat.Engine.Storage;

/// <summary>The contents of the settings file. A key is in at most one of the three tables.</summary>
internal sealed record SettingValues(
    Dictionary<string, int> Ints,
    Dictionary<string, float> Floats,
    Dictionary<string, string> Texts
)
{
    /// <summary>
    /// A missing or null table throws JsonException, which SettingsFile.Read takes as damage. NaN
    /// and infinities are written as strings instead of throwing.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        WriteIndented = true,
    };

    /// <summary>What only a later version can read.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Unknown { get; init; } = [];

    /// <summary>The file that these were read from.</summary>
    [JsonIgnore]
    public byte[] Source { get; private init; } = [];

    public static SettingValues Empty() => new([], [], []);

    public static SettingValues Parse(byte[] json) =>
        JsonSerializer.Deserialize<SettingValues>(json, Format) is { } values
            ? values with
            {
                Source = json,
            }
            : throw new JsonException("It holds no settings.");

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, Format);

    /// <summary>
    /// The single | tries all three tables, even after a hit.
    /// </summary>
    public bool Remove(string key) => Ints.Remove(key) | Floats.Remove(key) | Texts.Remove(key);

    /// <summary>
    /// Unknown and Source stay as they are, so a copy made into Empty() saves no unknown keys.
    /// </summary>
    public void CopyFrom(SettingValues source)
    {
        Copy(source.Ints, Ints);
        Copy(source.Floats, Floats);
        Copy(source.Texts, Texts);
    }

    private static void Copy<T>(Dictionary<string, T> from, Dictionary<string, T> to)
    {
        // Old keys must go before Add, which throws on a duplicate. The two must be different
        // dictionaries, or this empties both.
        to.Clear();
        foreach (var (key, value) in from)
            to.Add(key, value);
    }
}
