namespace Housecat.Engine.Maths;

/// <summary>Directions, angles and motion in a plane with Y up. Angles are degrees.</summary>
public static class Vector2Extensions
{
    extension(Vector2 vector)
    {
        public static Vector2 Right => Vector2.UnitX;
        public static Vector2 Left => new(-1f, 0f);
        public static Vector2 Up => Vector2.UnitY;
        public static Vector2 Down => new(0f, -1f);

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

        /// <summary>Positive anticlockwise.</summary>
        public static float SignedAngle(Vector2 from, Vector2 to) =>
            Vector3.SignedAngle(from.WithZ(0f), to.WithZ(0f), Vector3.UnitZ);

        public static Vector2 ClampMagnitude(Vector2 value, float maxLength) =>
            Vector3.ClampMagnitude(value.WithZ(0f), maxLength).XY;

        public static Vector2 LerpClamped(Vector2 from, Vector2 to, float t) => from + (to - from) * Scalar.Clamp01(t);

        public static Vector2 MoveTowards(Vector2 current, Vector2 target, float maxDistance) =>
            Vector3.MoveTowards(current.WithZ(0f), target.WithZ(0f), maxDistance).XY;

        public static Vector2 SmoothDamp(
            Vector2 current,
            Vector2 target,
            ref Vector2 velocity,
            float smoothTime,
            float deltaTime,
            float maxSpeed = float.PositiveInfinity
        )
        {
            var speed = velocity.WithZ(0f);
            var result = Vector3.SmoothDamp(
                current.WithZ(0f),
                target.WithZ(0f),
                ref speed,
                smoothTime,
                deltaTime,
                maxSpeed
            );
            velocity = speed.XY;
            return result.XY;
        }
    }
}
