using System.Text.Json;
using Housecat.Engine;
using Housecat.Engine.Storage;
using Housecat.Publisher.Json;

namespace Housecat.Publisher.Storage;

/// <summary>
/// The server, keys and links, from a file in the data folder. All are empty without it, and then nothing is sent.
/// </summary>
public sealed class PublisherSettings
{
    public const string FileName = "publisher.json";

    /// <summary>An HTTPS origin.</summary>
    public string serverAddress = "";
    public string appToken = "";
    public string mediationSdkKey = "";
    public string adQualitySdkKey = "";
    public string termsOfUseLink = "";
    public string privacyPolicyLink = "";
    public string communityLink = "";
    public string crossPromoLink = "";

    /// <summary>Read when first asked for.</summary>
    public static PublisherSettings Current => Runtime.Current.State<Loaded>().Settings ??= Load();

    public bool HasServer => serverAddress != "";

    /// <summary>Empty when there is no server, which fails any request at once.</summary>
    internal string AddressOf(string pathAndQuery) => HasServer ? serverAddress.TrimEnd('/') + pathAndQuery : "";

    private static PublisherSettings Load()
    {
        try
        {
            return Runtime.Current.DataFolder.ReadText(FileName) is { } text
                ? LenientJson.Read<PublisherSettings>(text)
                : new();
        }
        catch (Exception error) when (error is JsonException || DataFolder.IsDiskFailure(error))
        {
            Runtime.Current.Log.Error($"[Corvenna] Ignoring {FileName}: {error.Message}");
            return new();
        }
    }

    private sealed class Loaded
    {
        public PublisherSettings? Settings;
    }
}
