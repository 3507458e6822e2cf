namespace Housecat.Publisher.Ads.Mediation;

/// <summary>The networks that were asked for an ad, in turn.</summary>
public sealed record Waterfall(string Name, long LatencyMilliseconds, IReadOnlyList<NetworkResponse> Responses);
