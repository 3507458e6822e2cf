/*
 * Carries selected settings between the store and the JSON file. SaveSettings fills it with
 * ReadFrom before writing the file, and LoadSettings calls WriteTo to refill a store without a
 * device id. Play time and the start count are not among its fields, so the file cannot bring them
 * back.
 */
using Housecat.Engine.Storage;

namespace Housecat.Publisher.Storage;

/// <summary>The file copy of the stored settings that are worth getting back when the store is lost.</summary>
public sealed class CorvennaSavedSettings
{
    /// <summary>
    /// Field names are also the names in the file, so renaming one cuts it off from files already
    /// written.
    /// </summary>
    public string deviceId = "";
    public string source = "";
    public string campaign = "";
    public string creative = "";
    public string tracker = "";
    public string externalDeviceId = "";
    public string sourceAppId = "";
    public float offlineTime;
    public int level;
    public int stage;
    public bool trackingPopupShown;
    public bool registeredSKAD;

    /// <summary>
    /// Overwrites every field. A new setting needs a line here and in WriteTo, or it will not
    /// survive the round trip.
    /// </summary>
    internal void ReadFrom(SettingsStore store)
    {
        deviceId = store.GetString(StoredKeys.DeviceId);
        source = store.GetString(StoredKeys.Source);
        campaign = store.GetString(StoredKeys.Campaign);
        creative = store.GetString(StoredKeys.Creative);
        tracker = store.GetString(StoredKeys.Tracker);
        externalDeviceId = store.GetString(StoredKeys.ExternalDeviceId);
        sourceAppId = store.GetString(StoredKeys.SourceAppId);
        offlineTime = store.GetFloat(StoredKeys.OfflineTime);
        level = store.GetInt(StoredKeys.Level);
        stage = store.GetInt(StoredKeys.Stage);
        // The store keeps flags as numbers, and only 1 counts as true: a 2 would be read as false.
        trackingPopupShown = store.GetInt(StoredKeys.TrackingPopupShown) == 1;
        registeredSKAD = store.GetInt(StoredKeys.RegisteredSkad) == 1;
    }

    /// <summary>
    /// Replaces whatever the store holds under these keys, so LoadSettings checks for a device id
    /// first.
    /// </summary>
    internal void WriteTo(SettingsStore store)
    {
        store.SetString(StoredKeys.DeviceId, deviceId);
        store.SetString(StoredKeys.Source, source);
        store.SetString(StoredKeys.Campaign, campaign);
        store.SetString(StoredKeys.Creative, creative);
        store.SetString(StoredKeys.Tracker, tracker);
        store.SetString(StoredKeys.ExternalDeviceId, externalDeviceId);
        store.SetString(StoredKeys.SourceAppId, sourceAppId);
        store.SetFloat(StoredKeys.OfflineTime, offlineTime);
        store.SetInt(StoredKeys.Level, level);
        store.SetInt(StoredKeys.Stage, stage);
        store.SetInt(StoredKeys.TrackingPopupShown, trackingPopupShown ? 1 : 0);
        store.SetInt(StoredKeys.RegisteredSkad, registeredSKAD ? 1 : 0);
    }
}
