using Housecat.Engine.Routines;

namespace Housecat.Engine.Jobs;

/// <summary>A scheduled job. The default handle is done, and so is a handle kept after its job has ended.</summary>
public readonly struct JobHandle : IWaitable
{
    private readonly JobRun? _run;
    private readonly int _generation;

    internal JobHandle(JobRun run) => (_run, _generation) = (run, run.Generation);

    /// <summary>Whether its results can be read. Headless, that is from the frame after it was scheduled.</summary>
    public bool IsDone => Run is not { } run || run.System.HasVisiblyFinished(run);

    internal JobRun? Run => _run?.Generation == _generation ? _run : null;

    /// <summary>Helps with the job and those it depends on until they are done, and throws what they threw.</summary>
    public void Complete() => Run?.System.Complete(this);
}
