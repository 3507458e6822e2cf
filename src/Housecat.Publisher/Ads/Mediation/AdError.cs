namespace Housecat.Publisher.Ads.Mediation;

/// <summary>Why an ad could not be loaded or shown.</summary>
public sealed record AdError(string Code, string Message, Waterfall? Waterfall = null)
{
    public override string ToString() => $"{Code}: {Message}";
}
