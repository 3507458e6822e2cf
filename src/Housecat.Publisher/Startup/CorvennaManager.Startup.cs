/*
 * Brings the SDK up in two parts. Init runs once and does what needs no waiting: it counts the
 * start, restores settings, identifies the device and creates the object that routines run on.
 * InitRoutine then waits in turn for consent, the advertising id and the remote config, and only
 * after that opens the platform session and starts attribution, Facebook and ads. Setting
 * State.initialized releases the work held in AfterInit, and the ping loop starts last but for
 * offline tracking and one event.
 */
using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Publisher.Ads;
using Housecat.Publisher.Attribution;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.ServerTime;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

public sealed partial class CorvennaManager
{
    /// <summary>The consent status that lets start-up go on.</summary>
    public const string ConsentDone = "Done";

    internal const string NoAdvertisingId = "00000000-0000-0000-0000-000000000000";

    private const string corvennaVersion = "27-01-2025";
    private const float ConfigPollSeconds = 0.1f;
    private const float offlineWaitForSeconds = 10;

    private static IPlatformSide Platform => PublisherBackends.Current.Platform;

    internal static void Init()
    {
        var state = State;
        if (state.initStarted)
            return;

        // Set before any work, so a second call returns at once even while InitRoutine is still
        // waiting.
        state.initStarted = true;
        state.initTime = Runtime.Current.Time.RealTime;
        CountStart();
        RecordFirstInstall();
        // Run throws while there is no instance, so this must come before any routine is started.
        state.instance = PersistentObject.Create<CorvennaManager>("[Corvenna]");
        // Must come before IdentifyDevice: that creates a device id when there is none, and
        // LoadSettings leaves a store with an id alone, so in the other order the saved values
        // would not be restored.
        LoadSettings();
        ReadStoredAttribution();
        IdentifyDevice();
        CorvennaPlatformManager.FirebaseNotifications();
        state.installStore = CorvennaPlatformManager.getInstallStore();
        Run(InitRoutine());
    }

    private static void IdentifyDevice()
    {
        if (Store.GetString(StoredKeys.DeviceId) == "")
        {
            Store.SetString(StoredKeys.DeviceId, Platform.CreateDeviceId());
            SaveSettings();
        }

        var state = State;
        state.appVersion = Runtime.Current.Application.Version;
        state.deviceId = Store.GetString(StoredKeys.DeviceId);
        state.device = Platform.DeviceModel;
        state.deviceOS = Platform.OperatingSystem;
    }

    private static IEnumerator<Wait> InitRoutine()
    {
        CorvennaPlatformManager.ShowGoogleCMPPopup();
        // There is no time limit: until GooleCMPCallback delivers exactly ConsentDone, start-up
        // stays here and reports queued through AfterInit stay unsent.
        yield return Wait.Until(() => State.googleCMPPopupStatus == ConsentDone);
        yield return Wait.For(CheckIdfa());

        CrashlyticsCustomKey("app_init");
        Run(CorvennaRemoteConfig.RemoteConfigRoutine());
        while (!CorvennaRemoteConfig.initialized)
            yield return Wait.RealSeconds(ConfigPollSeconds);

        CrashlyticsCustomKey("remote_config_init");
        AdoptRemoteConfig();
        StartPlatformSession();
        SetBrimlarkSettings();
        StartPartners();
        // No yield lies between this and SendStartEvents, so the start events go out before the
        // waiting AfterInit actions get their turn.
        State.initialized = true;
        SendStartEvents();

        Run(PingRoutine());
        if (CorvennaRemoteConfig.gameInternalSettings.offline_time_enabled)
            OfflineTimePingRoutine();
        SendEventAfterInit("ads_timing_config", CorvennaRemoteConfig.statusOfAdsTimeConfig);
    }

    private static IEnumerator<Wait> CheckIdfa()
    {
        Platform.FindAdvertisingId();
        // At least one frame passes before the first question. If the platform throws when asked,
        // the fallback of false ends the wait.
        do
        {
            yield return Wait.Frame;
        } while (AskPlatform(platform => platform.IsFindingAdvertisingId, fallback: false));

        State.deviceIDFA = AskPlatform(platform => platform.AdvertisingId, fallback: NoAdvertisingId);
    }

    private static T AskPlatform<T>(Func<IPlatformSide, T> question, T fallback)
    {
        try
        {
            return question(Platform);
        }
        catch (Exception error)
        {
            Runtime.Current.Log.Info(error.Message);
            return fallback;
        }
    }

    private static void AdoptRemoteConfig()
    {
        var state = State;
        var remote = CorvennaRemoteConfig.State;
        // A version from the remote config replaces the application's own, so this has to precede
        // the first-install record below.
        if (remote.version != "")
            state.appVersion = remote.version;

        // State takes the current version while the store keeps the first: with 1.0 stored and 1.4
        // running, State holds 1.4 and the key stays at 1.0.
        state.firstGameInstallAppVersion = state.appVersion;
        InitializeFirstGameInstallVersion(state.appVersion);
        state.country = remote.country;
        state.countryCode = remote.countryCode;
        state.liveVersion = remote.gameSettings.live_version;
    }

    /// <summary>
    /// Also called by OnFocusChanged after a long break, so it can run several times in one run,
    /// and the session id is read again each time.
    /// </summary>
    private static void StartPlatformSession()
    {
        CorvennaPlatformManager.Init(PublisherSettings.Current.appToken, CorvennaConfig.gameId);
        State.sessionId = CorvennaPlatformManager.GetSessionId();
    }

    private static void SetBrimlarkSettings()
    {
        var state = State;
        var settings = CorvennaRemoteConfig.gameSettings;
        state.BrimlarkSchema = settings.brimlark_schema;
        state.BrimlarkHost = settings.brimlark_host;
        state.BrimlarkPort = settings.brimlark_port;
        state.BrimlarkKey = settings.brimlark_key;
    }

    private static void StartPartners()
    {
        if (CorvennaRemoteConfig.gameSettings.attribution_id != "")
            CorvennaAttribution.Init();
        // Written even when attribution was skipped, so it marks that this step was passed, not
        // that attribution is running.
        CrashlyticsCustomKey("attribution_init");

        if (CorvennaRemoteConfig.gameSettings.facebook_id != "")
            CorvennaPlatformManager.initializeFB();
        CorvennaAds.Init();
    }

    private static void SendStartEvents()
    {
        // Counted from Init, so time spent on the consent popup is included. A difference of 2.5
        // seconds is reported as 2500ms.
        var loadTime = TimeSpan.FromSeconds(Runtime.Current.Time.RealTime - State.initTime);
        CrashlyticsCustomKey("app_start");
        SendEvent("app_start", $"{corvennaVersion}; Load time: {(long)loadTime.TotalMilliseconds}ms");
        SendEvent("app_store", State.installStore);
        SendEvent("fcm_token", CorvennaPlatformManager.FirebaseFcmToken());
    }

    private static void OfflineTimePingRoutine()
    {
        CorvennaOfflineManager.WaitForSecounds = offlineWaitForSeconds;
        CorvennaOfflineManager.StartTracking();
    }
}
