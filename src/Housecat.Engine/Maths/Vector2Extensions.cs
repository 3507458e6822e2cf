namespace Housecat.Engine.Maths;

/// <summary>Directions, angles and motion in a plane with Y up. Angles are degrees.</summary>
public static class Vector2Extensions
{
    extension(Vector2 vector)
    {
        /// <summary>The unit vector, or zero for a vector too short to have a direction.</summary>
        public Vector2 Normalized => vector.WithZ(0f).Normalized.XY;

        /// <summary>A quarter turn anticlockwise.</summary>
        public Vector2 Perpendicular => new(-vector.Y, vector.X);

        public Vector2 WithX(float x) => new(x, vector.Y);

        public Vector2 WithY(float y) => new(vector.X, y);

        public Vector3 WithZ(float z) => new(vector, z);

        /// <summary>Lays the vector on the ground: its Y becomes Z.</summary>
        public Vector3 ToXZ(float y = 0f) => new(vector.X, y, vector.Y);

        public static bool Approximately(Vector2 a, Vector2 b) => Vector3.Approximately(a.WithZ(0f), b.WithZ(0f));

        public static float Angle(Vector2 from, Vector2 to) => Vector3.Angle(from.WithZ(0f), to.WithZ(0f));

        public static Vector2 ClampMagnitude(Vector2 value, float maxLength) =>
            Vector3.ClampMagnitude(value.WithZ(0f), maxLength).XY;

        public static Vector2 LerpClamped(Vector2 from, Vector2 to, float t) => from + (to - from) * Scalar.Clamp01(t);
    }
}
