using Housecat.Engine.Jobs;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Unused;

/// <summary>Appends the points in one sphere to a list.</summary>
public readonly struct QueryRangeJob(PointTree container, Vector3 queryPosition, float range, List<int> result) : IJob
{
    public void Execute() => container.QueryRange(queryPosition, range, result);
}
