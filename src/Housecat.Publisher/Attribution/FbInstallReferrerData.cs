namespace Housecat.Publisher.Attribution;

/// <summary>An install referrer, which knows the campaign better than the attribution around it.</summary>
public sealed class FbInstallReferrerData
{
    public string fb_install_referrer_publisher_platform = "";
    public string fb_install_referrer_campaign_group_name = "";
    public string fb_install_referrer_adgroup_name = "";
}
