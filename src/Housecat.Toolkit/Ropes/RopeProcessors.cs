using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Ropes;

/// <summary>Runs before each frame's simulation, when particles may be read and moved.</summary>
public interface IRopeUpdatePreProcessor
{
    void Initialize(Rope rope);

    void PreProcessRope(Rope rope);
}

/// <summary>Runs when each frame's simulation is done, before it is drawn.</summary>
public interface IRopeUpdatePostProcessor
{
    void Initialize(Rope rope);

    void PostProcessRope(Rope rope);
}

/// <summary>Chains a job of its own after the simulation.</summary>
public interface IRopeJobAssigner
{
    JobHandle ScheduleRopeJob(Rope rope, JobHandle previous);
}
