namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Ad timings for players who came through an advertising campaign.</summary>
public sealed class Campaign
{
    /// <summary>By a keyword in the campaign's name. Later entries win, so the order counts.</summary>
    public OrderedDictionary<string, List<TimeData>>? TimeData;
}
