/*
 * Runs one sphere query for each index, whose arguments and result share that index in the three
 * arrays.
 */
using Housecat.Engine.Jobs;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Unused;

/// <summary>Finds the points in each of many spheres.</summary>
public readonly struct QueryRangeBatchJob(
    PointTree container,
    Vector3[] queryPositions,
    float[] queryRanges,
    RangeQueryResult[] results
) : IParallelJob
{
    public RangeQueryResult[] Results => results;

    public void Execute(int index)
    {
        var found = results[index].Gathered;
        // The list is used again at each run, and the query appends, so an earlier run's points
        // would otherwise remain.
        found.Clear();
        container.QueryRange(queryPositions[index], queryRanges[index], found);
        results[index].SetResults(found);
    }
}
