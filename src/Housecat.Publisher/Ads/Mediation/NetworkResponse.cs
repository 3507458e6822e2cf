namespace Housecat.Publisher.Ads.Mediation;

/// <summary>What one network of a waterfall answered.</summary>
public sealed record NetworkResponse(
    string NetworkName,
    AdLoadState LoadState,
    long LatencyMilliseconds,
    AdError? Error = null
);

public enum AdLoadState
{
    NotAttempted,
    Loaded,
    Failed,
}
