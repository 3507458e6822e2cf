/*
 * Answers nearest, range and box queries by walking the tree from its root with scratch heaps that
 * belong to one query. MinHeap holds the cells still to visit, nearest first, and MaxHeap the
 * points found, with the farthest on top. Nearest and range queries share GatherNearest and differ
 * only in the starting bound and the limit. Distances are squared throughout.
 */
using Housecat.Engine.Maths;
using Housecat.Toolkit.Collections;

namespace Housecat.Toolkit.Spatial;

public sealed partial class PointTree
{
    private const int UsualResultCount = 32;

    /// <summary>
    /// Fills the result with the nearest points, farthest first; with -1 after them if there are too few.
    /// </summary>
    public void QueryKNearest(Vector3 queryPosition, Span<int> result)
    {
        // A limit of 0 would make Offer pop from an empty heap.
        if (result.IsEmpty)
            return;
        var query = BeginQuery(queryPosition, result.Length);
        GatherNearest(ref query, queryPosition, float.PositiveInfinity, result.Length);
        for (var i = 0; i < result.Length; i++)
            result[i] = query.MaxHeap.Count > 0 ? query.MaxHeap.PopObjMax() : -1;
        query.Dispose();
    }

    /// <summary>Appends the points within the radius, farthest first.</summary>
    public void QueryRange(Vector3 queryPosition, float radius, List<int> result)
    {
        var query = BeginQuery(queryPosition, UsualResultCount);
        // The limit is out of reach, so the bound stays at the radius.
        GatherNearest(ref query, queryPosition, radius * radius, int.MaxValue);
        while (query.MaxHeap.Count > 0)
            result.Add(query.MaxHeap.PopObjMax());
        query.Dispose();
    }

    /// <summary>Appends the points inside an axis-aligned box or on its faces.</summary>
    public void QueryBox(Vector3 queryPosition, Vector3 boxHalfExtents, List<int> result)
    {
        // MaxHeap is not needed, as points go straight to the result. Distance only sets the order
        // of visits, because nothing here stops early.
        var query = BeginQuery(queryPosition, 0);
        while (query.MinHeap.Count > 0)
        {
            var (index, closest, _) = query.MinHeap.PopObjMin();
            var node = m_nodes[index];
            if (node.Leaf)
            {
                foreach (var point in PointsOf(node))
                {
                    if (Vector3.LessThanOrEqualAll(Vector3.Abs(Points[point] - queryPosition), boxHalfExtents))
                        result.Add(point);
                }
                continue;
            }

            var (axis, pivot) = (node.PartitionAxis, node.PartitionCoordinate);
            // A child is skipped when the box ends before the cut. With the query at 5 and a half
            // extent of 2, a cut at 8 rules out the positive side (3 > 2), while a cut at 7 keeps
            // both.
            if (queryPosition[axis] - pivot <= boxHalfExtents[axis])
                query.PushQueryNode(node.NegativeChildIndex, closest, queryPosition);
            if (pivot - queryPosition[axis] <= boxHalfExtents[axis])
                query.PushQueryNode(
                    node.PositiveChildIndex,
                    closest.WithAxis(axis, MathF.Max(closest[axis], pivot)),
                    queryPosition
                );
        }
        query.Dispose();
    }

    private PointTreeQueryTemp BeginQuery(Vector3 position, int capacity)
    {
        var query = new PointTreeQueryTemp(capacity);
        query.PushQueryNode(0, RootNode.Bounds.ClosestPoint(position), position);
        return query;
    }

    /// <summary>Collects at most <paramref name="limit"/> points, the nearest within a squared distance.</summary>
    private void GatherNearest(ref PointTreeQueryTemp query, Vector3 position, float bound, int limit)
    {
        // No child's cell is nearer than its parent's, so once the head lies beyond the bound, so
        // does all the rest. Equality still counts, which keeps points exactly on the radius.
        while (query.MinHeap.Count > 0 && query.MinHeap.HeadValue <= bound)
        {
            var (index, closest, _) = query.MinHeap.PopObjMin();
            var node = m_nodes[index];
            if (node.Leaf)
            {
                foreach (var point in PointsOf(node))
                    Offer(ref query.MaxHeap, point, Vector3.DistanceSquared(Points[point], position), ref bound, limit);
                continue;
            }

            var (axis, pivot) = (node.PartitionAxis, node.PartitionCoordinate);
            var (near, far) =
                closest[axis] < pivot
                    ? (node.NegativeChildIndex, node.PositiveChildIndex)
                    : (node.PositiveChildIndex, node.NegativeChildIndex);
            query.PushQueryNode(near, closest, position);
            // The far cell is nearest at the cut, so only that coordinate changes. From x = 2 with
            // a cut at 5, the near cell keeps distance 0 and the far one gets 9.
            query.PushQueryNode(far, closest.WithAxis(axis, pivot), position);
        }
    }

    /// <summary>
    /// Once full, the farthest point found becomes the bound. With a limit of 2, distances 9 and 4
    /// set it to 9; then 1 replaces 9 and the bound drops to 4. Another 4 is turned away, so the
    /// earlier of two equals stays.
    /// </summary>
    private static void Offer(ref MinMaxHeap<int> found, int point, float distance, ref float bound, int limit)
    {
        if (found.Count == limit && distance < bound)
            found.PopObjMax();
        if (found.Count < limit && distance <= bound)
            found.PushObjMax(point, distance);
        if (found.Count == limit)
            bound = found.HeadValue;
    }
}
