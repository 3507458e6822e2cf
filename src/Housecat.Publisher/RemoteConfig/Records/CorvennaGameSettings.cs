namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Partner ids and tokens, the live version and the cloud backend.</summary>
public sealed class CorvennaGameSettings
{
    public string facebook_id = "";
    public string facebook_name = "";
    public string facebook_client_token = "";
    public string ga_key = "";
    public string ga_secret = "";
    public string admob_id = "";

    /// <summary>The attribution SDK's app token; attribution is off without one.</summary>
    public string attribution_id = "";
    public string attribution_level_end_token = "";
    public int attribution_level_end = -1;

    /// <summary>Entries of the form "level:token".</summary>
    public List<string>? attribution_level_end_tokens;

    /// <summary>The level whose completion the platform's analytics hear of.</summary>
    public int firebase_level_end = -1;
    public int notification_level_show;
    public string live_version = "";
    public string brimlark_schema = "";
    public string brimlark_host = "";
    public string brimlark_port = "";
    public string brimlark_key = "";
}
