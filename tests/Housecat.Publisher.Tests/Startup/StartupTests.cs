/*
 * Checks what start-up records, announces and waits for, and what continues afterwards: sessions,
 * pings and the saved settings file. Tests prepare a TestSdk's store, files or scripted platform
 * first, because start-up reads them, and then look at the store and at the events the platform
 * received. Some call Corvenna.Init and run frames themselves instead of using Start, in order to
 * stop halfway.
 */
using Housecat.Publisher.Startup;
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.Startup;

public sealed class StartupTests
{
    [Fact]
    public void The_first_run_is_recorded_and_announced_once_however_often_it_is_started()
    {
        using var sdk = new TestSdk(
            """{"game_settings":{"facebook_id":"1","live_version":"9","brimlark_host":"cloud"}}"""
        );
        // Start initialises a second time, yet the start count must stay 1 and "app_start" be sent
        // once.
        Corvenna.Init();
        sdk.Start();

        Assert.Equal(1, sdk.Store.GetInt("corvenna_game_start_count"));
        Assert.Equal(1_700_000_000, sdk.Store.GetInt("corvenna_init_install_time"));
        Assert.Equal("1.2.3", sdk.Store.GetString("corvenna_init_app_version"));
        Assert.Equal(
            ("device-id", "9", "cloud"),
            (Corvenna.info.deviceId, Corvenna.info.liveVersion, Corvenna.BrimlarkHost)
        );
        Assert.Equal(
            ["app_start", "app_store", "fcm_token", "ads_timing_config"],
            sdk.Platform.Events.Take(4).Select(sent => sent.Name)
        );
        Assert.Matches(@"^27-01-2025; Load time: \d+ms$", sdk.Only("app_start").Context);
        Assert.Contains("social", sdk.Platform.Calls);
    }

    [Fact]
    public void An_older_installation_keeps_its_first_version_and_time_under_the_new_keys()
    {
        using var sdk = new TestSdk();
        // These are the old keys. Start-up must move their values to the new keys and remove them,
        // instead of recording this run's "1.2.3" and the present time as the first.
        sdk.Store.SetString("first_game_install_version", "0.9");
        sdk.Store.SetInt("first_game_install_time", 1234);
        sdk.Start();

        Assert.Equal("0.9", sdk.Store.GetString("corvenna_init_app_version"));
        Assert.False(sdk.Store.Has("first_game_install_version"));
        Assert.False(sdk.Store.Has("first_game_install_time"));
        Assert.Equal(("1.2.3", "1234"), (sdk.Only("app_start")["init_app_ver"], sdk.Only("app_start")["init_ts"]));
    }

    [Fact]
    public void Start_up_waits_for_consent_and_the_advertising_id_and_survives_failing_to_read_it()
    {
        using var sdk = new TestSdk();
        // In lower case "done" does not count as consent, so start-up waits until the callback
        // below brings "Done".
        sdk.Platform.ConsentStatus = "done";
        sdk.Platform.ReadAdvertisingId = () => throw new InvalidOperationException("no id");
        Corvenna.Init();
        // This event is kept until start-up is over and then carries the level set on the next
        // line. The "level_start" of that line is not kept, as the last check shows.
        CorvennaManager.SendEventAfterInit("patient", "");
        Corvenna.LevelStart(3, "");
        sdk.RunSeconds(2);
        Assert.False(Corvenna.initialized);

        // Set before consent arrives, so that the search for the id is then the one thing still
        // holding start-up back. Once it ends, reading the id throws, and the empty Guid is sent
        // in its place.
        sdk.Platform.IsFindingAdvertisingId = true;
        CorvennaManager.GooleCMPCallback("Done");
        sdk.RunSeconds(2);
        Assert.False(Corvenna.initialized);

        sdk.Platform.IsFindingAdvertisingId = false;
        sdk.RunSeconds(0.5f);
        Assert.Equal(("3", Guid.Empty.ToString()), (sdk.Only("patient")["level"], sdk.Only("patient")["device_idfa"]));
        Assert.Empty(sdk.Platform.Named("level_start"));
    }

    /// <summary>
    /// The limit is 120 seconds inclusive: 119 keep the session, 120 begin a second one. Without
    /// consent start-up never finishes, so even a long break leaves "session-0" and no "app_start".
    /// </summary>
    [Theory]
    [InlineData("Done", 119, "session-1", 1)]
    [InlineData("Done", 120, "session-2", 2)]
    [InlineData("Refused", 120, "session-0", 0)]
    public void Only_a_long_break_after_start_up_counts_as_a_new_start(
        string consent,
        int seconds,
        string session,
        int starts
    )
    {
        var clock = new ManualClock();
        using var sdk = new TestSdk(clock: clock);
        sdk.Platform.ConsentStatus = consent;
        Corvenna.Init();
        sdk.RunSeconds(1);

        sdk.Runtime.Application.SetFocus(false);
        // Only the wall clock moves and no frame runs, so the length of the break must be taken
        // from that clock.
        clock.UnixSeconds += seconds;
        sdk.Runtime.Application.SetFocus(true);

        Assert.Equal(session, sdk.Platform.SessionId);
        Assert.Equal(starts, sdk.Platform.Named("app_start").Count);
    }

    [Fact]
    public void Pings_carry_each_seconds_frame_rate_for_the_level_then_running_even_while_paused()
    {
        using var sdk = new TestSdk();
        sdk.Store.SetInt("corvenna_play_time", 100);
        sdk.Start();
        // Game time stands still from here on, so pings and play time must follow real time.
        sdk.Runtime.Time.TimeScale = 0;

        sdk.RunSeconds(6.5f);
        Corvenna.LevelStart(4, "");
        sdk.RunSeconds(41);

        var pings = sdk.Platform.Named("ping");
        // Changing the level after 6.5 seconds splits the samples, so six belong to level 0 and
        // the later ones to level 4. The 45 samples sent are fewer than the 47 whole seconds added
        // to the play time (100 + 47 = 147), as the last two await the next ping.
        Assert.Equal(
            [("0", 6), ("4", 19), ("4", 20)],
            pings.Select(ping => (ping["level"], ping.Fps.Split(',').Length))
        );
        Assert.Matches(@"^\[(59|60)(,59|,60)+\]$", pings[0].Fps);
        Assert.Equal(147, sdk.Store.GetInt("corvenna_play_time"));
    }

    /// <summary>
    /// With a stored id the file is ignored, level included. The third file breaks off in the
    /// middle, so nothing is taken from it, not even its readable "old", and the platform's id is
    /// used.
    /// </summary>
    [Theory]
    [InlineData(null, """{"deviceId":"old","source":"ad","level":7,"registeredSKAD":true}""", "old", 7)]
    [InlineData("kept", """{"deviceId":"old","level":7}""", "kept", 0)]
    [InlineData(null, """{"deviceId":"old","level":""", "device-id", 0)]
    public void The_settings_file_restores_only_a_store_that_lost_its_device_id(
        string? stored,
        string file,
        string deviceId,
        int level
    )
    {
        using var sdk = new TestSdk();
        if (stored is not null)
            sdk.Store.SetString("corvenna_deviceId", stored);
        sdk.Files.WriteText("CorvennaSettings.json", file);
        sdk.Start();
        Assert.Equal((deviceId, level), (Corvenna.info.deviceId, sdk.Store.GetInt("corvenna_level")));

        // A change after start-up must reach the file again, under whichever device id was settled
        // on.
        Corvenna.LevelStart(8, "");
        sdk.RunFrames();
        var saved = sdk.Files.ReadText("CorvennaSettings.json");
        Assert.StartsWith($$"""{"deviceId":"{{deviceId}}",""", saved);
        Assert.Contains("\"level\":8,", saved);
    }
}
