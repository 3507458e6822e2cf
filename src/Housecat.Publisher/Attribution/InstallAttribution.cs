/*
 * Carries the origin of an install as plain data set only at creation. Text members start as empty
 * strings, while CostAmount starts as null, which keeps an unknown cost apart from a cost of zero.
 */
namespace Housecat.Publisher.Attribution;

/// <summary>Where this installation came from.</summary>
public sealed record InstallAttribution
{
    public string TrackerToken { get; init; } = "";
    public string TrackerName { get; init; } = "";
    public string Network { get; init; } = "";
    public string Campaign { get; init; } = "";
    public string AdGroup { get; init; } = "";
    public string Creative { get; init; } = "";
    public string ClickLabel { get; init; } = "";
    public string CostType { get; init; } = "";
    public double? CostAmount { get; init; }
    public string CostCurrency { get; init; } = "";

    /// <summary>Empty, or the JSON of a <see cref="FbInstallReferrerData"/>.</summary>
    public string InstallReferrer { get; init; } = "";
}
