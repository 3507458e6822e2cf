/*
 * Brings the ad-quality SDK's start result and verdicts to CorvennaAds, whose start waits for the
 * first.
 */
namespace Housecat.Publisher.Ads.Quality;

/// <summary>Hears the ad-quality SDK's verdicts.</summary>
public interface IAdQualityListener
{
    void OnAdQualityInitializationComplete(string? error);

    void OnAdBlockedEventHandler(AdIncident incident);

    void OnAdAnalyzedEventHandler(AdIncident incident);
}
