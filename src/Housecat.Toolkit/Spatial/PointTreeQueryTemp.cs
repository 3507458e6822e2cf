using Housecat.Toolkit.Collections;

namespace Housecat.Toolkit.Spatial;

/// <summary>The scratch space of one query: the points found, and the nodes still to visit.</summary>
internal struct PointTreeQueryTemp(int kCapacity) : IDisposable
{
    private const int UsualNodeCount = 64;

    public MinMaxHeap<int> MaxHeap = new(kCapacity, grows: true);
    public MinMaxHeap<QueryNode> MinHeap = new(UsualNodeCount, grows: true);

    public void PushQueryNode(int index, Vector3 closestPoint, Vector3 queryPosition)
    {
        var distance = Vector3.DistanceSquared(closestPoint, queryPosition);
        MinHeap.PushObjMin(new QueryNode(index, closestPoint, distance), distance);
    }

    public readonly void Dispose()
    {
        MaxHeap.Dispose();
        MinHeap.Dispose();
    }
}
