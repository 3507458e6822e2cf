namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>The server's first answer: where the document is, and what it knows of this device.</summary>
public sealed class RemoteConfigResponse
{
    public string version = "";
    public bool debug;
    public bool mediation_debugger;
    public bool gdpr;
    public string country = "";
    public string country_code = "";
    public string url = "";
}
