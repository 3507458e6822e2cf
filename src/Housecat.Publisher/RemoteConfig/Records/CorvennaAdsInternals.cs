namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Ad unit ids and the ad-quality switches.</summary>
public sealed class CorvennaAdsInternals
{
    /// <summary>Bidding is off without one.</summary>
    public string bidding_app_id = "";
    public string bidding_banner_id = "";
    public string bidding_banner_tablet_id = "";
    public string bidding_interstital_id = "";
    public string bidding_rewarded_id = "";
    public int adquality_inter_ad_time_limit = 30;
    public string banner_id = "";
    public string interstitial_id = "";

    /// <summary>No rewarded ad is loaded without one.</summary>
    public string rewarded_id = "";
    public bool adquality_enabled;
    public bool adquality_interstitial_watch;
    public bool adquality_banner_watch;
    public bool adquality_rewarded_watch;
    public bool banner_enabled = true;
}
