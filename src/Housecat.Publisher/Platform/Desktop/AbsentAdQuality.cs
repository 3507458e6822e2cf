using Housecat.Publisher.Ads.Quality;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>With no ads to watch on a desktop, this never starts.</summary>
internal sealed class AbsentAdQuality : IAdQuality
{
    public void Initialise(string sdkKey, int interstitialTimeLimit, IAdQualityListener listener) { }

    public void WatchRewarded(string adUnitId) { }

    public bool IsRewardedBlocked(string adUnitId) => false;
}
