/*
 * Checks how the remote configuration is fetched, cached and refused, against a real server on
 * loopback. A first request, bearing the token, yields the country and the address of the
 * document, and a second fetches the document itself. Tests script either answer, start a TestSdk
 * and look at the resulting timings, the recorded requests and the log. Failures share one helper,
 * which also checks that the log gives nothing private away.
 */
using Housecat.Engine.Logging;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Storage;
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.RemoteConfig;

public sealed class FetchTests : IDisposable
{
    /// <summary>
    /// Mixes good and bad members on purpose. Only "5:abc" is a well-formed token, "soon" is no
    /// number, and "12" is a number in quotes that is accepted. The tier "bare" names no country,
    /// while "andes" and "late" both name Peru, one of them in capitals.
    /// </summary>
    private const string Document = """
        {"version":"2.0","game_settings":{"attribution_level_end_tokens":["5:abc","x:def","7","8:a:b"]},
         "ad_config":{"after_start":11,"after_rewarded":"soon","between_interstitial":"12",
          "additional_time_settings":{"countries":[
           {"id":"bare"},{"id":"andes","countries":["PERU"],"after_start":1},{"id":"late","countries":["Peru"],"after_start":2}]}}}
        """;

    /// <summary>
    /// The test framework creates the class anew for each test case, so neither answers nor
    /// recorded requests carry over.
    /// </summary>
    private readonly LoopbackServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void The_document_is_fetched_in_two_requests_of_which_only_the_first_bears_the_token()
    {
        using var sdk = Fetched();

        var requests = _server.Requests.ToArray();
        // The id has nine digits and starts with 1 to 8. The time is the manual clock's initial
        // value, and the store's name must arrive escaped, with its spaces as %20 and its
        // ampersand as %26, or it would split the query.
        Assert.Matches(
            $@"^{LoopbackServer.ConfigPath}\?request_id=[1-8]\d{{8}}&device_idfa=advertising-id&device_id=device-id"
                + "&bundle_id=com.corvenna.housecat&init_app_ver=&init_ts=1700000000&install_store=corner%20shop%20%26%20co$",
            requests[0].PathAndQuery
        );
        Assert.Equal($"Bearer {TestSdk.Token}", requests[0].Authorization);
        // Comparing the whole rest of the queue proves both that there was just one more request
        // and that it had no Authorization header.
        Assert.Equal([("/document?signature=secret", null)], requests[1..]);
        Assert.Equal(("2.0", "PE", true), (Corvenna.appVersion, Corvenna.info.countryCode, Corvenna.debug));
    }

    [Fact]
    public void A_bad_member_is_skipped_and_the_first_tier_of_the_country_applies()
    {
        using var sdk = Fetched();

        var timings = CorvennaRemoteConfig.adsConfig;
        // The 1 comes from the tier "andes", which replaces the general 11 and comes before "late"
        // with its 2. The 45 is what remains when "soon" is skipped, and 12 is read from the
        // quoted number.
        Assert.Equal((1, 45, 12), (timings.after_start, timings.after_rewarded, timings.between_interstitial));
        Assert.Equal("andes", sdk.Only("ads_timing_config").Context);
        Assert.Equal([new(5, "abc")], CorvennaRemoteConfig.GetParsedTokens());
        Assert.Contains("after_rewarded", Assert.Single(sdk.Entries, entry => entry.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void The_next_run_applies_the_cache_when_the_server_is_gone()
    {
        string cache;
        using (var first = Fetched())
            cache = first.Files.ReadText(TestSdk.CacheName)!;

        // The embedded 99 shows which source wins: the cached 11 is expected instead. Without an
        // answer to the first request there is no country either, so the tier's 1 does not apply.
        using var second = new TestSdk("""{"ad_config":{"after_start":99}}""").UseServer("http://127.0.0.1:1");
        second.Files.WriteText(TestSdk.CacheName, cache);
        second.Start();

        Assert.Equal((11, "1.2.3"), (CorvennaRemoteConfig.adsConfig.after_start, Corvenna.appVersion));
        AssertFailedDiscreetly(second, "1st");
    }

    [Theory]
    [InlineData("/moved", true)]
    [InlineData("http://192.0.2.1/document", false)]
    public void A_redirect_is_followed_only_to_an_address_that_may_be_fetched(string to, bool isFollowed)
    {
        // The target "/moved" stays on the loopback server, where the document waits; the other
        // leads to a plain HTTP address elsewhere. The value 12 shows whether the document
        // arrived.
        _server.AnswerFirstRequest();
        _server.Answer("/document", to, status: 302);
        _server.Answer("/moved", Document);
        using var sdk = new TestSdk().UseServer(_server.Address).Start();

        Assert.Equal(isFollowed, CorvennaRemoteConfig.adsConfig.between_interstitial == 12);
        Assert.Equal(isFollowed, !sdk.Messages.Any(message => message.Contains("Redirected")));
    }

    [Fact]
    public void An_answer_that_would_fill_the_memory_is_dropped()
    {
        _server.AnswerFirstRequest();
        // The padding is 5 << 20, or 5,242,880 spaces. Trailing blanks leave the JSON valid, so
        // only its size can be the reason for dropping it.
        _server.Answer("/document", Document + new string(' ', 5 << 20));
        using var sdk = new TestSdk().UseServer(_server.Address).Start();

        Assert.NotEqual(12, CorvennaRemoteConfig.adsConfig.between_interstitial);
    }

    [Fact]
    public void A_key_that_is_no_text_is_skipped()
    {
        using var sdk = new TestSdk();
        // The escape is half of a surrogate pair and cannot become a proper string. The member
        // after it must still be read.
        sdk.Files.WriteText(PublisherSettings.FileName, """{"\ud800":"","appToken":"mine"}""");

        Assert.Equal("mine", PublisherSettings.Current.appToken);
    }

    [Theory]
    [InlineData("1st", 500, "{}")]
    [InlineData("1st", 200, "")]
    [InlineData("1st", 200, "<html>")]
    [InlineData("1st", 200, "null")]
    [InlineData("2nd", 500, "{}")]
    [InlineData("2nd", 200, """{"ad_config":{"after_start":1""")]
    [InlineData("2nd", 200, "[]")]
    public void A_bad_answer_lets_start_up_finish_with_the_cache_intact(string request, int status, string body)
    {
        _server.AnswerFirstRequest();
        // For "1st" this replaces the good answer just set, as the table holds one answer for a
        // path. For "2nd" the first request succeeds and the document fails.
        _server.Answer(request == "1st" ? LoopbackServer.ConfigPath : "/document", body, status);
        using var sdk = new TestSdk().UseServer(_server.Address);
        sdk.Files.WriteText(TestSdk.CacheName, Document);
        sdk.Start();

        // The 11 is the cached document's general value, expected whichever request fails; the
        // tier for Peru would have given 1.
        Assert.Equal(11, CorvennaRemoteConfig.adsConfig.after_start);
        Assert.Equal(Document, sdk.Files.ReadText(TestSdk.CacheName));
        AssertFailedDiscreetly(sdk, request);
    }

    [Theory]
    [InlineData("1st", 1)]
    [InlineData("2nd", 2)]
    public void A_stalled_server_times_out(string request, int requests)
    {
        // Without this answer the first request itself stalls; with it, the stall moves to the
        // document.
        if (requests == 2)
            _server.AnswerFirstRequest();
        using var sdk = new TestSdk().UseServer(_server.Address);
        Corvenna.Init();
        // These frames take no game time, so the ten seconds measured below are spent waiting for
        // the answer and not for the connection.
        sdk.AwaitNetwork(() => _server.Requests.Count == requests);

        Assert.InRange(sdk.RunUntil(() => Corvenna.initialized, withinSeconds: 11), 10f, 11f);
        AssertFailedDiscreetly(sdk, request);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("http://example.invalid/document?secret")]
    [InlineData("document")]
    public void A_document_address_that_is_not_https_is_refused(string address)
    {
        _server.AnswerFirstRequest(address);
        using var sdk = new TestSdk().UseServer(_server.Address).Start();

        Assert.Contains(sdk.Messages, message => message.EndsWith("Only HTTPS addresses are fetched"));
        AssertFailedDiscreetly(sdk, "2nd");
    }

    /// <summary>
    /// The tests above do fetch from loopback over plain HTTP, but there the configured server is
    /// on loopback too. That allowance must not extend to a server elsewhere.
    /// </summary>
    [Fact]
    public void A_server_elsewhere_cannot_point_at_this_computer() =>
        Assert.False(Web.WebAddress.MayFetch(new Uri("http://127.0.0.1:631/"), "https://example.invalid"));

    private TestSdk Fetched()
    {
        _server.AnswerFirstRequest();
        _server.Answer("/document", Document);
        return new TestSdk().UseServer(_server.Address).Start();
    }

    /// <summary>
    /// Expects the named request's failure in the log as an error, and no message with the token,
    /// the key, the signed address or an id. The last call is an assertion as well: start-up must
    /// still have sent "app_start" exactly once.
    /// </summary>
    private static void AssertFailedDiscreetly(TestSdk sdk, string request)
    {
        Assert.Contains(
            sdk.Entries,
            entry =>
                entry.Level == LogLevel.Error && entry.Text.StartsWith($"Problem with getting {request} remote config")
        );
        Assert.All(sdk.Messages, message => Assert.DoesNotMatch("secret|device-id|advertising-id", message));
        sdk.Only("app_start");
    }
}
