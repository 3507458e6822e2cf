/*
 * Keeps the configuration document on disk between runs and applies it ahead of the fetch.
 * LoadLocalGameConfig takes the data folder's copy or else the embedded text, and writes the
 * parsed result into the shared State; EmbedConfig stores the raw text of a fetched document. Both
 * build the name with CacheName, so a new application version does not pick up the copy of an
 * older one. Country tiers are not applied here, because the country comes only with the server's
 * answer.
 */
using Housecat.Engine;
using Housecat.Engine.Storage;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig.Records;

namespace Housecat.Publisher.RemoteConfig;

public static partial class CorvennaRemoteConfig
{
    internal static string CacheName(string gameId, string version) => $"GameConfig_{gameId}_{version}";

    /// <summary>Applies the cached document, or else the one shipped with the application.</summary>
    private static void LoadLocalGameConfig(string gameId, string version)
    {
        var name = CacheName(gameId, version);
        var text = ReadCache(name, version);
        // A disk failure, a missing file and an empty file all lead to the embedded text.
        if (string.IsNullOrEmpty(text))
            text = PublisherBackends.Current.Platform.ReadEmbeddedText(name);
        if (text is null)
            Log.Info($"Embedded GameConfig for version {version} not found");

        var document = Parse<CorvennaRemoteJSONConfig>(
            text,
            HandleDeserializationError,
            error => Log.Error("LoadLocalGameConfig Resources exception: " + error)
        );
        if (document is null)
            return;

        ApplySections(document);
        State.debug = document.debug;
        State.mediation_debugger = document.mediation_debugger;
        // The document carries this as text: "True" or "true" gives true, while "" or "1" fails to
        // parse and gives false.
        State.gdpr = bool.TryParse(document.gdpr, out var gdpr) && gdpr;
    }

    private static string? ReadCache(string name, string version)
    {
        try
        {
            var text = Runtime.Current.DataFolder.ReadText(name);
            if (text is null)
                Log.Info($"Local GameConfig for version {version} not found");
            return text;
        }
        catch (Exception error) when (DataFolder.IsDiskFailure(error))
        {
            Log.Error("LoadLocalGameConfig exception: " + error.Message);
            return null;
        }
    }

    private static void EmbedConfig(string jsonString, string gameId)
    {
        try
        {
            Runtime.Current.DataFolder.WriteText(CacheName(gameId, ApplicationVersion), jsonString);
        }
        catch (Exception error) when (DataFolder.IsDiskFailure(error))
        {
            Log.Error("Save exception: " + error.Message);
        }
    }
}
