using Housecat.Engine.Jobs;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Unused;

/// <summary>Shares the results evenly among the positions, and fills each share with the nearest points.</summary>
public readonly struct QueryKNearestBatchJob(PointTree container, Vector3[] queryPositions, Memory<int> results)
    : IParallelJob
{
    public void Execute(int index)
    {
        var k = results.Length / queryPositions.Length;
        container.QueryKNearest(queryPositions[index], results.Span.Slice(index * k, k));
    }
}
