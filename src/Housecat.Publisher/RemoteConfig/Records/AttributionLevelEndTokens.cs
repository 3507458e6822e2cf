namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>The attribution event to track when a level is completed.</summary>
public readonly record struct AttributionLevelEndTokens(int endLevel, string endToken);
