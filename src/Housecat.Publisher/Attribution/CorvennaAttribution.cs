/*
 * Finds out which advertisement led to the installation and passes it to analytics and the ad
 * timings. Init runs SendAttributionRoutine, which waits for CorvennaManager, starts the SDK and
 * asks for its device id. TryToGetAttribution then waits and asks for the attribution, and a
 * network that differs from the known source goes on to SendAttributionToCorvenna. The manager's
 * state links these steps: it holds the source to compare and the device id that is sent along.
 */
using System.Text.Json;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Publisher.Json;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Startup;

namespace Housecat.Publisher.Attribution;

/// <summary>
/// Starts the attribution SDK, asks it once where this installation came from, and reports the answer.
/// </summary>
internal sealed class CorvennaAttribution : Behaviour
{
    /// <summary>Real seconds the SDK gets to find out.</summary>
    private const float AnswerDelay = 5;

    private static IAttributionSdk Sdk => PublisherBackends.Current.Attribution;

    public static void Init()
    {
        var attributionInstance = PersistentObject.Create<CorvennaAttribution>("[Attribution]");
        attributionInstance.StartRoutine(attributionInstance.SendAttributionRoutine());
    }

    private IEnumerator<Wait> SendAttributionRoutine()
    {
        // The app version and device id are read from the manager's state below, so it must be
        // initialised first.
        yield return Wait.Until(() => CorvennaManager.initialized);

        var manager = CorvennaManager.State;
        var appToken = CorvennaRemoteConfig.gameSettings.attribution_id;
        // Added before Start, so that the parameter is in place when the SDK begins to work.
        Sdk.AddGlobalCallbackParameter("app_version", manager.appVersion);
        CorvennaManager.SendEvent("attribution_start", appToken);
        Sdk.Start(
            new AttributionConfig(
                appToken,
                "production",
                manager.deviceId,
                IncludesCostData: true,
                SendsInBackground: true
            )
        );
        Sdk.RequestDeviceId(id =>
        {
            if (string.IsNullOrEmpty(id))
                Log.Info("[Attribution] The device id could not be retrieved.");
            else
                manager.externalDeviceId = id;
        });
        // A routine of its own, so the delay counts from the start of the SDK.
        StartRoutine(TryToGetAttribution());
    }

    private IEnumerator<Wait> TryToGetAttribution()
    {
        yield return Wait.RealSeconds(AnswerDelay);
        Sdk.RequestAttribution(attribution =>
        {
            // There is no second request: without an attribution, nothing is sent in this run.
            if (attribution is null)
            {
                Log.Error("[Attribution] There is no attribution.");
                return;
            }

            Log.Info("[Attribution] Network: " + attribution.Network);
            // An installation whose network is already the known source is not reported again.
            if (CorvennaManager.State.source != attribution.Network)
                SendAttributionToCorvenna(attribution, tryCount: 0);
        });
    }

    private void SendAttributionToCorvenna(InstallAttribution attribution, int tryCount)
    {
        // An unreadable referrer ends the whole report, including the raw event and the ad
        // timings.
        if (OriginOf(attribution) is not var (source, campaign, creative))
            return;

        var deviceId = CorvennaManager.State.externalDeviceId;
        CorvennaManager.SendAttribution(
            source,
            campaign,
            creative,
            attribution.TrackerToken,
            deviceId,
            attribution.AdGroup
        );

        // Carries the attribution's own network and campaign, even where the referrer supplied
        // other values above. An unknown cost is sent as 0.
        var raw = new AttributionRawData(
            deviceId,
            attribution.Network,
            attribution.AdGroup,
            attribution.Campaign,
            attribution.Creative,
            attribution.ClickLabel,
            attribution.TrackerName,
            attribution.TrackerToken,
            attribution.CostType,
            attribution.CostAmount ?? 0,
            attribution.CostCurrency,
            attribution.InstallReferrer,
            tryCount
        );
        CorvennaManager.SendEvent("conversion_data", JsonText.Of(raw));

        // The timings follow the attribution's campaign, not the one read from a referrer.
        CorvennaRemoteConfig.UpdateCampaignTimeSettings(
            CorvennaRemoteConfig.adsConfig.additional_time_settings,
            attribution.Campaign
        );
        CorvennaManager.SendEventAfterInit("ads_timing_config", CorvennaRemoteConfig.statusOfAdsTimeConfig);
    }

    /// <summary>
    /// Without a referrer the attribution's own three values are used. With one, its platform,
    /// campaign group and ad group replace them, and a platform of "unknown" becomes "fb_unknown".
    /// Null means that the referrer was not valid JSON.
    /// </summary>
    private (string Source, string Campaign, string Creative)? OriginOf(InstallAttribution attribution)
    {
        if (attribution.InstallReferrer == "")
            return (attribution.Network, attribution.Campaign, attribution.Creative);

        try
        {
            var referrer = LenientJson.Read<FbInstallReferrerData>(attribution.InstallReferrer);
            var platform = referrer.fb_install_referrer_publisher_platform;
            return (
                platform == "unknown" ? "fb_unknown" : platform,
                referrer.fb_install_referrer_campaign_group_name,
                referrer.fb_install_referrer_adgroup_name
            );
        }
        catch (JsonException error)
        {
            Log.Error("[Attribution] The install referrer cannot be read: " + error.Message);
            return null;
        }
    }
}
