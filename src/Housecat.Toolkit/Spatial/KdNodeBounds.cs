namespace Housecat.Toolkit.Spatial;

/// <summary>The cell of a node. Kept as corners, so that a cut lies exactly on its coordinate.</summary>
public readonly record struct KdNodeBounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Size => Max - Min;

    public Vector3 ClosestPoint(Vector3 point) => Vector3.Min(Vector3.Max(point, Min), Max);
}
