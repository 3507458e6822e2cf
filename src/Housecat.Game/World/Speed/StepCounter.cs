using Housecat.Engine.Timing;

namespace Housecat.Game.World.Speed;

/// <summary>Bodies move only in physics steps, and at 30 frames a second there are two to a frame.</summary>
internal struct StepCounter
{
    private int _lastStep;

    /// <summary>The simulated time since the last call; at least one step.</summary>
    public float TakeSeconds(Clock clock)
    {
        var steps = Math.Max(1, clock.StepCount - _lastStep);
        _lastStep = clock.StepCount;
        return steps * clock.FixedDeltaTime;
    }
}
