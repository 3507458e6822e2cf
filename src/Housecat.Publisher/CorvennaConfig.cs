namespace Housecat.Publisher;

/// <summary>Which game this is to the publisher, and the hook that starts the SDK.</summary>
public static class CorvennaConfig
{
    public const string gameId = "6d1f0c52-93b7-4e0a-8c41-2a7be5d3f968";

    internal const string BundleId = "com.corvenna.housecat";

    /// <summary>Call before the first scene loads. Nothing has to wait for the start-up it begins.</summary>
    public static void init() => Corvenna.Init();
}
