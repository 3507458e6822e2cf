/*
 * Starts bidding, ad quality and mediation in order, and offers the static entry points through
 * which the game asks for a rewarded ad. Init creates a persistent object and runs InitRoutine,
 * which waits for the remote config, the SDKs and CorvennaManager before rewarded ads are set up.
 * RewardedAvailable and ShowRewarded go through the single instance held in the runtime's state,
 * and answer false while there is none.
 */
using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Publisher.Ads.Mediation;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.RemoteConfig.Records;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Ads;

/// <summary>Starts the ad SDKs, keeps one rewarded ad loaded and shows it on request.</summary>
public sealed partial class CorvennaAds : Behaviour
{
    /// <summary>
    /// Set by the mediation's callback. Until then IsRewardedReady refuses every request.
    /// </summary>
    private bool adsSdkInitialized;
    private string _rewardedVideoAdUnits = "";

    /// <summary>
    /// Kept in the current Runtime's state, not in a static field, so the instance belongs to that
    /// runtime.
    /// </summary>
    private static CorvennaAds? adsInstance
    {
        get => Runtime.Current.State<Started>().Instance;
        set => Runtime.Current.State<Started>().Instance = value;
    }

    private static IAdMediation Mediation => PublisherBackends.Current.Mediation;
    private static CorvennaGameInternals Switches => CorvennaRemoteConfig.gameInternalSettings;
    private static CorvennaAdsInternals AdInternals => CorvennaRemoteConfig.adsInternalSettings;
    private static string MediationSdkKey => PublisherSettings.Current.mediationSdkKey;

    public static bool RewardedAvailable(string placement) => adsInstance?.IsRewardedReady(placement) ?? false;

    /// <summary>
    /// Calls back exactly once: with true only when the ad was watched, and at once with false when there is none.
    /// </summary>
    public static void ShowRewarded(string placement, Action<bool>? onRewardedCallback)
    {
        // Readiness is checked again here, so a caller need not have asked RewardedAvailable
        // first.
        if (adsInstance is { } ads && ads.IsRewardedReady(placement))
            ads.Show(placement, onRewardedCallback);
        else
            onRewardedCallback?.Invoke(false);
    }

    internal static void Init()
    {
        var ads = adsInstance = PersistentObject.Create<CorvennaAds>("[Ads]");
        ads.StartRoutine(ads.InitRoutine());
    }

    private IEnumerator<Wait> InitRoutine()
    {
        yield return Wait.Until(() => CorvennaRemoteConfig.initialized);

        // Read before the SDKs start, since the mediation callback and the bid both use the unit
        // id.
        _rewardedVideoAdUnits = AdInternals.rewarded_id;
        InitializeBidding();
        InitializeAdQuality();
        // With ad quality off no completion callback is due, and waiting for one would stop the
        // start here.
        if (_isAdQualityEnabled)
            yield return Wait.Until(() => _isAdQualityInitialized);

        Mediation.Initialise(MediationSdkKey, OnMediationInitialised);
        Mediation.SetVerboseLogging(false);
        // Both the callback and the mediation's own state must agree before ads are used.
        yield return Wait.Until(() => adsSdkInitialized && Mediation.IsInitialised);

        CorvennaManager.CrashlyticsCustomKey("mediation_init");
        // The events below use SendEvent, so the manager has to be ready; the earlier steps used
        // SendEventAfterInit.
        yield return Wait.Until(() => CorvennaManager.initialized);

        if (CorvennaRemoteConfig.State.mediation_debugger)
            ShowMediationDebugger();
        SendNetworkSdkInfo();
        // When switched off, the listener is not subscribed and no rewarded ad is loaded.
        if (Switches.rewarded_enabled)
            InitRewarded();
        SendBannerRemoteDisabledEvent();
    }

    private void OnMediationInitialised()
    {
        adsSdkInitialized = true;
        // InitRoutine goes on only after this callback, so the unit is watched before its first
        // load.
        if (IsRewardedWatched)
            AdQuality.WatchRewarded(_rewardedVideoAdUnits);
    }

    private static void ShowMediationDebugger() => Mediation.ShowDebugger();

    private static void SendNetworkSdkInfo() =>
        CorvennaManager.SendEvent("networks_info", AdContexts.Networks(Mediation.Networks));

    private static bool IsBannerEnabled() =>
        Switches.use_banner_version_settings ? AdInternals.banner_enabled : Switches.banner_enabled;

    private static void SendBannerRemoteDisabledEvent()
    {
        if (!IsBannerEnabled())
            CorvennaManager.SendEvent("banner_disabled", "Banner disabled in remote config.");
    }

    private static CorvennaAdsPlacments? FindAdsPlacement(string placement) =>
        CorvennaRemoteConfig.State.adsPlacmentSettings?.Find(row => row.placement == placement);

    /// <summary>
    /// A placement without a row, or with no settings at all, is allowed. A row blocks its
    /// placement unless the status is exactly "on".
    /// </summary>
    private static bool DontShowAdsByPlacement(string placement) =>
        FindAdsPlacement(placement) is { status: not nameof(remotePlacmentStatus.on) };

    /// <summary>
    /// The type under which the runtime's state stores the instance.
    /// </summary>
    private sealed class Started
    {
        public CorvennaAds? Instance;
    }
}
