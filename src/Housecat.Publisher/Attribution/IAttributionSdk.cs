namespace Housecat.Publisher.Attribution;

/// <summary>The SDK that knows which advertisement led to this installation. It answers on the main thread.</summary>
public interface IAttributionSdk
{
    void AddGlobalCallbackParameter(string key, string value);

    void Start(AttributionConfig config);

    void RequestDeviceId(Action<string?> onAnswer);

    void RequestAttribution(Action<InstallAttribution?> onAnswer);

    void TrackEvent(string token, IReadOnlyDictionary<string, string> partnerParameters);

    void TrackAdRevenue(AdRevenue revenue);
}
