namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Whether ads may show in one place of the game.</summary>
public sealed class CorvennaAdsPlacments
{
    public string placement = "";

    /// <summary>The name of a <see cref="remotePlacmentStatus"/>; anything else counts as off.</summary>
    public string status = "";
    public string type = "";
}

public enum remotePlacmentStatus
{
    on,
    off,
}
