namespace Housecat.Publisher.Tests.Fixtures;

/// <summary>A wall clock that moves only when set.</summary>
internal sealed class ManualClock : TimeProvider
{
    public long UnixSeconds { get; set; } = 1_700_000_000;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(UnixSeconds);
}
