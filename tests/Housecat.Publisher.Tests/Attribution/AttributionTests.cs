/*
 * Checks what happens once the attribution service says where an installation came from: the
 * source is stored and reported, and the campaign's ad timings are applied. The scripted service
 * returns whatever is in Answer, and the tests run a little over five seconds so that it has been
 * picked up. The second test seeds the stored source before the start to tell news from what was
 * known already.
 */
using Housecat.Publisher.Attribution;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.Attribution;

public sealed class AttributionTests
{
    private const string Config = """
        {"game_settings":{"attribution_id":"app"},"ad_config":{"additional_time_settings":{"campaigns":[
         {"timeData":{"SPRING":[{"after_start":1,"after_rewarded":2}],"winter":[{"after_start":9}]}},
         {"TimeData":{"sale":[{"after_start":3,"between_interstitial":4}]}}]}}}
        """;

    /// <summary>
    /// Only these three values are known. The rest go into the report as empty texts and zeros,
    /// which the check on the end of its context pins down.
    /// </summary>
    private static readonly InstallAttribution Found = new()
    {
        Network = "net",
        Campaign = "Spring_Sale",
        AdGroup = "group",
    };

    [Fact]
    public void An_attribution_is_stored_reported_and_brings_its_campaigns_timings()
    {
        using var sdk = new TestSdk(Config).Start();
        sdk.Attribution.Answer = Found;
        sdk.RunSeconds(5.1f);

        var report = sdk.Only("conversion_data");
        Assert.Equal(
            ("net", "external-id", "group"),
            (report["source"], report["external_device_id"], report["source_app_id"])
        );
        Assert.EndsWith(
            "\"costAmount\":0,\"costCurrency\":\"\",\"fbInstallReferrer\":\"\",\"tryCount\":0}",
            report.Context
        );
        Assert.Contains("Spring_Sale", sdk.Files.ReadText("CorvennaSettings.json"));
        Assert.Equal(("app", "device-id"), (sdk.Attribution.Config!.AppToken, sdk.Attribution.Config.ExternalDeviceId));

        var timings = CorvennaRemoteConfig.adsConfig;
        // "Spring_Sale" contains both "SPRING" and "sale", whatever their case, but not "winter".
        // Spring is applied first with 1 and 2, then sale raises after_start to 3 and leaves
        // after_rewarded at 2. The 4 that sale gives for between_interstitial does not come
        // through, and 35 stands.
        Assert.Equal((3, 2, 35), (timings.after_start, timings.after_rewarded, timings.between_interstitial));
        // The timings are reported once for the defaults and once for the campaign, under the last
        // name that matched.
        Assert.Equal(["default", "sale"], sdk.Platform.Named("ads_timing_config").Select(sent => sent.Context));
    }

    /// <summary>
    /// A readable referrer beats the network: "unknown" turns into "fb_unknown" although the answer
    /// names "net". An unreadable one stores and reports nothing, not even the network. With "net"
    /// already stored the source stays as it is, and no second report is sent.
    /// </summary>
    [Theory]
    [InlineData("", """{"fb_install_referrer_publisher_platform":"unknown"}""", "fb_unknown", 1)]
    [InlineData("", "not json", "", 0)]
    [InlineData("net", """{"fb_install_referrer_publisher_platform":"other"}""", "net", 0)]
    public void A_referrer_names_the_source_unless_it_is_unreadable_or_nothing_is_new(
        string stored,
        string referrer,
        string source,
        int reports
    )
    {
        using var sdk = new TestSdk(Config);
        sdk.Store.SetString("corvenna_source", stored);
        sdk.Attribution.Answer = Found with { InstallReferrer = referrer };
        sdk.Start().RunSeconds(5.1f);

        Assert.Equal(
            (source, reports),
            (sdk.Store.GetString("corvenna_source"), sdk.Platform.Named("conversion_data").Count)
        );
    }
}
