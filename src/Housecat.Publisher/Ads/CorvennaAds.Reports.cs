/*
 * Sends ad events to analytics and ad revenue to the attribution SDK for the rewarded callbacks. A
 * paid ad passes through SendAdInfoAttribution, which first raises a stored count for its kind of
 * placement and then sends that count with the revenue.
 */
using Housecat.Publisher.Ads.Mediation;
using Housecat.Publisher.Attribution;
using Housecat.Publisher.Platform;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Ads;

public sealed partial class CorvennaAds
{
    /// <summary>What the attribution SDK calls the mediation.</summary>
    private const string RevenueSource = "mediation";

    /// <summary>
    /// The count last raised, of either kind. It belongs to the current ad only when
    /// CountWatchedAds has just returned true.
    /// </summary>
    private int watchedAdsCounter;

    private static void SendAdEvent(string eventName, string placement, AdInfo ad, string context) =>
        CorvennaManager.SendAdEvent(
            eventName,
            placement,
            ad.NetworkName,
            ad.NetworkPlacement,
            ad.Revenue,
            context,
            batchMode: false
        );

    private static void SendWaterfallInfo(string eventName, AdInfo ad) =>
        CorvennaManager.SendEvent(eventName, AdContexts.Responses(ad.Waterfall));

    private static void SendWaterfallErrorInfo(string eventName, AdError error) =>
        CorvennaManager.SendEvent(eventName, AdContexts.Responses(error.Waterfall));

    /// <summary>
    /// Matches anywhere in the name and ignores case, so "Main_Rewarded" contains "rewarded".
    /// </summary>
    private static bool FindAdsWatchedCounter(string keyword, string data) =>
        data.Contains(keyword, StringComparison.OrdinalIgnoreCase);

    private void SendAdInfoAttribution(AdInfo ad)
    {
        // Null when the placement names neither kind, so that a count left from an earlier ad is
        // not sent.
        int? impressions = CountWatchedAds(ad.Placement) ? watchedAdsCounter : null;
        PublisherBackends.Current.Attribution.TrackAdRevenue(
            new AdRevenue(RevenueSource, ad.Revenue, "USD", ad.NetworkName, ad.Placement, impressions)
        );
    }

    private bool CountWatchedAds(string placement)
    {
        // The order matters for a name that holds both words: "rewarded_interstitial" counts as
        // rewarded only.
        if (FindAdsWatchedCounter("rewarded", placement))
            watchedAdsCounter = IncreaseWatchedAdsCounter(StoredKeys.WatchedRewarded);
        else if (FindAdsWatchedCounter("interstitial", placement))
            watchedAdsCounter = IncreaseWatchedAdsCounter(StoredKeys.WatchedInterstitial);
        else
            return false;
        return true;
    }

    private int IncreaseWatchedAdsCounter(string counterName)
    {
        // A stored 4 becomes 5, which is written, flushed and returned, so the count carries on in
        // the next run.
        var count = Settings.GetInt(counterName) + 1;
        Settings.SetInt(counterName, count);
        Settings.Flush();
        return count;
    }
}
