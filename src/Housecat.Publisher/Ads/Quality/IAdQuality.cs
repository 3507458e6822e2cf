namespace Housecat.Publisher.Ads.Quality;

/// <summary>The SDK that inspects the mediation's ads and blocks bad ones.</summary>
public interface IAdQuality
{
    /// <summary>The time limit is in seconds.</summary>
    void Initialise(string sdkKey, int interstitialTimeLimit, IAdQualityListener listener);

    void WatchRewarded(string adUnitId);

    bool IsRewardedBlocked(string adUnitId);
}
