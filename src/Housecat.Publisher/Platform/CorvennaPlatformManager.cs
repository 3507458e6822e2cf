/*
 * Passes the SDK's requests to the current platform backend, mostly one call for one call. The
 * exception is SendEvent, which checks that events may go out, joins the caller's values with the
 * install and device data held in CorvennaManager.State, and writes the envelope as JSON. Start-up
 * therefore has to finish first, as it sets the flag that SendEvent tests.
 */
using System.Diagnostics.CodeAnalysis;
using Housecat.Publisher.Events;
using Housecat.Publisher.Json;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Startup;

namespace Housecat.Publisher.Platform;

/// <summary>The bridge to the platform's side, and the one sender that every analytics event ends in.</summary>
internal static class CorvennaPlatformManager
{
    private const int MaxContextLength = 10000;

    /// <summary>
    /// Looked up on every use and not cached, so calls reach whichever backend is current.
    /// </summary>
    private static IPlatformSide Platform => PublisherBackends.Current.Platform;

    public static void Init(string appToken, string gameId) => Platform.Start(appToken, gameId);

    public static string GetSessionId() => Platform.SessionId;

    public static string getInstallStore() => Platform.InstallStore;

    public static void showRatePopup() => Platform.ShowRatingDialog();

    /// <summary>
    /// Returns no answer itself; the platform gets a callback of CorvennaManager to report to.
    /// </summary>
    public static void ShowGoogleCMPPopup() => Platform.ShowConsentDialog(CorvennaManager.GooleCMPCallback);

    public static void initializeFB() => Platform.StartSocialSdk();

    public static int GetApplicationStartTimestamp() => Platform.ApplicationStartTimestamp;

    public static void FirebaseNotifications() => Platform.SetUpNotifications();

    public static string FirebaseFcmToken() => Platform.PushToken;

    public static void CrashlyticsCustomKey(string key, string value) => Platform.SetCrashKey(key, value);

    public static void FirebaseLevelEnd(int level) => Platform.ReportLevelEnd(level);

    public static void FirebaseAdRevenue(string adType, double revenue, string network, string adUnit) =>
        Platform.ReportAdRevenue(adType, revenue, network, adUnit);

    /// <summary>Nothing is queued: an event asked for before start-up has finished is lost.</summary>
    public static void SendEvent(
        string? eventName,
        int level,
        int stage,
        string? context,
        string fps = "",
        string placement = "",
        string adNetwork = "",
        string networkPlacementId = "",
        double revenue = 0,
        bool batchMode = true
    )
    {
        // Each of these drops the event silently. The remote switch here covers all events, while
        // the one in Corvenna covers only custom ones.
        if (
            !CorvennaManager.initialized
            || IsEmptyEventName(eventName)
            || CorvennaRemoteConfig.gameInternalSettings.events_disable_all
        )
            return;

        var manager = CorvennaManager.State;
        // The record's parameter order is also the order of the JSON keys. Many neighbours are
        // strings, so two swapped unnamed arguments would compile and be reported under each
        // other's keys. Device and install values are read now, so an event describes the state at
        // the time of sending.
        var envelope = new CorvennaSendEventJson(
            level,
            stage,
            TruncateContextIfNeeded(context, MaxContextLength),
            app_ver: manager.appVersion,
            manager.device,
            device_id: manager.deviceId,
            device_idfa: manager.deviceIDFA,
            device_os: manager.deviceOS,
            manager.source,
            manager.campaign,
            manager.creative,
            manager.tracker,
            external_device_id: manager.externalDeviceId,
            source_app_id: manager.sourceAppId,
            placement,
            ad_network: adNetwork,
            network_placement_id: networkPlacementId,
            init_app_ver: manager.firstGameInstallAppVersion,
            init_ts: manager.firstGameInstallTime,
            bundle_id: CorvennaConfig.BundleId,
            play_time: CorvennaManager.StoredPlayTime,
            // Ad networks say -1 for a revenue they do not know.
            revenue: revenue > -1 ? revenue : 0,
            install_store: manager.installStore,
            batch_mode: batchMode
        );
        // The context is usually JSON itself and becomes an escaped string inside the envelope.
        // The fps value travels beside the JSON and not in it.
        SendEventAndroid(eventName, JsonText.Of(envelope), fps);
    }

    private static void SendEventAndroid(string eventName, string json, string fps) =>
        Platform.SendEvent(eventName, json, fps);

    /// <summary>
    /// The attribute tells the compiler that a false result means the name is not null, which lets
    /// SendEvent pass it on as a plain string.
    /// </summary>
    private static bool IsEmptyEventName([NotNullWhen(false)] string? name) => string.IsNullOrEmpty(name);

    /// <summary>
    /// A null context fails the comparison and becomes an empty string. Exactly 10000 characters
    /// pass unchanged; 10001 are cut to the first 10000 and the note is added, so the result is
    /// longer than maxLength. A JSON context that is cut no longer parses, which is why
    /// CorvennaDebug limits its reports beforehand.
    /// </summary>
    private static string TruncateContextIfNeeded(string? context, int maxLength) =>
        context?.Length > maxLength
            ? $"{context[..maxLength]} [Max context length {maxLength} chars reached]"
            : context ?? "";
}
