using Housecat.Publisher.Ads.Bidding;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>Nobody bids for a desktop's ad slots: every request fails.</summary>
internal sealed class AbsentBidding : IAdBidding
{
    public void Initialise(string appId, IReadOnlyList<string> richMediaVersions) { }

    public void RequestVideoBid(string slotId, int width, int height, Action<object> onBid, Action<BidError> onError) =>
        onError(new BidError(Code: -1, "There is no bidding network on this platform."));
}
