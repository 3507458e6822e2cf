namespace Housecat.Publisher.Ads.Bidding;

/// <summary>The SDK of a network that bids for an ad slot before the mediation fills it.</summary>
public interface IAdBidding
{
    /// <summary>Starts it under the mediation, declaring the given versions as a custom rich-media policy.</summary>
    void Initialise(string appId, IReadOnlyList<string> richMediaVersions);

    /// <summary>The bid means something only to this network's adapter in the mediation.</summary>
    void RequestVideoBid(string slotId, int width, int height, Action<object> onBid, Action<BidError> onError);
}
