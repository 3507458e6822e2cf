namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>Ad timings in seconds, of which an absent one overrides nothing.</summary>
public interface IAdsTimeSettings
{
    int? after_first_start { get; }
    int? after_start { get; }
    int? after_rewarded { get; }
    int? between_interstitial { get; }
}
