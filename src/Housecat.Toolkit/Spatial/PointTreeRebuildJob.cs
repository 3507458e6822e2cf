using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Spatial;

/// <summary>Rebuilds a tree. Schedule its queries after this.</summary>
public readonly struct PointTreeRebuildJob(PointTree container) : IJob
{
    public void Execute() => container.Rebuild();
}
