/*
 * Answers the publisher with fixed or settable values and keeps what it is sent for a test to
 * read. Events go to one list, while several other calls become lines of text in another, so order
 * is kept within each list but not between them. The consent status is reported before
 * ShowConsentDialog returns.
 */
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Platform;

namespace Housecat.Testing.Publishing;

/// <summary>A platform side that consents at once and records what it is handed.</summary>
public sealed class ScriptedPlatform : IPlatformSide
{
    private int _starts;

    public List<SentEvent> Events { get; } = [];

    /// <summary>The calls other than events, such as "crash key app_init=".</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Stands for the configuration shipped with the application.</summary>
    public string? EmbeddedConfig { get; set; }
    public string ConsentStatus { get; set; } = "Done";
    /// <summary>
    /// A function rather than a value, run at each read of AdvertisingId, so a test can make the
    /// read throw or change its answer.
    /// </summary>
    public Func<string> ReadAdvertisingId { get; set; } = () => "advertising-id";

    /// <summary>
    /// Follows the number of starts: "session-0" before the first, "session-1" after it, and a new
    /// name after each further Start.
    /// </summary>
    public string SessionId => $"session-{_starts}";
    public string InstallStore => "corner shop & co";
    public string PushToken => "push-token";
    public string DeviceModel => "model";
    public string OperatingSystem => "system";
    public CorvennaLanguages SystemLanguage { get; set; } = CorvennaLanguages.English;
    public string LanguageCode { get; set; } = "en";
    public int ApplicationStartTimestamp { get; set; }
    /// <summary>
    /// Changes only when a test sets it, since FindAdvertisingId does nothing.
    /// </summary>
    public bool IsFindingAdvertisingId { get; set; }
    public string AdvertisingId => ReadAdvertisingId();

    public List<SentEvent> Named(string name) => Events.FindAll(sent => sent.Name == name);

    public void Start(string appToken, string gameId) => _starts++;

    public string CreateDeviceId() => "device-id";

    /// <summary>
    /// The name is ignored, so any text asked for yields the configuration, or null until a test
    /// sets one.
    /// </summary>
    public string? ReadEmbeddedText(string name) => EmbeddedConfig;

    public void FindAdvertisingId() { }

    public void ShowConsentDialog(Action<string> reportStatus) => reportStatus(ConsentStatus);

    public void ShowRatingDialog() => Calls.Add("rating dialog");

    public void StartSocialSdk() => Calls.Add("social");

    public void SetUpNotifications() => Calls.Add("notifications");

    public void SendEvent(string eventName, string json, string fps) => Events.Add(new SentEvent(eventName, json, fps));

    public void SetCrashKey(string key, string value) => Calls.Add($"crash key {key}={value}");

    public void ReportLevelEnd(long level) => Calls.Add($"level end {level}");

    public void ReportAdRevenue(string adType, double revenue, string network, string adUnit) =>
        Calls.Add($"revenue {adType} {revenue} {network} {adUnit}");
}
