using System.Diagnostics;
using Housecat.Engine;
using Housecat.Game.Cat.Movement;

namespace Housecat.Dev.Sessions;

/// <summary>Remembers what kept the player waiting longest, apart from loads and the dark after them.</summary>
internal sealed class SlowestFrame
{
    private TimeSpan _longest;
    private string _place = "";

    public override string ToString() => $"The slowest frame took {_longest.TotalMilliseconds:0} ms, {_place}.";

    public void Measure(Runtime runtime, Action runFrame)
    {
        var (start, work) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        runFrame();
        // On a busy machine the clock says little, and threads of ours may work beside the frame.
        var clock = Stopwatch.GetElapsedTime(start);
        work = Environment.CpuUsage.TotalTime - work;
        var time = clock < work ? clock : work;
        if (time <= _longest || runtime.Loop.IsHurried)
            return;

        _longest = time;
        _place =
            $"after {runtime.Time.RealTime:0.0} s in {runtime.Scene.Name}, with the cat at {runtime.Scene.Find<PlayerMovement>()?.Transform.Position}";
    }
}
