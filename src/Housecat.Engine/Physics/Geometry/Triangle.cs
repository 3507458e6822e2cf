using Housecat.Engine.Maths;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>Three corners, and the points between them.</summary>
internal readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C)
{
    /// <summary>Out of the front face; its length is twice the area.</summary>
    public Vector3 AreaNormal => Vector3.Cross(B - A, C - A);

    public bool IsDegenerate => !(AreaNormal.LengthSquared() > 1e-10f);

    public Vector3 At(Vector3 weights) => A * weights.X + B * weights.Y + C * weights.Z;

    /// <summary>
    /// The corners' weights at the point of the triangle that is nearest to <paramref name="point"/>.
    /// </summary>
    public Vector3 WeightsNearest(Vector3 point)
    {
        var normal = AreaNormal;
        var inPlane =
            new Vector3(
                Vector3.Dot(Vector3.Cross(C - B, point - B), normal),
                Vector3.Dot(Vector3.Cross(A - C, point - C), normal),
                Vector3.Dot(Vector3.Cross(B - A, point - A), normal)
            ) / normal.LengthSquared();
        if (inPlane is { X: >= 0f, Y: >= 0f, Z: >= 0f })
            return inPlane;

        var (ab, bc, ca) = (
            Vector3.InverseLerp(A, B, point),
            Vector3.InverseLerp(B, C, point),
            Vector3.InverseLerp(C, A, point)
        );
        return Nearer(point, Nearer(point, new(1f - ab, ab, 0f), new(0f, 1f - bc, bc)), new(ca, 0f, 1f - ca));
    }

    private Vector3 Nearer(Vector3 point, Vector3 first, Vector3 second) =>
        Vector3.DistanceSquared(At(first), point) <= Vector3.DistanceSquared(At(second), point) ? first : second;
}
