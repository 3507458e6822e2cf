/*
 * Splits a job's index range into batches that pool threads and the completing thread claim and
 * run. Start resets the run and counts the earlier runs it must wait for as blockers; when the
 * last one goes, Unblock queues helpers. Each thread loops in Execute, and whoever finishes the
 * last batch unblocks the dependants and wakes threads waiting in Finish. The mutable counters are
 * guarded by the system's Gate, while Work runs outside it.
 */
namespace Housecat.Engine.Jobs;

/// <summary>
/// One scheduling of a job, reused afterwards. Threads claim batches of it until none is left, so a pool thread that
/// turns up late finds nothing to do, or helps with the next use.
/// </summary>
internal abstract class JobRun(JobSystem system) : IThreadPoolWorkItem
{
    private readonly List<JobRun> _dependants = [];
    private int _count;
    private int _batchSize;
    private int _next;
    private int _unfinished;
    private int _blockers;

    public JobSystem System => system;
    public int Generation { get; private set; }
    public (JobHandle First, JobHandle Second) After { get; private set; }
    public Exception? Failure { get; private set; }

    public bool IsFinished
    {
        get
        {
            lock (system.Gate)
                return _blockers == 0 && _unfinished == 0;
        }
    }

    public void Start(int count, int batchSize, JobHandle first, JobHandle second)
    {
        lock (system.Gate)
        {
            (_count, _unfinished, _next, _batchSize) = (count, count, 0, batchSize);
            (After, Failure, _blockers) = ((first, second), null, 1);
            // The count starts at 1 as the run's own hold, which the closing Unblock drops. With
            // one unfinished earlier run it goes 1, 2, 1, and that run's release takes it to 0.
            WaitFor(first.Run);
            WaitFor(second.Run);
            Unblock();
        }
    }

    public void Execute()
    {
        while (Claim(out var from, out var to))
        {
            Exception? failure = null;
            try
            {
                using var _ = system.Runtime.Enter();
                Work(from, to);
            }
            catch (Exception exception)
            {
                failure = exception;
            }

            lock (system.Gate)
            {
                Failure ??= failure;
                // A failed batch counts as done too, or waiters would never wake; other batches
                // still run and the first recorded failure is kept.
                _unfinished -= to - from;
                if (_unfinished == 0)
                    ReleaseDependants();
            }
        }
    }

    /// <summary>Works on the calling thread too, so that a busy pool cannot hold up the frame.</summary>
    public void Finish()
    {
        // Earlier runs go first, because Claim hands out nothing while this one is blocked.
        After.First.Run?.Finish();
        After.Second.Run?.Finish();
        Execute();
        lock (system.Gate)
        {
            // Other threads may still hold batches. Wait gives up the gate so that they can
            // report, and ReleaseDependants pulses it.
            while (!IsFinished)
                Monitor.Wait(system.Gate);
        }
    }

    /// <summary>Makes its handles stale and lets go of the job.</summary>
    public virtual void Retire() => Generation++;

    protected abstract void Work(int from, int to);

    private void WaitFor(JobRun? earlier)
    {
        if (earlier is null || earlier.IsFinished)
            return;
        earlier._dependants.Add(this);
        _blockers++;
    }

    private void Unblock()
    {
        if (--_blockers > 0)
            return;
        if (_count == 0)
            ReleaseDependants();
        // Queues one helper per batch, up to WorkerCount: 10 items in batches of 4 ask for at most
        // 3.
        for (int helper = 0, item = 0; helper < JobSystem.WorkerCount && item < _count; helper++, item += _batchSize)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    private void ReleaseDependants()
    {
        foreach (var dependant in _dependants)
            dependant.Unblock();
        _dependants.Clear();
        Monitor.PulseAll(system.Gate);
    }

    private bool Claim(out int from, out int to)
    {
        lock (system.Gate)
        {
            from = _next;
            // While blocked the range is empty. Otherwise 10 items in batches of 4 give 0..4,
            // 4..8, 8..10, then an empty range that ends Execute.
            to = _next = _blockers > 0 ? from : from + Math.Min(_batchSize, _count - from);
            return to > from;
        }
    }
}

internal sealed class JobRun<T>(JobSystem system) : JobRun(system)
    where T : IParallelJob
{
    public T? Job { get; set; }

    public override void Retire()
    {
        base.Retire();
        Job = default;
    }

    protected override void Work(int from, int to)
    {
        // For a struct job this is a copy, so changes to its fields last for one batch only.
        var job = Job!;
        for (var i = from; i < to; i++)
            job.Execute(i);
    }
}
