namespace Housecat.Publisher.Ads.Quality;

/// <summary>An ad that was inspected or blocked.</summary>
public readonly record struct AdIncident(AdFormat Format);

public enum AdFormat
{
    Banner = 1,
    Interstitial = 2,
    Rewarded = 4,
}
