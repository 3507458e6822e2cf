namespace Housecat.Toolkit.Spatial;

/// <summary>A cell of a <see cref="PointTree"/> and the run of the permutation that holds its points.</summary>
public readonly record struct KdNode(KdNodeBounds Bounds, int Start, int End)
{
    public int PartitionAxis { get; init; } = -1;

    public float PartitionCoordinate { get; init; }

    /// <summary>Holds the points below the partition coordinate.</summary>
    public int NegativeChildIndex { get; init; } = -1;

    public int PositiveChildIndex { get; init; } = -1;

    public int Count => End - Start;

    public bool Leaf => PartitionAxis < 0;
}
