using System.Runtime.ExceptionServices;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Jobs;

/// <summary>Runs jobs on the thread pool. Schedule and complete them on the main thread; neither allocates.</summary>
public sealed class JobSystem : IDisposable
{
    private readonly List<JobRun> _running = [];
    private readonly Dictionary<Type, Stack<JobRun>> _spare = [];

    internal JobSystem(Runtime runtime)
    {
        Runtime = runtime;
        runtime.Loop.On(FramePhase.Completions, () => RetireAll(waits: !runtime.Options.IsRealTime));
    }

    public static int WorkerCount { get; } = Math.Max(1, Environment.ProcessorCount - 1);

    internal Runtime Runtime { get; }

    internal object Gate { get; } = new();

    /// <summary>Starts a job as soon as the one it comes after is done. A struct job is copied.</summary>
    public JobHandle Schedule<T>(T job, JobHandle after = default)
        where T : IJob => Start(new Once<T>(job), 1, 1, after);

    public JobHandle Schedule(Action work, JobHandle after = default) => Schedule(new Call(work), after);

    /// <summary>Runs a job for each index below the count, in batches that each go to one thread.</summary>
    public JobHandle ScheduleParallel<T>(T job, int count, int batchSize, JobHandle after = default)
        where T : IParallelJob => Start(job, Math.Max(0, count), Math.Max(1, batchSize), after);

    /// <summary>A handle that is done when both are.</summary>
    public JobHandle Combine(JobHandle first, JobHandle second) => Start(default(Once<Call>), 0, 1, first, second);

    public void Dispose() => RetireAll(waits: true);

    internal bool HasVisiblyFinished(JobRun run) => Runtime.Options.IsRealTime && run.IsFinished;

    internal void Complete(JobHandle handle)
    {
        handle.Run?.Finish();
        if (RetireWithEarlier(handle) is { } failure)
            ExceptionDispatchInfo.Throw(failure);
    }

    private JobHandle Start<T>(T job, int count, int batchSize, JobHandle first, JobHandle second = default)
        where T : IParallelJob
    {
        if (!_spare.TryGetValue(typeof(JobRun<T>), out var spare))
            _spare[typeof(JobRun<T>)] = spare = [];
        var run = spare.TryPop(out var used) ? (JobRun<T>)used : new JobRun<T>(this);
        run.Job = job;
        _running.Add(run);
        run.Start(count, batchSize, first, second);
        return new JobHandle(run);
    }

    /// <summary>A failure that no caller has collected by the next frame goes to the log.</summary>
    private void RetireAll(bool waits)
    {
        for (var i = 0; i < _running.Count; )
        {
            var run = _running[i];
            if (waits)
                run.Finish();
            if (!run.IsFinished)
                i++;
            else if (Retire(run) is { } failure)
                Runtime.Log.Exception(failure);
        }
    }

    private Exception? RetireWithEarlier(JobHandle handle)
    {
        if (handle.Run is not { } run)
            return null;
        var (first, second, own) = (
            RetireWithEarlier(run.After.First),
            RetireWithEarlier(run.After.Second),
            Retire(run)
        );
        return first ?? second ?? own;
    }

    private Exception? Retire(JobRun run)
    {
        run.Retire();
        _running.Remove(run);
        _spare[run.GetType()].Push(run);
        return run.Failure;
    }

    private struct Once<T>(T job) : IParallelJob
        where T : IJob
    {
        public void Execute(int index) => job.Execute();
    }

    private readonly struct Call(Action work) : IJob
    {
        public void Execute() => work();
    }
}
