namespace Housecat.Engine.Maths;

/// <summary>Distances to, and rays against, planes whose normal has unit length.</summary>
public static class PlaneExtensions
{
    private const float Parallel = 1e-8f;

    extension(Plane plane)
    {
        public static Plane Through(Vector3 point, Vector3 normal)
        {
            var unit = normal.Normalized;
            return new Plane(unit, -Vector3.Dot(unit, point));
        }

        public Plane Flipped => new(-plane.Normal, -plane.D);

        /// <summary>Positive on the side that the normal points to.</summary>
        public float SignedDistance(Vector3 point) => Plane.DotCoordinate(plane, point);

        public Vector3 ClosestPoint(Vector3 point) => point - plane.Normal * plane.SignedDistance(point);

        /// <summary>False for a parallel ray, or, with a negative distance, for a plane behind the ray.</summary>
        public bool Raycast(Ray ray, out float distance)
        {
            var approach = Vector3.Dot(ray.Direction, plane.Normal);
            distance = MathF.Abs(approach) < Parallel ? 0f : -plane.SignedDistance(ray.Origin) / approach;
            return distance > 0f;
        }
    }
}
