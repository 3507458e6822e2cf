/*
 * Checks the SDK as a desktop game gets it, with no server configured and mostly on a plain
 * TestRuntime without the scripted backends. A SocketWatch listens for network events in the whole
 * process, and a second test with a LoopbackServer shows that it does notice traffic. The
 * remaining tests cover allocations while idle and the reading of locale names.
 */
using Housecat.Engine.Logging;
using Housecat.Publisher.Consent;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Platform.Desktop;
using Housecat.Publisher.Tests.Fixtures;
using Housecat.Testing;

namespace Housecat.Publisher.Tests.Startup;

/// <summary>
/// The watch cannot tell whose traffic it sees, so a test running in parallel with its own server
/// would make the first test fail.
/// </summary>
[Collection(nameof(DesktopDefaultsTests))]
[CollectionDefinition(nameof(DesktopDefaultsTests), DisableParallelization = true)]
public sealed class DesktopDefaultsTests
{
    [Fact]
    public void As_shipped_the_sdk_starts_beside_the_first_scene_without_a_socket_a_question_or_an_ad()
    {
        using var watch = new SocketWatch();
        using var test = new TestRuntime();
        test.Runtime.Scenes.Register("First", _ => { });
        // Initialising from this event starts the SDK just before the first scene, and the check
        // of the scene's name below shows that it does not hold the scene up.
        test.Runtime.Scenes.OnBeforeFirstScene += CorvennaConfig.init;
        test.Runtime.Scenes.Load("First");

        test.RunFrames();
        Assert.Equal("First", test.Scene.Name);
        test.RunUntil(() => Corvenna.initialized, withinSeconds: 0.1f);
        test.RunSeconds(45);

        var answers = new List<bool>();
        // The callback must run before the call returns, since no frame follows before its answer
        // is checked.
        Corvenna.ShowRewarded("rewarded_double", answers.Add);
        Assert.Equal([false], answers);
        Assert.Equal(-1, Corvenna.GetServerTime());
        Assert.False(watch.SawTraffic);
        Assert.Null(GdprPopup.instance);
        Assert.False(test.Runtime.Settings.Has("GDPRConsent"));
        Assert.True(Guid.TryParse(Corvenna.info.deviceId, out _));
        Assert.Equal(Guid.Empty.ToString(), Corvenna.info.deviceIDFA);
        Assert.All(test.Entries, entry => Assert.Equal(LogLevel.Info, entry.Level));
    }

    /// <summary>
    /// Without this counterpart, a watch that listens for the wrong events would let the test above
    /// pass unnoticed. Even a request answered with 500 counts as traffic.
    /// </summary>
    [Fact]
    public void The_watch_does_see_the_traffic_of_an_sdk_that_has_a_server()
    {
        using var server = new LoopbackServer();
        server.Answer(LoopbackServer.ConfigPath, "", status: 500);
        using var watch = new SocketWatch();
        using var sdk = new TestSdk().UseServer(server.Address).Start();

        Assert.True(watch.SawTraffic);
    }

    [Fact]
    public void Between_pings_an_idle_sdk_allocates_nothing()
    {
        using var test = new TestRuntime();
        CorvennaConfig.init();

        Assert.Equal(0, test.AllocatedIn(frames: 500));
    }

    /// <summary>
    /// The language is the part before "_", "-" or ".", so "pt_BR.UTF-8" gives Portuguese. "C"
    /// names no language and gives Unknown.
    /// </summary>
    [Theory]
    [InlineData("pt_BR.UTF-8", CorvennaLanguages.Portuguese)]
    [InlineData("vi-VN", CorvennaLanguages.Vietnamese)]
    [InlineData("ja", CorvennaLanguages.Japanese)]
    [InlineData("C.UTF-8", CorvennaLanguages.Unknown)]
    public void A_locale_names_its_language(string locale, CorvennaLanguages expected) =>
        Assert.Equal(expected, DesktopLanguage.LanguageOf(locale));
}
