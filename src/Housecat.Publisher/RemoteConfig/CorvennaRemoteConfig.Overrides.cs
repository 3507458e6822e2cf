/*
 * Adjusts the ad timings in force by country and campaign, and turns the "level:token" entries
 * into typed pairs. The two update methods write into the current adsConfig record, so they must
 * run after ApplySections has put that record in place; a later replacement would discard their
 * changes. Each notes the tier or keyword it applied in statusOfAdsTimeConfig, where the last
 * writer wins.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Housecat.Publisher.RemoteConfig.Records;

namespace Housecat.Publisher.RemoteConfig;

public static partial class CorvennaRemoteConfig
{
    /// <summary>Applies the first tier that lists the country.</summary>
    internal static void UpdateCountryTimeSettings(AdsAdditionalSettings? settings, string country)
    {
        // Only one tier applies, so a country listed in two tiers takes the earlier one. An
        // unknown country, or one in no tier, leaves both timings and status alone.
        if (
            country == ""
            || settings?.countries?.Find(tier => FindLocalCountry(tier.countries, country)) is not { } match
        )
            return;

        AdsAdditonalTimeSettings(match);
        State.statusOfAdsTimeConfig = match.id;
    }

    /// <summary>Applies every entry whose keyword is in the campaign's name, later ones over earlier ones.</summary>
    internal static void UpdateCampaignTimeSettings(AdsAdditionalSettings? settings, string campaign)
    {
        if (campaign == "" || IsNullOrEmpty(settings?.campaigns))
            return;

        // Flattens all campaigns into one sequence in document order. With keywords "us" and then
        // "video", the campaign "Summer_US_Video" matches both: "video" overwrites whatever values
        // it carries, the rest stay from "us", and the status ends as "video".
        foreach (var (keyword, timings) in settings.campaigns.SelectMany(entry => entry.TimeData ?? []))
        {
            if (!IsCampaignSetInGameSettings(keyword, campaign))
                continue;

            foreach (var timing in timings)
            {
                SetIfHasValue(ref adsConfig.after_first_start, timing.after_first_start);
                SetIfHasValue(ref adsConfig.after_start, timing.after_start);
                SetIfHasValue(ref adsConfig.after_rewarded, timing.after_rewarded);
                SetIfHasValue(ref adsConfig.disabel_interstitial, timing.disabel_interstitial);
                SetIfHasValue(ref adsConfig.disabel_banner, timing.disabel_banner);
                State.statusOfAdsTimeConfig = keyword;
            }
        }
    }

    internal static IReadOnlyList<AttributionLevelEndTokens> GetParsedTokens() => State.parsedEndTokens;

    private static void ParseAttributionLevelEndTokens()
    {
        foreach (var entry in gameSettings.attribution_level_end_tokens ?? [])
        {
            // Takes exactly two parts with a whole number first: "12:abc" gives level 12 and token
            // "abc", while "12", "x:abc" and "12:a:b" are skipped without a log line.
            if (
                entry.Split(':') is [var level, var token]
                && int.TryParse(level, CultureInfo.InvariantCulture, out var endLevel)
            )
                State.parsedEndTokens.Add(new AttributionLevelEndTokens(endLevel, token));
        }
    }

    private static void AdsAdditonalTimeSettings(IAdsTimeSettings settings)
    {
        SetIfHasValue(ref adsConfig.after_first_start, settings.after_first_start);
        SetIfHasValue(ref adsConfig.after_start, settings.after_start);
        SetIfHasValue(ref adsConfig.after_rewarded, settings.after_rewarded);
        SetIfHasValue(ref adsConfig.between_interstitial, settings.between_interstitial);
    }

    private static bool FindLocalCountry(List<string>? countries, string country) =>
        !IsNullOrEmpty(countries) && countries.Contains(country, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// An empty keyword is contained in every name, so such an entry would apply to all campaigns.
    /// </summary>
    private static bool IsCampaignSetInGameSettings(string campaignKeyword, string campaignData) =>
        campaignData.Contains(campaignKeyword, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Only null keeps the target. Zero and false are real values and do override.
    /// </summary>
    private static void SetIfHasValue<T>(ref T target, T? value)
        where T : struct => target = value ?? target;

    private static bool IsNullOrEmpty<T>([NotNullWhen(false)] List<T>? collection) => collection is null or [];
}
