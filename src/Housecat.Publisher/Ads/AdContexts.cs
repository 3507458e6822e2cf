/*
 * Builds the JSON strings that CorvennaAds attaches to its ad events, each from one mediation
 * record or list. The methods share no state: each projects its argument into anonymous objects,
 * whose member names serve as the keys, and hands them to JsonText. Numbers are turned into
 * strings first, and a missing waterfall or error becomes empty text or an empty list, so a failed
 * load can still be reported.
 */
using System.Globalization;
using Housecat.Publisher.Ads.Mediation;
using Housecat.Publisher.Json;

namespace Housecat.Publisher.Ads;

/// <summary>The JSON contexts of ad events. The analytics service wants every value quoted.</summary>
internal static class AdContexts
{
    /// <summary>
    /// Multiplied with the next constant in CentsPerMille, so dollars for one ad become cents for a
    /// thousand.
    /// </summary>
    private const double CentsPerDollar = 100;
    private const double ImpressionsPerMille = 1000;

    public static string Loaded(AdInfo ad) =>
        JsonText.Of(
            new
            {
                waterfall_info_name = ad.Waterfall.Name,
                waterfall_info_latency = $"{ad.Waterfall.LatencyMilliseconds}",
                network = ad.NetworkName,
                ad_unit_identifier = ad.AdUnitId,
                network_placement = ad.NetworkPlacement,
                creative_identifier = ad.CreativeId,
                ad_info_placement = ad.Placement,
                revenue_cpm = CentsPerMille(ad),
            }
        );

    public static string Shown(AdInfo ad, string placement) =>
        JsonText.Of(
            new
            {
                placement,
                network = ad.NetworkName,
                ad_unit_identifier = ad.AdUnitId,
                network_placement = ad.NetworkPlacement,
                creative_identifier = ad.CreativeId,
                ad_info_placement = ad.Placement,
                revenue_cpm = CentsPerMille(ad),
            }
        );

    /// <summary>
    /// The waterfall of an error is optional. Without one, both its name and its latency are sent
    /// as empty strings, because a null interpolates to nothing.
    /// </summary>
    public static string Failed(AdError error) =>
        JsonText.Of(
            new
            {
                error_info = error.ToString(),
                waterfall_info_name = error.Waterfall?.Name ?? "",
                waterfall_info_latency = $"{error.Waterfall?.LatencyMilliseconds}",
            }
        );

    /// <summary>
    /// A null waterfall gives an empty array, and a response without an error gives an empty code
    /// and message.
    /// </summary>
    public static string Responses(Waterfall? waterfall) =>
        JsonText.Of(
            (waterfall?.Responses ?? []).Select(response => new
            {
                network_name = response.NetworkName,
                ad_load_state = response.LoadState.ToString(),
                latency = $"{response.LatencyMilliseconds}",
                error_code = response.Error?.Code ?? "",
                error_message = response.Error?.Message ?? "",
            })
        );

    public static string Networks(IEnumerable<MediatedNetwork> networks) =>
        JsonText.Of(
            networks.Select(each => new
            {
                network = each.Name,
                each.AdapterVersion,
                each.SdkVersion,
            })
        );

    /// <summary>
    /// A revenue of 0.0025 dollars for one ad becomes 0.0025 * 100 * 1000 = 250. The invariant
    /// culture keeps the decimal point a point on every device.
    /// </summary>
    private static string CentsPerMille(AdInfo ad) =>
        (ad.Revenue * CentsPerDollar * ImpressionsPerMille).ToString(CultureInfo.InvariantCulture);
}
