using Housecat.Engine.Jobs;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Unused;

/// <summary>Finds the points in each of many boxes, given by their whole sizes.</summary>
public readonly struct QueryBoxBatchJob(
    PointTree container,
    Vector3[] queryPositions,
    Vector3[] querySizes,
    RangeQueryResult[] results
) : IParallelJob
{
    public RangeQueryResult[] Results => results;

    public void Execute(int index)
    {
        var found = results[index].Gathered;
        found.Clear();
        container.QueryBox(queryPositions[index], querySizes[index] / 2f, found);
        results[index].SetResults(found);
    }
}
