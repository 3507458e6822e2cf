/*
 * Plays the attribution SDK for the tests. Both requests are answered before the call returns, and
 * the configuration, events and revenues handed in are kept for a test to inspect.
 */
using Housecat.Publisher.Attribution;

namespace Housecat.Publisher.Tests.Fixtures;

internal sealed class ScriptedAttribution : IAttributionSdk
{
    public InstallAttribution? Answer { get; set; }
    public AttributionConfig? Config { get; private set; }
    public List<string> Tracked { get; } = [];
    public List<AdRevenue> Revenues { get; } = [];

    public void AddGlobalCallbackParameter(string key, string value) { }

    public void Start(AttributionConfig config) => Config = config;

    public void RequestDeviceId(Action<string?> onAnswer) => onAnswer("external-id");

    public void RequestAttribution(Action<InstallAttribution?> onAnswer) => onAnswer(Answer);

    /// <summary>
    /// Keeps token and level as one text, such as "abc 5". Parameters without "level" make the
    /// indexer throw.
    /// </summary>
    public void TrackEvent(string token, IReadOnlyDictionary<string, string> partnerParameters) =>
        Tracked.Add($"{token} {partnerParameters["level"]}");

    public void TrackAdRevenue(AdRevenue revenue) => Revenues.Add(revenue);
}
