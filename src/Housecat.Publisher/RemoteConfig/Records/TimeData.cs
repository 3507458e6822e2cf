namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>One campaign's overrides, of which an absent one changes nothing.</summary>
public sealed class TimeData
{
    public int? after_first_start;
    public int? after_start;
    public int? after_rewarded;
    public int? between_interstitial;
    public bool? disabel_interstitial;
    public bool? disabel_banner;
}
