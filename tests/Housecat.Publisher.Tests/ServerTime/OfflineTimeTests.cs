/*
 * Checks the server's time and the offline time that builds up while no server answers. The
 * constructor makes the configuration request fail at once, so start-up goes on without a document
 * and "/info" is the path that matters. Tests either script "/info" before starting or leave it
 * unanswered to make the probe stall, then run game time and read the total from the settings
 * store.
 */
using Housecat.Publisher.Tests.Fixtures;

namespace Housecat.Publisher.Tests.ServerTime;

public sealed class OfflineTimeTests : IDisposable
{
    private const string Tracking = """{"internals":{"offline_time_enabled":true}}""";
    private const string Total = "corvenna_offlineTime";

    private readonly LoopbackServer _server = new();

    public OfflineTimeTests() => _server.Answer(LoopbackServer.ConfigPath, "", status: 404);

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(200, """{"ts_int":1234}""", 1234)]
    [InlineData(200, "{}", -1)]
    [InlineData(200, "noon", -1)]
    [InlineData(500, """{"ts_int":1234}""", -1)]
    public void The_servers_time_is_known_only_from_a_good_answer(int status, string body, int time)
    {
        // A time of -1 means unknown. The last row has a readable time but status 500, so a good
        // body alone is not enough.
        _server.Answer("/info", body, status);
        using var sdk = new TestSdk().UseServer(_server.Address).Start();

        Assert.Equal(time, Corvenna.GetServerTime());
        Assert.Equal(("/info", $"Bearer {TestSdk.Token}"), _server.Requests.Last());
    }

    [Fact]
    public void Offline_time_is_added_in_steps_of_ten_seconds()
    {
        using var sdk = new TestSdk(Tracking).Start();
        sdk.RunSeconds(9);
        Assert.Equal(0, sdk.Store.GetFloat(Total));

        // This makes 27 seconds in all, so two steps are complete and the third is not: the total
        // is near 20, with some room for frame lengths.
        sdk.RunSeconds(18);
        Assert.InRange(sdk.Store.GetFloat(Total), 19.9f, 22.1f);
    }

    /// <summary>
    /// Halves go to the even neighbour: 12.5 is reported as "12" and 13.5 as "14".
    /// </summary>
    [Theory]
    [InlineData(12.5f, "12")]
    [InlineData(13.5f, "14")]
    public void A_stalled_probe_holds_up_no_frame_and_the_total_is_reported_once_the_server_is_back(
        float total,
        string context
    )
    {
        using var sdk = new TestSdk(Tracking).UseServer(_server.Address);
        sdk.Store.SetFloat(Total, total);
        // The first request is for the configuration and the second is the probe. The probe found
        // no answer, and the one set next can serve only a later probe.
        sdk.Start().AwaitNetwork(() => _server.Requests.Count == 2);

        _server.Answer("/info", """{"ts_int":1}""");
        sdk.RunSeconds(4.1f);
        sdk.AwaitNetwork(() => sdk.Store.GetFloat(Total) == 0);

        Assert.Equal(context, sdk.Only("offline_time").Context);
    }

    [Fact]
    public void Quitting_before_tracking_began_is_harmless()
    {
        // There is no using here, because Dispose is the step under test and runs while start-up
        // is unfinished.
        var sdk = new TestSdk(Tracking).UseServer(_server.Address);
        Corvenna.Init();
        sdk.RunFrames();
        Assert.False(Corvenna.initialized);

        Assert.Null(Record.Exception(sdk.Dispose));
    }
}
