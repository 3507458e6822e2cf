/*
 * Keeps the record of where the installation came from, in the settings store, in State and in the
 * settings file. SendAttribution and SendConversionData queue their work through AfterInit, so a
 * call made during start-up is held until initialization ends, and each finishes with
 * SaveSettings. Init also calls ReadStoredAttribution, after LoadSettings has had its chance to
 * restore lost values.
 */
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

public sealed partial class CorvennaManager
{
    /// <summary>No source has been stored yet.</summary>
    public static bool CheckSource() => Store.GetString(StoredKeys.Source) == "";

    /// <summary>Remembers where this installation came from; every later event carries it.</summary>
    public static void SendAttribution(
        string source,
        string campaign,
        string creative,
        string trackerToken,
        string externalDeviceId,
        string adGroup
    ) =>
        Run(
            AfterInit(() =>
            {
                Store.SetString(StoredKeys.Source, source);
                Store.SetString(StoredKeys.Campaign, campaign);
                Store.SetString(StoredKeys.Creative, creative);
                Store.SetString(StoredKeys.Tracker, trackerToken);
                Store.SetString(StoredKeys.ExternalDeviceId, externalDeviceId);
                Store.SetString(StoredKeys.SourceAppId, adGroup);
                ReadStoredAttribution();
                SaveSettings();
            })
        );

    /// <summary>For an attribution provider that hands its findings over as a map.</summary>
    public static void SendConversionData(
        IReadOnlyDictionary<string, object> conversionDataDictionary,
        string conversionData
    ) =>
        Run(
            AfterInit(() =>
            {
                // The raw data is sent first, while State still holds the earlier source and
                // campaign.
                SendEvent("conversion_data", conversionData);

                var state = State;
                string? Find(string key) => conversionDataDictionary.GetValueOrDefault(key)?.ToString();
                // media_source wins over af_status, and a key that is missing or null keeps the
                // present value: a map with only a campaign changes the campaign and leaves the
                // source alone.
                state.source = Find("media_source") ?? Find("af_status") ?? state.source;
                state.campaign = Find("campaign") ?? state.campaign;
                Store.SetString(StoredKeys.Source, state.source);
                Store.SetString(StoredKeys.Campaign, state.campaign);
                SaveSettings();
            })
        );

    private static void ReadStoredAttribution()
    {
        var state = State;
        state.source = Store.GetString(StoredKeys.Source);
        state.campaign = Store.GetString(StoredKeys.Campaign);
        state.creative = Store.GetString(StoredKeys.Creative);
        state.tracker = Store.GetString(StoredKeys.Tracker);
        state.externalDeviceId = Store.GetString(StoredKeys.ExternalDeviceId);
        state.sourceAppId = Store.GetString(StoredKeys.SourceAppId);
    }
}
