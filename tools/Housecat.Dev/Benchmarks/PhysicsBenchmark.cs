/*
 * Builds one scene twice through IPhysicsRoom, on the bare library and on the engine, and steps
 * the two in alternation. The constructor fills a room, Step tosses some props and measures the
 * work, and Run compares the medians round by round. Both sides use the same seed and make their
 * calls in the same order, so they get the same tosses. Samples are kept only after the warm-up,
 * which lets a round be found by its position in the list.
 */
using System.Diagnostics;
using Housecat.Engine.Maths;

namespace Housecat.Dev.Benchmarks;

/// <summary>
/// 600 sleeping and 100 moving props, 60 hinges and 400 pieces of scenery: with our layer and without.
/// </summary>
internal sealed class PhysicsBenchmark : IDisposable
{
    private const double Budget = 1.2;
    private const int Shelves = 400;
    private const int SleepingProps = 600;
    private const int MovingGroups = 20;
    private const int PropsInGroup = 5;
    private const int HingesInGroup = 3;
    private const int StepsBetweenTosses = 40;
    private const int WarmUpSteps = 1200;
    private const int Rounds = 7;
    private const int StepsInRound = 400;

    private static readonly Vector3 PropSize = new(0.1f);

    private readonly IPhysicsRoom _room;
    private readonly SeededRandom _random = new(1);
    private readonly List<int> _moving = [];
    /// <summary>
    /// Holds all 2800 samples from the start, as growing during the run would allocate memory
    /// between steps.
    /// </summary>
    private readonly List<double> _milliseconds = new(Rounds * StepsInRound);
    private long _bytes;

    private PhysicsBenchmark(IPhysicsRoom room)
    {
        _room = room;
        room.AddScenery(new(0f, -0.5f, 0f), new(100f, 1f, 100f));
        for (var i = 0; i < Shelves; i++)
            room.AddScenery(ShelfAt(i), new(0.8f, 0.5f, 0.4f));
        // Two props to a shelf, 0.2 to either side of its centre: prop 5 goes on shelf 2, to the
        // right. Their centres at 0.55 put them exactly on the shelf's top at 0.5, so they start
        // at rest.
        for (var i = 0; i < SleepingProps; i++)
            room.AddProp(ShelfAt(i / 2) + new Vector3(i % 2 * 0.4f - 0.2f, 0.3f, 0f), PropSize, 0.3f);
        // Five groups to a row, 3 apart: group 7 starts at X 6, Z -13.
        for (var i = 0; i < MovingGroups; i++)
            AddGroup(new(i % 5 * 3f, 0.05f, -10f - i / 5 * 3f));
    }

    /// <summary>
    /// Returns whether the engine kept within its budget of time, and allocated no more than the library.
    /// </summary>
    public static bool Run(TextWriter output)
    {
        using var bare = new PhysicsBenchmark(new BareRoom());
        using var engine = new PhysicsBenchmark(new EngineRoom());

        // Turn and turn about, so that whatever else the machine does slows both alike.
        for (var step = 0; step < WarmUpSteps + Rounds * StepsInRound; step++)
        {
            bare.Step(step);
            engine.Step(step);
        }

        // Each round gives one ratio of medians. Sorting them puts the typical round in the middle
        // and the extremes at the ends, so a single disturbed round can't decide the result.
        var ratios = Enumerable
            .Range(0, Rounds)
            .Select(round => engine.MedianOf(round) / bare.MedianOf(round))
            .Order()
            .ToArray();
        var ratio = ratios[Rounds / 2];
        output.WriteLine($"library  {bare}");
        output.WriteLine($"engine   {engine}");
        output.WriteLine(
            $"The engine takes {ratio:0.00} times as long ({ratios[0]:0.00} to {ratios[^1]:0.00} in {Rounds} rounds); "
                + $"its budget is {Budget}."
        );
        return ratio <= Budget && engine._bytes <= bare._bytes;
    }

    public void Dispose() => _room.Dispose();

    public override string ToString() =>
        $"median {Percentile(_milliseconds, 0.5):0.00} ms a step, p99 {Percentile(_milliseconds, 0.99):0.00} ms, "
        + $"{(double)_bytes / _milliseconds.Count:0.0} bytes a step, {_room.AwakeCount} props awake";

    /// <summary>
    /// Twenty shelves to a row, one metre apart: shelf 45 stands at X 5, Z 2.
    /// </summary>
    private static Vector3 ShelfAt(int index) => new(index % 20, 0.25f, index / 20);

    /// <summary>
    /// Needs at least one time and a share below 1, or the index falls outside: 0.5 of 400 times
    /// takes index 200.
    /// </summary>
    private static double Percentile(IReadOnlyCollection<double> times, double share) =>
        times.Order().ElementAt((int)(share * times.Count));

    private double MedianOf(int round) => Percentile(_milliseconds.GetRange(round * StepsInRound, StepsInRound), 0.5);

    /// <summary>
    /// Hinges join the first four props in a chain, each halfway between neighbours, and the fifth
    /// stays loose. Twenty groups make 100 props and 60 hinges.
    /// </summary>
    private void AddGroup(Vector3 origin)
    {
        var gap = Vector3.Forward * 0.12f;
        for (var i = 0; i < PropsInGroup; i++)
        {
            _moving.Add(_room.AddProp(origin + gap * i, PropSize, 0.3f));
            if (i is > 0 and <= HingesInGroup)
                _room.AddHinge(_moving[^1], _moving[^2], origin + gap * (i - 0.5f));
        }
    }

    private void Step(int step)
    {
        // Both readings come before the tosses, so tossing counts towards the time and the bytes.
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        // Tosses each moving prop once in 40 steps, spreading the work: of 100 props, step 5 takes
        // 5, 45 and 85.
        for (var i = step % StepsBetweenTosses; i < _moving.Count; i += StepsBetweenTosses)
            _room.Toss(_moving[i], Spread(0.3f).WithY(2f), Spread(4f));
        _room.Step();
        if (step < WarmUpSteps)
            return;

        _milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        _bytes += GC.GetAllocatedBytesForCurrentThread() - bytes;
    }

    private Vector3 Spread(float most) =>
        new(_random.Range(-most, most), _random.Range(-most, most), _random.Range(-most, most));
}
