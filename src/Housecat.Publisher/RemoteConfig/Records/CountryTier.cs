/*
 * Carries one tier's timings as nullable fields and exposes the same values read-only through
 * IAdsTimeSettings, the form in which AdsAdditonalTimeSettings applies them. The id becomes
 * statusOfAdsTimeConfig when the tier is chosen.
 */
namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Ad timings for a group of countries.</summary>
public sealed class CountryTier : IAdsTimeSettings
{
    public string id = "";
    public List<string>? countries;
    public int? after_first_start;
    public int? after_start;
    public int? after_rewarded;
    public int? between_interstitial;

    int? IAdsTimeSettings.after_first_start => after_first_start;
    int? IAdsTimeSettings.after_start => after_start;
    int? IAdsTimeSettings.after_rewarded => after_rewarded;
    int? IAdsTimeSettings.between_interstitial => between_interstitial;
}
