namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Overrides of the ad timings by country and by campaign.</summary>
public sealed class AdsAdditionalSettings
{
    public List<CountryTier>? countries;
    public List<Campaign>? campaigns;
}
