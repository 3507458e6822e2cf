/*
 * Connects the ad-quality SDK to the rewarded ads: it starts the SDK, reports its verdicts and
 * replaces a blocked ad. InitRoutine calls InitializeAdQuality and, if the SDK is enabled, holds
 * back the mediation until the completion callback arrives.
 */
using Housecat.Publisher.Ads.Quality;
using Housecat.Publisher.Platform;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Ads;

public sealed partial class CorvennaAds : IAdQualityListener
{
    private bool _isAdQualityEnabled;
    private bool _isAdQualityInitialized;

    private static IAdQuality AdQuality => PublisherBackends.Current.AdQuality;

    private bool IsRewardedWatched => _isAdQualityEnabled && AdInternals.adquality_rewarded_watch;

    public void OnAdQualityInitializationComplete(string? error)
    {
        // Set after an error too, since InitRoutine waits for this flag and would otherwise never
        // reach the mediation.
        _isAdQualityInitialized = true;
        CorvennaManager.SendEventAfterInit(
            string.IsNullOrEmpty(error) ? "adquality_init" : "adquality_init_error",
            error ?? ""
        );
    }

    public void OnAdBlockedEventHandler(AdIncident incident)
    {
        if (!_isAdQualityEnabled || incident.Format != AdFormat.Rewarded)
            return;

        CorvennaManager.SendEvent("adquality_rew_blocked", "");
        // The waiting caller is not answered here. The hidden event does that, or else the next
        // Show.
        DiscardAndFetchAgain();
    }

    public void OnAdAnalyzedEventHandler(AdIncident incident)
    {
        if (_isAdQualityEnabled && incident.Format == AdFormat.Rewarded)
            CorvennaManager.SendEvent("adquality_rew_analyzed", "");
    }

    private void InitializeAdQuality()
    {
        // One switch decides whether the ads settings or the general game settings say if the SDK
        // runs.
        _isAdQualityEnabled = Switches.use_adquality_version_settings
            ? AdInternals.adquality_enabled
            : Switches.adquality_enabled;
        if (_isAdQualityEnabled)
            AdQuality.Initialise(
                PublisherSettings.Current.adQualitySdkKey,
                AdInternals.adquality_inter_ad_time_limit,
                this
            );
        else
            CorvennaManager.SendEventAfterInit("adquality_disabled", "");
    }
}
