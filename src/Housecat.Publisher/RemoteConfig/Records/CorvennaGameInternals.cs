namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>The SDK's on/off switches.</summary>
public sealed class CorvennaGameInternals
{
    public bool gdpr_enabled;
    public bool offline_time_enabled;
    public bool banner_enabled = true;
    public bool interstitial_enabled = true;
    public bool rewarded_enabled = true;
    public bool notification_enabled = true;
    public bool firebase_ads_events_enabled = true;

    /// <summary>Takes the banner switch from <see cref="CorvennaAdsInternals"/> instead.</summary>
    public bool use_banner_version_settings;
    public bool adquality_enabled;
    public bool events_disable_all;

    /// <summary>Drops only the free-form events sent through the facade.</summary>
    public bool events_disable_custom;

    /// <summary>Takes the ad-quality switch from <see cref="CorvennaAdsInternals"/> instead.</summary>
    public bool use_adquality_version_settings;
}
