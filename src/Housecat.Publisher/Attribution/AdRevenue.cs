namespace Housecat.Publisher.Attribution;

/// <summary>What one ad earned, as the attribution SDK is told.</summary>
public sealed record AdRevenue(
    string Source,
    double Amount,
    string Currency,
    string Network,
    string Placement,
    int? Impressions
);
