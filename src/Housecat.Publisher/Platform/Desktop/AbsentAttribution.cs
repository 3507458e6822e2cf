using Housecat.Publisher.Attribution;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>Nothing tracks where a desktop installation came from: this knows nothing and reports nothing.</summary>
internal sealed class AbsentAttribution : IAttributionSdk
{
    public void AddGlobalCallbackParameter(string key, string value) { }

    public void Start(AttributionConfig config) { }

    public void RequestDeviceId(Action<string?> onAnswer) => onAnswer(null);

    public void RequestAttribution(Action<InstallAttribution?> onAnswer) => onAnswer(null);

    public void TrackEvent(string token, IReadOnlyDictionary<string, string> partnerParameters) { }

    public void TrackAdRevenue(AdRevenue revenue) { }
}
