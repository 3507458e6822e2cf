namespace Housecat.Publisher.Ads.Bidding;

/// <summary>Why there was no bid.</summary>
public sealed record BidError(int Code, string Message);
