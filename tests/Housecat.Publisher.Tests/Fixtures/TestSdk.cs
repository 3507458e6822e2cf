/*
 * Builds a test runtime around scripted platform, mediation and attribution backends. A test
 * constructs it, may point it at a server or write files and settings, and then calls Start, which
 * drives the publisher's start-up by running frames. Waiting for the network is kept apart from
 * running game time, so that slow real input and output does not use up simulated seconds.
 */
using System.Diagnostics;
using Housecat.Engine;
using Housecat.Engine.Storage;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Storage;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Publisher.Tests.Fixtures;

/// <summary>A runtime whose SDK drives scripted partners and is not yet started.</summary>
internal sealed class TestSdk : TestRuntime
{
    public const string Token = "secret-token";

    /// <summary>
    /// The version must match the one given to the runtime below, or tests would read and write a
    /// different cache file from the SDK's.
    /// </summary>
    public static readonly string CacheName = CorvennaRemoteConfig.CacheName(CorvennaConfig.gameId, "1.2.3");

    public TestSdk(string? config = null, ManualClock? clock = null)
        : base(new RuntimeOptions { Version = "1.2.3", WallClock = clock ?? new ManualClock() })
    {
        Platform.EmbeddedConfig = config;
        PublisherBackends.Current.Platform = Platform;
        PublisherBackends.Current.Mediation = Mediation;
        PublisherBackends.Current.Attribution = Attribution;
    }

    public ScriptedPlatform Platform { get; } = new();
    public ScriptedMediation Mediation { get; } = new();
    public ScriptedAttribution Attribution { get; } = new();
    public SettingsStore Store => Runtime.Settings;
    public DataFolder Files => Runtime.DataFolder;

    /// <summary>
    /// Call it before start-up, which is when the tests expect the address and token to be used.
    /// The token and key both contain "secret", so a leak into the log can be found with one
    /// pattern.
    /// </summary>
    public TestSdk UseServer(string address)
    {
        Files.WriteText(
            PublisherSettings.FileName,
            $$"""{"serverAddress":"{{address}}","appToken":"{{Token}}","mediationSdkKey":"secret-key"}"""
        );
        return this;
    }

    /// <summary>Runs start-up to its end, and the frames in which the first ad loads.</summary>
    public TestSdk Start()
    {
        CorvennaConfig.init();
        AwaitNetwork(() => CorvennaRemoteConfig.initialized);
        RunUntil(() => Corvenna.initialized, withinSeconds: 1);
        RunFrames(3);
        return this;
    }

    /// <summary>Runs frames in which no time passes, so that a busy machine cannot cause a time-out.</summary>
    public void AwaitNetwork(Func<bool> condition)
    {
        var patience = Stopwatch.StartNew();
        while (!condition())
        {
            // The limit is in real time, since frames of zero length never advance the game's own
            // clock.
            Assert.True(patience.Elapsed.TotalSeconds < 60, "The network never answered.");
            Runtime.RunFrame(0);
            Thread.Sleep(1);
        }
    }

    public SentEvent Only(string eventName) => Assert.Single(Platform.Named(eventName));
}
