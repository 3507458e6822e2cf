using Housecat.Dev.Listening;

namespace Housecat.Play.Tests;

public sealed class ListeningTests
{
    /// <summary>The standard's own reference: a tone at full scale, in one ear.</summary>
    [Fact]
    public void The_reference_tone_has_the_loudness_that_the_standard_gives_it()
    {
        var tone = Enumerable.Range(0, 48_000).Select(i => new Vector2(MathF.Sin(MathF.Tau * 997 * i / 48_000f), 0));
        var meter = new LoudnessMeter();

        meter.Measure(tone.ToArray());
        Assert.Equal(-3.01, meter.Average, 0.05);

        // Silence afterwards changes nothing.
        meter.Measure(new Vector2[480_000]);
        Assert.Equal(-3.01, meter.Average, 1.0);
    }
}
