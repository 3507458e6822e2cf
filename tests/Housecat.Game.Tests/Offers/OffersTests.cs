using Housecat.Content;
using Housecat.Game.Application.Services;
using Housecat.Game.Offers;
using Housecat.Publisher;
using Housecat.Publisher.Platform;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Game.Tests.Offers;

public sealed class OffersTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly ScriptedPlatform _platform = new() { EmbeddedConfig = ScriptedMediation.Config };
    private readonly ScriptedMediation _mediation = new();
    private readonly List<PaidBoxStuffTag> _rewards = [];
    private readonly AdsService _ads;

    public OffersTests()
    {
        // The scripted backends go in before Prepare, so that the game starts up with them in
        // place. AdsService is resolved last, once an ad is ready.
        PublisherBackends.Current.Platform = _platform;
        PublisherBackends.Current.Mediation = _mediation;
        HousecatGame.Prepare(_test.Runtime);
        _test.Runtime.Scenes.Register("Empty", _ => { });
        _test.Runtime.Scenes.Load("Empty");
        _test.RunUntil(() => Corvenna.RewardedAvailable("box"), withinSeconds: 1);
        _ads = _test.Runtime.Container.Resolve<AdsService>();
        _ads.OnReceiveReward += _rewards.Add;
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_games_events_reach_the_platform_with_the_current_phase()
    {
        // Drops events sent during start-up, so the list below holds just the seven calls made
        // here.
        _platform.Events.Clear();
        Analytics.LevelStart(2);
        Analytics.TaskStart(2, "Say \"meow\"");
        Analytics.TaskEnd(2, "Nap");
        Analytics.CrossPromoClick("Dog");
        Analytics.SoftIncome(5, 50, "task_complete");
        Analytics.LevelFailed(2);
        Analytics.LevelComplete(2);

        // Name and context are joined by a space, so an event without context ends in one. The
        // level is not part of this text and is checked separately below.
        Assert.Equal(
            [
                "level_start ",
                """progression_start {"world":"phase_2","stage":"Say \"meow\"","seq":0}""",
                """progression_completed {"world":"phase_2","stage":"Nap","seq":0,"duration":0}""",
                """promo_click {"promo_target_app_name":"Dog"}""",
                """soft_income {"amount":5,"total":50,"place":"task_complete"}""",
                "level_fail ",
                "level_complete ",
            ],
            _platform.Events.Select(sent => $"{sent.Name} {sent.Context}")
        );
        Assert.All(_platform.Events, sent => Assert.Equal("2", sent["level"]));
        Assert.Equal("main_menu", _platform.Named("promo_click")[0]["placement"]);
    }

    [Fact]
    public void The_load_is_reported_once_a_run()
    {
        Analytics.GameLoaded();
        Analytics.GameLoaded();

        // The load time varies between runs, so only its form is matched. Single fails if the
        // second call sends another event.
        Assert.Matches(
            """^{"load_time": "\d+","session_nr": "1"}$""",
            Assert.Single(_platform.Named("game_start")).Context
        );
    }

    [Fact]
    public void Only_the_box_whose_ad_was_watched_is_rewarded()
    {
        var banana = new PaidBoxStuffTag { stuffRewardedId = "banana" };
        var bat = new PaidBoxStuffTag { stuffRewardedId = "bat" };
        _ads.ShowRewarded(bat);
        _mediation.Close(watched: false);
        // Asked for straight after an unwatched ad closes, this request is not shown; the two
        // frames let the next one through. The later request for bat comes while banana's ad is
        // open and is not shown either, so four requests give two placements.
        _ads.ShowRewarded(bat);
        _test.RunFrames(2);

        _ads.ShowRewarded(banana);
        _ads.ShowRewarded(bat);
        _mediation.Close(watched: true);

        Assert.Equal(["bat", "banana"], _mediation.ShownPlacements);
        Assert.Same(banana, Assert.Single(_rewards));
    }

    [Fact]
    public void An_ad_asked_for_by_key_answers_its_caller_alone()
    {
        var answers = new List<bool>();
        _ads.ShowRewardAds("double", answers.Add);
        _mediation.Close(watched: true);

        Assert.Equal([true], answers);
        // The answer goes to the callback alone; the shared reward event, which would open boxes,
        // stays silent.
        Assert.Empty(_rewards);
    }
}
