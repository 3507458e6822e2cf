using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Spatial;

/// <summary>A k-d tree over the caller's points. Queries may run side by side, but not during a rebuild.</summary>
public sealed partial class PointTree
{
    private const int MaxPointsPerLeafNode = 64;

    private readonly int[] m_permutation;
    private readonly List<KdNode> m_nodes;
    private readonly Queue<int> m_buildQueue = [];

    /// <summary>Until it is built, the tree finds nothing.</summary>
    public PointTree(Vector3[] points, bool buildNow)
    {
        Points = points;
        m_permutation = new int[points.Length];
        m_nodes = new List<KdNode>(4 * (points.Length / MaxPointsPerLeafNode + 2) + 1) { new(default, 0, 0) };
        if (buildNow)
            Rebuild();
    }

    public Vector3[] Points { get; }

    public KdNode RootNode => m_nodes[0];

    /// <summary>Call it whenever the points have moved.</summary>
    public void Rebuild()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < Points.Length; i++)
        {
            m_permutation[i] = i;
            (min, max) = (Vector3.MinNumber(min, Points[i]), Vector3.MaxNumber(max, Points[i]));
        }

        m_nodes.Clear();
        m_nodes.Add(new KdNode(new KdNodeBounds(min, max), 0, Points.Length));
        m_buildQueue.Enqueue(0);
        while (m_buildQueue.TryDequeue(out var index))
            SplitNode(index);
    }

    private void SplitNode(int index)
    {
        var node = m_nodes[index];
        var (cell, size) = (node.Bounds, node.Bounds.Size);
        var axis =
            size.Z > MathF.Max(size.X, size.Y) ? 2
            : size.Y > size.X ? 1
            : 0;
        var pivot = CalculatePivot(node, axis);
        var middle = Partition(node, axis, pivot);
        var negative = AddChild(
            node,
            new KdNode(cell with { Max = cell.Max.WithAxis(axis, pivot) }, node.Start, middle)
        );
        var positive = AddChild(node, new KdNode(cell with { Min = cell.Min.WithAxis(axis, pivot) }, middle, node.End));
        m_nodes[index] = node with
        {
            PartitionAxis = axis,
            PartitionCoordinate = pivot,
            NegativeChildIndex = negative,
            PositiveChildIndex = positive,
        };
    }

    private int AddChild(in KdNode parent, in KdNode child)
    {
        // Points that share a coordinate can leave a child the same as its parent. It would be split for ever.
        if (child.Count > MaxPointsPerLeafNode && child != parent)
            m_buildQueue.Enqueue(m_nodes.Count);
        m_nodes.Add(child);
        return m_nodes.Count - 1;
    }

    /// <summary>The middle of the cell, slid to the nearest point if all of them lie on one side.</summary>
    private float CalculatePivot(in KdNode node, int axis)
    {
        var middle = (node.Bounds.Min[axis] + node.Bounds.Max[axis]) / 2f;
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (var point in PointsOf(node))
        {
            (lowest, highest) = (
                float.MinNumber(lowest, Points[point][axis]),
                float.MaxNumber(highest, Points[point][axis])
            );
            if (lowest < middle && highest >= middle)
                return middle;
        }
        return lowest < middle ? highest : lowest;
    }

    /// <summary>Puts the points below the pivot first, and returns where the others begin.</summary>
    private int Partition(in KdNode node, int axis, float pivot)
    {
        var (front, back) = (node.Start, node.End - 1);
        while (front <= back)
        {
            if (Points[m_permutation[front]][axis] < pivot)
                front++;
            else if (Points[m_permutation[back]][axis] < pivot)
                (m_permutation[front], m_permutation[back]) = (m_permutation[back], m_permutation[front]);
            else
                back--;
        }
        return front;
    }

    private ReadOnlySpan<int> PointsOf(in KdNode node) => m_permutation.AsSpan(node.Start, node.Count);
}
