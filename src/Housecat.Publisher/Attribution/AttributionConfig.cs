namespace Housecat.Publisher.Attribution;

/// <summary>How the attribution SDK is started.</summary>
public sealed record AttributionConfig(
    string AppToken,
    string Environment,
    string ExternalDeviceId,
    bool IncludesCostData,
    bool SendsInBackground
);
