using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Publisher;
using Housecat.Publisher.Ads;

namespace Housecat.Game.Offers;

/// <summary>The game's way to the publisher's rewarded ads.</summary>
public sealed class AdsService : Behaviour, IGlobalInitializable
{
    private PaidBoxStuffTag? _currentRewardedTarget;

    /// <summary>The ad of a box's item has been watched to the end.</summary>
    public event Action<PaidBoxStuffTag>? OnReceiveReward;

    public void OnInitialize() { }

    /// <summary>
    /// Calls back once: with true when the ad was watched, and at once with false when there is none.
    /// </summary>
    public void ShowRewardAds(string rewardKey, Action<bool>? onResult) => Corvenna.ShowRewarded(rewardKey, onResult);

    public void ShowRewarded(PaidBoxStuffTag targetStuff)
    {
        // A second request would be refused, and its refusal would forget whose ad is showing.
        if (_currentRewardedTarget is not null)
            return;

        _currentRewardedTarget = targetStuff;
        CorvennaAds.ShowRewarded(targetStuff.stuffRewardedId, OnRewardedAdClosed);
    }

    private void OnRewardedAdClosed(bool watched)
    {
        var target = _currentRewardedTarget;
        _currentRewardedTarget = null;
        if (watched && target is not null)
            OnReceiveReward?.Invoke(target);
    }
}
