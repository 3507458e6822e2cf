using System.Diagnostics;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>
/// Counts the milliseconds of a slice of work. A headless game must repeat exactly, so there work takes no time.
/// </summary>
internal sealed class TimeBudget(bool isRealTime)
{
    private readonly Stopwatch _timer = Stopwatch.StartNew();

    public double Spent => isRealTime ? _timer.Elapsed.TotalMilliseconds : 0;

    public void Restart() => _timer.Restart();
}
