/*
 * Asks the bidding network for a rewarded-video bid and lets the outcome, good or bad, start the
 * first load. InitRoutine calls InitializeBidding before the mediation starts, and InitRewarded
 * later calls RequestBid instead of starting the fetch routine itself.
 */
using Housecat.Publisher.Ads.Bidding;
using Housecat.Publisher.Platform;
using Housecat.Publisher.Startup;

namespace Housecat.Publisher.Ads;

public sealed partial class CorvennaAds
{
    /// <summary>Where the bidding network's adapter looks for a bid, and for the reason there was none.</summary>
    internal const string BidResponseKey = "bid_response";
    internal const string BidErrorKey = "bid_error";

    private const int BidWidth = 320;
    private const int BidHeight = 480;

    private bool _isBiddingEnabled;

    private static IAdBidding Bidding => PublisherBackends.Current.Bidding;

    private void InitializeBidding()
    {
        // An empty app id in the remote config turns bidding off, and InitRewarded then fetches
        // without a bid.
        _isBiddingEnabled = AdInternals.bidding_app_id != "";
        if (!_isBiddingEnabled)
            return;

        Bidding.Initialise(AdInternals.bidding_app_id, richMediaVersions: ["1.0", "2.0", "3.0"]);
        CorvennaManager.SendEventAfterInit("bidding_init", "");
    }

    private void RequestBid() =>
        Bidding.RequestVideoBid(
            AdInternals.bidding_rewarded_id,
            BidWidth,
            BidHeight,
            bid => FetchAfterBid("bidding_rew_loaded", "", BidResponseKey, bid),
            error => FetchAfterBid("bidding_rew_error", $"{error.Code}: {error.Message}", BidErrorKey, error)
        );

    /// <summary>
    /// Both callbacks end here, so a refused bid delays the load but does not prevent it. The extra
    /// applies to the next load of the unit, so it has to be set before the routine starts.
    /// </summary>
    private void FetchAfterBid(string eventName, string context, string key, object outcome)
    {
        CorvennaManager.SendEventAfterInit(eventName, context);
        Mediation.SetRewardedExtra(_rewardedVideoAdUnits, key, outcome);
        StartRoutine(FetchRewardedDelay());
    }
}
