namespace Housecat.Engine.Maths;

/// <summary>Directions, angles and motion in space: left-handed, Y up, +Z forward, angles in degrees.</summary>
public static class Vector3Extensions
{
    private const float ShortestDirection = 1e-5f;
    private const float Negligible = 1e-15f;

    extension(Vector3 vector)
    {
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Left => new(-1f, 0f, 0f);
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Down => new(0f, -1f, 0f);
        public static Vector3 Forward => Vector3.UnitZ;
        public static Vector3 Back => new(0f, 0f, -1f);

        /// <summary>The unit vector, or zero for a vector too short to have a direction.</summary>
        public Vector3 Normalized =>
            vector.Length() is var length and > ShortestDirection ? vector / length : Vector3.Zero;

        /// <summary>Some unit vector at right angles to this one.</summary>
        public Vector3 Perpendicular
        {
            get
            {
                var unit = vector.Normalized;
                var across = Vector3.Cross(unit, MathF.Abs(unit.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ);
                return across == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(across);
            }
        }

        public Vector2 XY => new(vector.X, vector.Y);
        public Vector2 XZ => new(vector.X, vector.Z);
        public float MaxComponent => MathF.Max(vector.X, MathF.Max(vector.Y, vector.Z));
        public float MinComponent => MathF.Min(vector.X, MathF.Min(vector.Y, vector.Z));
        public bool AllFinite => float.IsFinite(vector.X) && float.IsFinite(vector.Y) && float.IsFinite(vector.Z);

        public Vector3 WithX(float x) => new(x, vector.Y, vector.Z);

        public Vector3 WithY(float y) => new(vector.X, y, vector.Z);

        public Vector3 WithZ(float z) => new(vector.X, vector.Y, z);

        /// <summary>
        /// Axis 0, 1 or 2. Use it in place of <c>WithElement</c> and the indexer's setter: with an index that is not a
        /// constant, .NET 10.0.12 was seen to set the wrong element once the calling method had been optimised.
        /// </summary>
        public Vector3 WithAxis(int axis, float value) =>
            new(axis == 0 ? value : vector.X, axis == 1 ? value : vector.Y, axis == 2 ? value : vector.Z);

        /// <summary>Equal but for rounding; <c>==</c> is exact.</summary>
        public static bool Approximately(Vector3 a, Vector3 b) =>
            Vector3.DistanceSquared(a, b) < ShortestDirection * ShortestDirection;

        /// <summary>0..180; 0 when either vector is zero.</summary>
        public static float Angle(Vector3 from, Vector3 to) =>
            from.Length() * to.Length() < Negligible
                ? 0f
                : MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to)) * Scalar.RadToDeg;

        /// <summary>
        /// The whole angle between the vectors, negative when the turn is anticlockwise about the axis.
        /// </summary>
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
            Vector3.Angle(from, to) * Scalar.Sign(Vector3.Dot(axis, Vector3.Cross(from, to)));

        public static Vector3 Project(Vector3 value, Vector3 onto) =>
            onto.LengthSquared() is var squared and > Negligible
                ? onto * (Vector3.Dot(value, onto) / squared)
                : Vector3.Zero;

        public static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal) => value - Vector3.Project(value, normal);

        public static Vector3 ClampMagnitude(Vector3 value, float maxLength) =>
            value.LengthSquared() > maxLength * maxLength ? value * (maxLength / value.Length()) : value;

        public static Vector3 LerpClamped(Vector3 from, Vector3 to, float t) => from + (to - from) * Scalar.Clamp01(t);

        /// <summary>
        /// How far along the straight line between two points it is nearest to a third, in 0..1; 0 when the two are
        /// equal.
        /// </summary>
        public static float InverseLerp(Vector3 from, Vector3 to, Vector3 point) =>
            Scalar.InverseLerp(0f, Vector3.DistanceSquared(from, to), Vector3.Dot(point - from, to - from));

        public static Vector3 MoveTowards(Vector3 current, Vector3 target, float maxDistance)
        {
            var distance = Vector3.Distance(current, target);
            return distance == 0f || distance <= maxDistance
                ? target
                : current + (target - current) * (maxDistance / distance);
        }

        /// <summary>Swings the direction and blends the length; <paramref name="t"/> is held to 0..1.</summary>
        public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
        {
            if (from.Length() <= ShortestDirection || to.Length() <= ShortestDirection)
                return Vector3.LerpClamped(from, to, t);
            return Swing(from, to, Vector3.Angle(from, to) * Scalar.Clamp01(t))
                * Scalar.Lerp(from.Length(), to.Length(), t);
        }
    }

    private static Vector3 Swing(Vector3 from, Vector3 to, float degrees)
    {
        var start = from.Normalized;
        var axis = Vector3.Cross(start, to.Normalized).Normalized;
        // Between level opposites it stays level, so that somebody who turns right round doesn't turn over.
        return Quaternion.AngleAxis(degrees, axis == Vector3.Zero ? Vector3.Cross(start, start.Perpendicular) : axis)
            * start;
    }
}
