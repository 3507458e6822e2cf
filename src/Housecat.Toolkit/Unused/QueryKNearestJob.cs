using Housecat.Engine.Jobs;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Unused;

/// <summary>Finds as many nearest points as the result has room for.</summary>
public readonly struct QueryKNearestJob(PointTree container, Vector3 queryPosition, Memory<int> result) : IJob
{
    public void Execute() => container.QueryKNearest(queryPosition, result.Span);
}
