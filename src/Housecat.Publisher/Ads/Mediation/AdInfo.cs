namespace Housecat.Publisher.Ads.Mediation;

/// <summary>One ad and who served it. The revenue is in US dollars.</summary>
public sealed record AdInfo(
    string NetworkName,
    string NetworkPlacement,
    double Revenue,
    string AdUnitId,
    string CreativeId,
    string Placement,
    string Format,
    Waterfall Waterfall
);
