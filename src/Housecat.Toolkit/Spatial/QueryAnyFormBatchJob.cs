using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Spatial;

/// <summary>Finds the points in each of many spheres and boxes. A sphere's diameter is the X of its size.</summary>
public readonly struct QueryAnyFormBatchJob(
    PointTree container,
    Vector3[] queryPositions,
    Vector3[] querySizes,
    int[] queryForms,
    List<int>[] results
) : IParallelJob
{
    public const int SphereForm = 0;
    public const int BoxForm = 1;

    public List<int>[] Results => results;

    public void Execute(int index)
    {
        results[index].Clear();
        if (queryForms[index] == BoxForm)
            container.QueryBox(queryPositions[index], querySizes[index] / 2f, results[index]);
        else if (queryForms[index] == SphereForm)
            container.QueryRange(queryPositions[index], querySizes[index].X / 2f, results[index]);
    }
}
