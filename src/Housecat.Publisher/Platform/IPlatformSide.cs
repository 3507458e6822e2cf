using Housecat.Publisher.Localisation;

namespace Housecat.Publisher.Platform;

/// <summary>What the operating system's side of the SDK offers. Calls and callbacks are on the main thread.</summary>
public interface IPlatformSide
{
    /// <summary>Made anew by each <see cref="Start"/>.</summary>
    string SessionId { get; }
    string InstallStore { get; }
    string PushToken { get; }
    string DeviceModel { get; }
    string OperatingSystem { get; }
    CorvennaLanguages SystemLanguage { get; }

    /// <summary>The two-letter code of the device's language.</summary>
    string LanguageCode { get; }

    /// <summary>When the process started, in Unix seconds.</summary>
    int ApplicationStartTimestamp { get; }
    bool IsFindingAdvertisingId { get; }

    /// <summary>Valid once the search begun by <see cref="FindAdvertisingId"/> has ended.</summary>
    string AdvertisingId { get; }

    void Start(string appToken, string gameId);

    /// <summary>Asked once in an installation's life; the SDK stores the answer.</summary>
    string CreateDeviceId();

    /// <summary>A text shipped inside the application, or null.</summary>
    string? ReadEmbeddedText(string name);

    void FindAdvertisingId();

    /// <summary>Start-up goes on only when <paramref name="reportStatus"/> is given "Done".</summary>
    void ShowConsentDialog(Action<string> reportStatus);

    void ShowRatingDialog();

    void StartSocialSdk();

    void SetUpNotifications();

    void SendEvent(string eventName, string json, string fps);

    void SetCrashKey(string key, string value);

    void ReportLevelEnd(long level);

    void ReportAdRevenue(string adType, double revenue, string network, string adUnit);
}
