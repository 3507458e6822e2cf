using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Spatial;

/// <summary>Finds as many nearest points as the result has room for.</summary>
public readonly struct QueryKNearestJob(PointTree container, Vector3 queryPosition, Memory<int> result) : IJob
{
    public void Execute() => container.QueryKNearest(queryPosition, result.Span);
}
