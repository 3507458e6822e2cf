namespace Housecat.Publisher.Attribution;

/// <summary>The context of the "conversion_data" event.</summary>
internal sealed record AttributionRawData(
    string adid,
    string network,
    string adgroup,
    string campaign,
    string creative,
    string clickLabel,
    string trackerName,
    string trackerToken,
    string costType,
    double costAmount,
    string costCurrency,
    string fbInstallReferrer,
    int tryCount
);
