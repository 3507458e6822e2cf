namespace Housecat.Engine.Maths;

/// <summary>Distances to planes whose normal has unit length.</summary>
public static class PlaneExtensions
{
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
    }
}
