/*
 * Checks the events the publisher sends: their exact text, their limits and the switches that
 * silence them. Each test starts a TestSdk, makes the public calls and reads back what the
 * scripted platform and attribution received. Contexts are compared as raw text, so the order of
 * keys and the escaping are part of what is tested.
 */
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.Events;

public sealed class EventTests
{
    [Fact]
    public void The_envelope_has_its_keys_in_order()
    {
        using var sdk = new TestSdk().Start();
        Corvenna.StageStart(2, 5, "hello");

        // The literal is wrapped for reading only, and its line breaks are removed before the
        // comparison. The ampersand in the store's name has to go out as it is, although the
        // default encoder of System.Text.Json would escape it.
        Assert.Equal(
            """
            {"level":2,"stage":5,"context":"hello","app_ver":"1.2.3","device":"model","device_id":"device-id",
            "device_idfa":"advertising-id","device_os":"system","source":"","campaign":"","creative":"","tracker":"",
            "external_device_id":"","source_app_id":"","placement":"","ad_network":"","network_placement_id":"",
            "init_app_ver":"1.2.3","init_ts":1700000000,"bundle_id":"com.corvenna.housecat","play_time":0,"revenue":0,
            "install_store":"corner shop & co","batch_mode":true}
            """.ReplaceLineEndings(""),
            sdk.Only("stage_start").Json
        );
    }

    [Fact]
    public void Texts_in_a_context_are_escaped()
    {
        using var sdk = new TestSdk().Start();
        Corvenna.HardOutcome(50, 1250, "a\"b");
        Corvenna.SendEventPromoShow("a\\b", "menu");
        Corvenna.ProgressionFailed("w", "a\nb", 3);

        Assert.Equal("""{"amount":50,"total":1250,"place":"a\"b"}""", sdk.Only("hard_outcome").Context);
        Assert.Equal("""{"promo_target_app_name":"a\\b"}""", sdk.Only("promo_show").Context);
        // In a raw literal \n is a backslash and an n, so the line break of the input must arrive
        // escaped.
        Assert.Equal("""{"world":"w","stage":"a\nb","seq":3}""", sdk.Only("progression_failed").Context);
    }

    /// <summary>
    /// Up to 10,000 characters pass unchanged. Anything longer is cut there and gets 41 more:
    /// 10,000 + 41 = 10,041. The cat takes two chars, so 9,999 + 2 is one too many and the cut
    /// falls between its halves.
    /// </summary>
    [Theory]
    [InlineData(10000, "", 10000)]
    [InlineData(10001, "", 10041)]
    [InlineData(9999, "\U0001F408", 10041)]
    public void A_long_context_is_cut_even_through_a_character(int length, string tail, int sentLength)
    {
        using var sdk = new TestSdk().Start();
        Corvenna.SendEvent("long", new string('x', length) + tail);

        Assert.Equal(sentLength, sdk.Only("long").Context.Length);
    }

    [Theory]
    [InlineData("events_disable_custom", "level_fail")]
    [InlineData("events_disable_all", "")]
    [InlineData("neither", "custom,custom,level_fail")]
    public void Remote_switches_silence_events(string name, string sent)
    {
        using var sdk = new TestSdk($$$"""{"internals":{"{{{name}}}":true}}""").Start();
        // Drops the events sent during start-up, so that only those of the calls below are
        // compared.
        sdk.Platform.Events.Clear();
        Corvenna.SendEvent("custom", "");
        Corvenna.SendEvent("custom", 1, 2, "");
        // An event without a name is never sent, so even with neither switch three of the four
        // calls arrive.
        Corvenna.SendEvent("", "");
        Corvenna.LevelFail(1, "");

        Assert.Equal(sent, string.Join(',', sdk.Platform.Events.Select(each => each.Name)));
    }

    [Fact]
    public void A_completed_level_is_reported_to_the_partners_that_asked_for_it()
    {
        using var sdk = new TestSdk("""{"game_settings":{"firebase_level_end":5}}""").Start();
        // Level 5 has two entries and the first one counts. Its token is empty, so nothing is
        // tracked and "shadowed" is not tried. Level 4 has no entry, which leaves only "six" for
        // level 6.
        CorvennaRemoteConfig.State.parsedEndTokens.AddRange([new(5, ""), new(5, "shadowed"), new(6, "six")]);
        for (var level = 4; level <= 6; level++)
            Corvenna.LevelComplete(level, "");

        Assert.Equal(["six 6"], sdk.Attribution.Tracked);
        // The configured level has to match exactly: of 4, 5 and 6 only 5 is reported.
        Assert.Equal(["level end 5"], sdk.Platform.Calls.Where(call => call.StartsWith("level end")));
    }

    [Fact]
    public void Exceptions_are_sent_once_each_and_at_most_every_five_seconds()
    {
        using var sdk = new TestSdk().Start();
        sdk.RunSeconds(6);
        sdk.Runtime.Log.Error("no exception");
        sdk.Runtime.Log.Exception(new FormatException("first"));
        // Running frames after an error was logged throws in the test runtime, so this is expected
        // here. The exception must have been reported all the same.
        Assert.Throws<InvalidOperationException>(() => sdk.RunFrames());
        Assert.Contains("\"exception\":\"FormatException: first\"", sdk.Only("engine_exception").Context);

        Corvenna.LogException("again", "here");
        Corvenna.LogException("again", "here");
        sdk.RunSeconds(6);
        sdk.Only("engine_exception");

        Corvenna.LogException("long", new string('x', 20000));
        var reports = sdk.Platform.Named("engine_exception");
        // The first exception, "again" once although it was logged twice, and the long one.
        Assert.Equal(3, reports.Count);
        // Scene name, message and the last quoted text share 9,000 characters. With a scene name
        // of ten characters, 9,000 - 10 - 4 = 8,986 of the 20,000 are left.
        Assert.Equal(9000 - sdk.Scene.Name.Length - "long".Length, reports[2].Context.Split('"')[^2].Length);
    }
}
