/*
 * Runs a hidden, hurried game for a few pictures and counts its frames, to show that it gets
 * further than catching up with the clock would allow.
 */
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;

namespace Housecat.Desktop.Tests.Hosting;

public sealed class GameHostTests
{
    [Fact]
    public void Behind_a_dark_screen_the_game_runs_ahead_of_the_clock()
    {
        const int Pictures = 10;
        const int MostToCatchUp = 4 * Pictures;
        using var host = new GameHost(new WindowOptions { IsHidden = true }, new RuntimeOptions());
        host.Runtime.Loop.IsHurried = true;

        var pictures = 0;
        // Compares before it adds, so the run ends at the eleventh question.
        host.Run(until: () => pictures++ == Pictures);

        Assert.True(host.Runtime.Time.FrameCount > MostToCatchUp, $"{host.Runtime.Time.FrameCount} frames");
    }
}
