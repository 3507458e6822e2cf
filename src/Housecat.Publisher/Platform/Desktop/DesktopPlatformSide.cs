/*
 * Answers the SDK's questions about device and session from .NET itself, and is the platform
 * PublisherBackends holds unless another is set. Device facts are worked out at each read; only
 * SessionId is stored, and it is empty until Start fills it. Most reporting methods do nothing,
 * while consent runs as a routine that hands its status back through the callback.
 */
using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;
using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Publisher.Consent;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>
/// A desktop has no store, push service, crash reporter or event delivery, and this pretends to none.
/// </summary>
internal sealed class DesktopPlatformSide : IPlatformSide
{
    public string SessionId { get; private set; } = "";
    public string InstallStore => "";
    public string PushToken => "";
    public string DeviceModel => $"Desktop ({RuntimeInformation.OSArchitecture})";
    public string OperatingSystem => RuntimeInformation.OSDescription;
    public CorvennaLanguages SystemLanguage => DesktopLanguage.LanguageOf(DesktopLanguage.Locale);
    public string LanguageCode => DesktopLanguage.CodeOf(DesktopLanguage.Locale);
    public bool IsFindingAdvertisingId => false;
    public string AdvertisingId => CorvennaManager.NoAdvertisingId;

    public int ApplicationStartTimestamp
    {
        get
        {
            // StartTime is local time. DateTimeOffset attaches the machine's offset to it, so the
            // result counts true Unix seconds in any time zone.
            using var process = Process.GetCurrentProcess();
            return (int)new DateTimeOffset(process.StartTime).ToUnixTimeSeconds();
        }
    }

    public void Start(string appToken, string gameId) => SessionId = Guid.NewGuid().ToString();

    /// <summary>Random, so that it says nothing about the hardware.</summary>
    public string CreateDeviceId() => Guid.NewGuid().ToString();

    public string? ReadEmbeddedText(string name)
    {
        // The name must match a manifest resource of the entry assembly exactly, case included. A
        // missing resource gives null, as does a process without a managed entry assembly.
        using var stream = Assembly.GetEntryAssembly()?.GetManifestResourceStream(name);
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    public void ShowConsentDialog(Action<string> reportStatus) => CorvennaManager.Run(AskForConsent(reportStatus));

    public void ShowRatingDialog() => Runtime.Current.Log.Info("[Corvenna] There is no store to rate the game in.");

    public void FindAdvertisingId() { }

    public void StartSocialSdk() { }

    public void SetUpNotifications() { }

    public void SendEvent(string eventName, string json, string fps) { }

    public void SetCrashKey(string key, string value) { }

    public void ReportLevelEnd(long level) { }

    public void ReportAdRevenue(string adType, double revenue, string network, string adUnit) { }

    /// <summary>Without a server nothing can leave the computer, so there is nothing to ask.</summary>
    private static IEnumerator<Wait> AskForConsent(Action<string> reportStatus)
    {
        yield return Wait.Frame;
        if (PublisherSettings.Current.HasServer && !GdprManager.gdprConsent)
        {
            GdprPopup.getInstance().ShowPopupInternal();
            // There is no time limit and no status for a refusal: the routine stays here, and
            // start-up with it, until gdprConsent turns true.
            yield return Wait.Until(() => GdprManager.gdprConsent);
        }

        reportStatus(CorvennaManager.ConsentDone);
    }
}
