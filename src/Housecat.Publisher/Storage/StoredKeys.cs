/*
 * Fixes the exact strings under which values are kept between runs, so that a reader and a writer
 * of the same value cannot drift apart. Changing a literal leaves whatever was stored under the
 * old one unread; renaming only the constant is harmless.
 */
namespace Housecat.Publisher.Storage;

/// <summary>The SDK's keys in the engine's store of settings.</summary>
internal static class StoredKeys
{
    public const string GameStartCount = "corvenna_game_start_count";
    /// <summary>
    /// This key and the next lack the corvenna_ prefix, as do the last four, and the casing varies
    /// too, so a key cannot be derived from its constant's name.
    /// </summary>
    public const string OldInstallVersion = "first_game_install_version";
    public const string OldInstallTime = "first_game_install_time";
    public const string DeviceId = "corvenna_deviceId";
    public const string Source = "corvenna_source";
    public const string Campaign = "corvenna_campaign";
    public const string Creative = "corvenna_creative";
    public const string Tracker = "corvenna_tracker";
    public const string ExternalDeviceId = "corvenna_externalDeviceId";
    public const string SourceAppId = "corvenna_sourceAppId";
    public const string OfflineTime = "corvenna_offlineTime";
    public const string Level = "corvenna_level";
    public const string Stage = "corvenna_stage";
    public const string TrackingPopupShown = "corvenna_trackingPopupShown";
    public const string RegisteredSkad = "corvenna_registeredSKAD";
    public const string PlayTime = "corvenna_play_time";
    public const string FirstInstallation = "firstInstallation";
    public const string WatchedRewarded = "WATCHED_REWARDED_AD_COUNTER";
    public const string WatchedInterstitial = "WATCHED_INTERSTITIAL_AD_COUNTER";
    public const string Consent = "GDPRConsent";
}
