using Housecat.Publisher.RemoteConfig.Records;

namespace Housecat.Publisher.RemoteConfig;

/// <summary>The configuration in force: the defaults until a cached or fetched document replaces them.</summary>
internal sealed class RemoteConfigState
{
    public CorvennaRemoteJSONConfig remoteJsonConfig = new();
    public CorvennaGameSettings gameSettings = new();
    public CorvennaGameInternals gameInternalSettings = new();
    public CorvennaAdsConfig adsConfig = new();
    public CorvennaAdsInternals adsInternalSettings = new();
    public List<CorvennaAdsPlacments>? adsPlacmentSettings;
    public readonly List<AttributionLevelEndTokens> parsedEndTokens = [];
    public string version = "";
    public bool debug;
    public bool mediation_debugger;
    public bool gdpr;
    public string country = "";
    public string countryCode = "";

    /// <summary>Which override of the ad timings applied last: a tier's id or a campaign's keyword.</summary>
    public string statusOfAdsTimeConfig = "default";
    public bool initialized;
}
