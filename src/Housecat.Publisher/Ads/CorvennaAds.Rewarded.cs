/*
 * Runs the cycle of a rewarded ad: fetch, load, show, answer the caller, fetch again.
 * FetchRewardedDelay retries with growing waits until a load callback sets rewardedFetched. Show
 * then stores the caller's callback and hands over to the mediation, whose events settle the
 * result. The fetching, fetched and showing flags are shared by all of these and decide whether a
 * load or a show may begin.
 */
using Housecat.Engine.Routines;
using Housecat.Publisher.Ads.Mediation;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Ads;

public sealed partial class CorvennaAds : IRewardedAdListener
{
    /// <summary>Seconds. A delay that has grown to this stays there for the rest of the run.</summary>
    private const float timeBetweenFetch = 35;
    private const float SecondsPerAttempt = 5;

    /// <summary>
    /// Seconds before the next try, kept between routines and shared by those running together.
    /// </summary>
    private float fetchRewardDelay;

    /// <summary>Attempts since the last ad was loaded.</summary>
    private int rewardedFetchCount;
    private Action<bool>? ShowRewardedCallback;
    /// <summary>
    /// Whether the current show has earned its reward. The reward event sets it, the hidden event
    /// reads it and Show clears it.
    /// </summary>
    private bool rewarded;
    private bool rewardedFetching;
    private bool rewardedFetched;
    private bool rewardedShowing;
    private string rewarded_placement = "";

    public void OnRewardedAdLoadedEvent(AdInfo ad)
    {
        rewardedFetching = false;
        rewardedFetched = true;
        rewardedFetchCount = 0;
        SendAdEvent("rew_loaded", "", ad, AdContexts.Loaded(ad));
        SendWaterfallInfo("waterfall_info_rew_loaded", ad);
    }

    public void OnRewardedAdLoadFailedEvent(AdError error)
    {
        rewardedFetching = rewardedFetched = false;
        CorvennaManager.SendAdEvent("rew_not_loaded", "", AdContexts.Failed(error), batchMode: false);
        SendWaterfallErrorInfo("waterfall_info_rew_not_loaded", error);
        rewarded_placement = "";
    }

    public void OnRewardedAdDisplayFailedEvent(AdError error)
    {
        // An ad that could not be displayed earns nothing, so its caller hears false before
        // another is fetched.
        AnswerCaller(false);
        DiscardAndFetchAgain();
    }

    public void OnRewardedAdReceivedRewardEvent(AdInfo ad)
    {
        // Only noted here; the caller is answered when the ad is hidden.
        rewarded = true;
        SendAdEvent("rew_shown", rewarded_placement, ad, context: rewarded_placement);
    }

    public void OnRewardedAdHiddenEvent(AdInfo ad)
    {
        // rewardedShowing is still true at this point, so a callback that asks for another ad at
        // once is refused.
        AnswerCaller(rewarded);
        SendAdEvent("rew_closed", "", ad, AdContexts.Shown(ad, rewarded_placement));
        // With after_rewarded at 30, an ad closed at second 100 gives 130. If TimeAfterStart is
        // 120, the flag is stored, and from then on TimeAfterStart returns after_start.
        if (Time.Now + CorvennaRemoteConfig.adsConfig.after_rewarded > TimeAfterStart())
            Settings.SetInt(StoredKeys.FirstInstallation, 1);

        // Must be cleared before the fetch, because FetchRewarded does nothing while an ad is
        // showing.
        rewardedShowing = false;
        StartRoutine(FetchRewardedDelay());
    }

    public void OnRewardedAdRevenuePaidEvent(AdInfo ad)
    {
        SendAdEvent("rew_paid", rewarded_placement, ad, AdContexts.Shown(ad, rewarded_placement));
        SendAdInfoAttribution(ad);
        if (Switches.firebase_ads_events_enabled)
            CorvennaPlatformManager.FirebaseAdRevenue(ad.Format, ad.Revenue, ad.NetworkName, ad.AdUnitId);
    }

    public void OnRewardedAdClickedEvent(AdInfo ad) =>
        SendAdEvent("rew_clicked", "", ad, AdContexts.Shown(ad, rewarded_placement));

    private void InitRewarded()
    {
        Mediation.Subscribe(this);
        // With bidding on, the fetch routine starts only once the bid has been answered.
        if (_isBiddingEnabled && AdInternals.bidding_rewarded_id != "")
            RequestBid();
        else
            StartRoutine(FetchRewardedDelay());
    }

    /// <summary>Several of these may run at once; the flags keep them from loading twice.</summary>
    private IEnumerator<Wait> FetchRewardedDelay()
    {
        while (!rewardedFetched)
        {
            // The waits are 0, 5, 10 seconds and so on, one step for each load begun. At 35 the
            // condition fails and the delay is no longer recomputed, even after a load resets the
            // count.
            if (fetchRewardDelay < timeBetweenFetch)
                fetchRewardDelay = rewardedFetchCount * SecondsPerAttempt;

            yield return Wait.RealSeconds(fetchRewardDelay);
            FetchRewarded();
        }
    }

    private void FetchRewarded()
    {
        if (_rewardedVideoAdUnits == "" || rewardedFetched || rewardedFetching || rewardedShowing)
            return;

        CorvennaManager.SendAdEvent("rew_fetch", "", "", batchMode: true);
        // Raised before the load is requested, so that a load callback clears it and is not
        // overwritten afterwards.
        rewardedFetching = true;
        rewardedFetchCount++;
        Mediation.LoadRewarded(_rewardedVideoAdUnits);
    }

    private void DiscardAndFetchAgain()
    {
        rewardedFetched = rewardedShowing = false;
        StartRoutine(FetchRewardedDelay());
    }

    /// <summary>
    /// Asking can change state: a ready ad that the quality SDK has blocked is discarded here and a
    /// new fetch begins.
    /// </summary>
    private bool IsRewardedReady(string placement)
    {
        // A second show would take the place of the first caller's callback.
        if (!adsSdkInitialized || rewardedFetching || rewardedShowing)
            return false;
        if (DontShowAdsByPlacement(placement) || !Mediation.IsRewardedReady(_rewardedVideoAdUnits))
            return false;

        var isBlocked = IsRewardedWatched && AdQuality.IsRewardedBlocked(_rewardedVideoAdUnits);
        if (isBlocked)
            DiscardAndFetchAgain();
        return !isBlocked;
    }

    private void Show(string placement, Action<bool>? callback)
    {
        rewarded_placement = placement;
        rewardedShowing = true;

        // An ad that was blocked on screen may never have been closed, and its caller still waits.
        AnswerCaller(false);
        CorvennaManager.SendAdEvent("rew_start", placement, context: placement, batchMode: false);
        ShowRewardedCallback = callback;
        // Cleared before the show, so that the reward of an earlier ad cannot count for this one.
        rewarded = rewardedFetched = false;
        Mediation.ShowRewarded(_rewardedVideoAdUnits, placement);
    }

    private void AnswerCaller(bool isRewarded)
    {
        // The field is emptied before the call, so one callback is not answered twice, even if it
        // leads back here.
        var callback = ShowRewardedCallback;
        ShowRewardedCallback = null;

        // A caller that throws must not leave the ad showing for the rest of the run.
        Log.Guard(() => callback?.Invoke(isRewarded));
    }

    private bool IsFirstGameInstallation() => Settings.GetInt(StoredKeys.FirstInstallation) == 0;

    /// <summary>
    /// The first-start value applies only while the flag is 0 and the value is positive. With
    /// after_first_start at 0 and after_start at 60, the result is 60.
    /// </summary>
    private int TimeAfterStart()
    {
        var timings = CorvennaRemoteConfig.adsConfig;
        return IsFirstGameInstallation() && timings.after_first_start > 0
            ? timings.after_first_start
            : timings.after_start;
    }
}
