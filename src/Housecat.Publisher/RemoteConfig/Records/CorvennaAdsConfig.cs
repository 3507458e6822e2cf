namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Ad timings, in seconds. The misspelt names are the server's keys.</summary>
public sealed class CorvennaAdsConfig
{
    public int after_start = 30;
    public int between_interstitial = 35;
    public List<int>? between_interstitial_array;
    public int after_rewarded = 45;

    /// <summary>When positive, stands for <see cref="after_start"/> on a first installation.</summary>
    public int after_first_start;
    public AdsAdditionalSettings? additional_time_settings;
    public bool test_ads;
    public bool disabel_interstitial;
    public bool disabel_banner;
    public string banner_position = "bottom";
}
