/*
 * Drives rewarded ads through the publisher's public calls while scripted backends play the ad
 * network, the bidding and the ad quality service. A test builds a TestSdk with a configuration,
 * swaps in further backends where it needs them, and only then starts it, since start-up already
 * uses them. Ads end when the test closes them or raises a listener event, and the effects are
 * read from the callers' answers, the events sent and the number of loads. Work that is put off to
 * later frames needs RunFrames before it can be checked.
 */
using Housecat.Publisher.Ads;
using Housecat.Publisher.Ads.Bidding;
using Housecat.Publisher.Ads.Quality;
using Housecat.Publisher.Platform;
using Housecat.Publisher.Tests.Fixtures;
using Housecat.Testing.Publishing;

namespace Housecat.Publisher.Tests.Ads;

public sealed class RewardedAdTests
{
    /// <summary>
    /// Collects what the callers are told. The test framework builds a new instance for every case,
    /// so it starts out empty.
    /// </summary>
    private readonly List<bool> _answers = [];

    [Fact]
    public void Failed_loads_back_off_to_35_seconds_and_stay_there()
    {
        using var sdk = new TestSdk(ScriptedMediation.Config);
        sdk.Mediation.HasAds = false;
        Corvenna.Init();
        // Each failure adds five seconds to the wait until 35 is reached. The ninth value shows
        // that the wait grows no further.
        Assert.Equal([0, 5, 10, 15, 20, 25, 30, 35, 35], Enumerable.Range(0, 9).Select(_ => SecondsToNextLoad(sdk)));
        Assert.Equal(
            """[{"network_name":"net","ad_load_state":"Failed","latency":"30","error_code":"Busy","error_message":"say \"later\""}]""",
            sdk.Platform.Named("waterfall_info_rew_not_loaded")[0].Context
        );

        // This load succeeds, and its ad is shown and watched. The next load still takes 35
        // seconds, so a success does not bring the wait back to zero.
        sdk.Mediation.HasAds = true;
        SecondsToNextLoad(sdk);
        Corvenna.ShowRewarded("box", null);
        sdk.Mediation.Close(watched: true);
        Assert.Equal(35, SecondsToNextLoad(sdk));
    }

    [Theory]
    [InlineData("watched", true)]
    [InlineData("skipped", false)]
    [InlineData("failed", false)]
    public void The_caller_is_answered_exactly_once_and_the_next_ad_loads(string ending, bool answer)
    {
        using var sdk = new TestSdk(ScriptedMediation.Config).Start();
        Corvenna.ShowRewarded("box", _answers.Add);
        Assert.Empty(_answers);

        if (ending == "failed")
            sdk.Mediation.Listener.OnRewardedAdDisplayFailedEvent(ScriptedMediation.NoFill);
        else
            sdk.Mediation.Close(watched: ending == "watched");
        // A second close for an ad that is already over, this time with a reward. It must not add
        // an answer or turn a refusal into a reward.
        sdk.Mediation.Close(watched: true);
        sdk.RunFrames(2);
        Assert.Equal([answer], _answers);

        Corvenna.ShowRewarded("box", _answers.Add);
        sdk.Mediation.Close(watched: false);
        Assert.Equal([answer, false], _answers);
        // Two loads have served two shows, so the first ad was replaced without being asked for.
        // No frames are run after the second close before this count.
        Assert.Equal((2, 2), (sdk.Mediation.Loads, sdk.Mediation.ShownPlacements.Count));
    }

    [Fact]
    public void A_request_during_an_ad_is_refused_and_leaves_the_first_its_reward()
    {
        using var sdk = new TestSdk(ScriptedMediation.Config).Start();
        var first = new List<bool>();
        Corvenna.ShowRewarded("box", first.Add);
        Corvenna.ShowRewarded("box", _answers.Add);
        // The refused request must not take over the callback of the running ad: the close still
        // answers the first caller.
        sdk.Mediation.Close(watched: true);

        Assert.Equal([true], first);
        Assert.Equal([false], _answers);
    }

    /// <summary>
    /// Without an ad unit, or with rewarded ads switched off, there is no ad. Once placements are
    /// listed, the status is compared by exact case, so "On" does not enable "box" while "on" does.
    /// Names are case-sensitive too: "Box" being off says nothing about "box", and a placement that
    /// is not listed is allowed.
    /// </summary>
    [Theory]
    [InlineData("""{}""", false)]
    [InlineData("""{"ad_internals":{"rewarded_id":"unit"},"internals":{"rewarded_enabled":false}}""", false)]
    [InlineData(
        """{"ad_internals":{"rewarded_id":"unit"},"ads_placements":[{"placement":"box","status":"On"}]}""",
        false
    )]
    [InlineData(
        """{"ad_internals":{"rewarded_id":"unit"},"ads_placements":[{"placement":"box","status":"on"}]}""",
        true
    )]
    [InlineData(
        """{"ad_internals":{"rewarded_id":"unit"},"ads_placements":[{"placement":"Box","status":"off"}]}""",
        true
    )]
    public void The_configuration_decides_whether_a_placement_has_an_ad(string config, bool hasAd)
    {
        using var sdk = new TestSdk(config).Start();
        Corvenna.RewardedButtonActive("box");
        Corvenna.ShowRewarded("box", _answers.Add);

        Assert.Equal("box", sdk.Only(hasAd ? "rew_pre" : "rew_nofill")["placement"]);
        Assert.Equal(hasAd ? [] : [false], _answers);
        Assert.Equal(hasAd, sdk.Mediation.ShownPlacements.Count == 1);
    }

    [Theory]
    [InlineData("Rewarded_double", 5)]
    [InlineData("box", null)]
    public void Revenue_is_reported_and_counted_by_the_placements_name(string placement, int? impressions)
    {
        using var sdk = new TestSdk(ScriptedMediation.Config).Start();
        // Four ads were watched before, so the placement that is counted reports this one as the
        // fifth. For "box" the revenue goes out without a count.
        sdk.Store.SetInt("WATCHED_REWARDED_AD_COUNTER", 4);
        Corvenna.ShowRewarded(placement, null);
        sdk.Mediation.Listener.OnRewardedAdRevenuePaidEvent(sdk.Mediation.Ad);
        sdk.Mediation.Close(watched: true);

        var paid = sdk.Only("rew_paid");
        Assert.Equal(
            (placement, "net", "0.25", "false"),
            (paid["placement"], paid["ad_network"], paid["revenue"], paid["batch_mode"])
        );
        Assert.EndsWith("\"revenue_cpm\":\"25000\"}", paid.Context);
        Assert.Equal(impressions, Assert.Single(sdk.Attribution.Revenues).Impressions);
        Assert.Contains("revenue REWARDED 0.25 net unit", sdk.Platform.Calls);
        Assert.Equal(1, sdk.Store.GetInt("firstInstallation"));
    }

    [Theory]
    [InlineData(true, "bidding_rew_loaded", "", CorvennaAds.BidResponseKey)]
    [InlineData(false, "bidding_rew_error", "7: dear", CorvennaAds.BidErrorKey)]
    public void The_first_load_waits_for_the_bid_and_carries_its_outcome(
        bool wins,
        string eventName,
        string context,
        string key
    )
    {
        using var sdk = new TestSdk(
            """{"ad_internals":{"rewarded_id":"unit","bidding_app_id":"app","bidding_rewarded_id":"slot"}}"""
        );
        var bidding = new ScriptedBidding();
        PublisherBackends.Current.Bidding = bidding;
        sdk.Start();
        // The bid is still open, and until it is answered no ad may be requested.
        Assert.Equal(0, sdk.Mediation.Loads);

        // Start has requested the bid by now, which is what sets Answer. Both outcomes let the
        // load go ahead, and only the key of the extra passed along tells them apart.
        bidding.Answer!(wins);
        sdk.RunFrames(2);
        Assert.Equal(context, sdk.Only(eventName).Context);
        Assert.Equal([key], sdk.Mediation.Extras.Keys);
        Assert.True(Corvenna.RewardedAvailable("box"));
    }

    [Fact]
    public void Ad_quality_starts_first_and_an_ad_it_blocks_is_replaced()
    {
        using var sdk = new TestSdk(
            """{"internals":{"adquality_enabled":true},"ad_internals":{"rewarded_id":"unit","adquality_rewarded_watch":true}}"""
        );
        var quality = new ScriptedQuality();
        PublisherBackends.Current.AdQuality = quality;
        sdk.Start();
        // The mediation has to wait until the quality service reports back, which the test does by
        // hand in the next step.
        Assert.False(sdk.Mediation.IsInitialised);

        quality.Listener!.OnAdQualityInitializationComplete(null);
        sdk.RunFrames(3);
        // Asking for a blocked ad says there is none and makes the game load another. Blocking is
        // switched off again before the frames run, so the replacement can pass, which makes two
        // loads in all.
        quality.IsBlocking = true;
        Assert.False(Corvenna.RewardedAvailable("box"));
        quality.IsBlocking = false;
        sdk.RunFrames(2);
        Assert.Equal(("unit", 2), (quality.Watched, sdk.Mediation.Loads));

        Corvenna.ShowRewarded("box", _answers.Add);
        // Here the ad is blocked while it is showing. The caller gets false at that point, and the
        // next request is served by a new ad and answered true.
        quality.Listener.OnAdBlockedEventHandler(new AdIncident(AdFormat.Rewarded));
        sdk.RunFrames(2);
        Corvenna.ShowRewarded("box", _answers.Add);
        sdk.Mediation.Close(watched: true);
        Assert.Equal([false, true], _answers);
    }

    /// <summary>
    /// Runs the game until one more load is requested and returns the time that took, counted from
    /// this call and not from the previous load. Rounding hides the length of a frame, and the
    /// limit of 40 seconds leaves room above the longest wait of 35.
    /// </summary>
    private static int SecondsToNextLoad(TestSdk sdk)
    {
        var loads = sdk.Mediation.Loads;
        return (int)MathF.Round(sdk.RunUntil(() => sdk.Mediation.Loads > loads, withinSeconds: 40));
    }

    private sealed class ScriptedBidding : IAdBidding
    {
        public Action<bool>? Answer { get; private set; }

        public void Initialise(string appId, IReadOnlyList<string> richMediaVersions) { }

        /// <summary>
        /// Keeps the answer back until the test gives it. Both callbacks can be handed the same
        /// BidError because an Action&lt;object&gt; also accepts one; a refused bid becomes "7:
        /// dear" in the event.
        /// </summary>
        public void RequestVideoBid(
            string slotId,
            int width,
            int height,
            Action<object> onBid,
            Action<BidError> onError
        ) => Answer = wins => (wins ? onBid : onError)(new BidError(7, "dear"));
    }

    private sealed class ScriptedQuality : IAdQuality
    {
        public IAdQualityListener? Listener { get; private set; }
        public string? Watched { get; private set; }
        public bool IsBlocking { get; set; }

        public void Initialise(string sdkKey, int interstitialTimeLimit, IAdQualityListener listener) =>
            Listener = listener;

        public void WatchRewarded(string adUnitId) => Watched = adUnitId;

        public bool IsRewardedBlocked(string adUnitId) => IsBlocking;
    }
}
