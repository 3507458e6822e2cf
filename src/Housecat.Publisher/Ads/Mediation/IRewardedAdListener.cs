/*
 * Receives the mediation's rewarded-ad callbacks after Subscribe; CorvennaAds turns them into
 * fetch state, answers to callers and reports.
 */
namespace Housecat.Publisher.Ads.Mediation;

/// <summary>Hears what happens to a rewarded ad.</summary>
public interface IRewardedAdListener
{
    void OnRewardedAdLoadedEvent(AdInfo ad);

    void OnRewardedAdLoadFailedEvent(AdError error);

    void OnRewardedAdDisplayFailedEvent(AdError error);

    /// <summary>
    /// CorvennaAds answers its caller later, at the hidden event.
    /// </summary>
    void OnRewardedAdReceivedRewardEvent(AdInfo ad);

    void OnRewardedAdHiddenEvent(AdInfo ad);

    void OnRewardedAdRevenuePaidEvent(AdInfo ad);

    void OnRewardedAdClickedEvent(AdInfo ad);
}
