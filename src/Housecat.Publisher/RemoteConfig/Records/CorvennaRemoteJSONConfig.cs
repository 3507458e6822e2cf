using System.Text.Json;

namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>The publisher's configuration document. Any section may be absent.</summary>
public sealed class CorvennaRemoteJSONConfig
{
    /// <summary>Reserved for the game's own settings.</summary>
    public JsonElement? game_config;
    public CorvennaGameSettings? game_settings;
    public CorvennaGameInternals? internals;
    public CorvennaAdsConfig? ad_config;
    public CorvennaAdsInternals? ad_internals;
    public List<CorvennaAdsPlacments>? ads_placements;
    public List<LocalizationData>? localization;

    /// <summary>Stands for the application's version in events.</summary>
    public string version = "";

    // These three count only in a local copy: online, the server's first answer decides.
    public bool debug;
    public bool mediation_debugger;
    public string gdpr = "";
}
