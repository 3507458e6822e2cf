namespace Housecat.Engine.Maths;

/// <summary>Rotations in degrees. <c>a * b</c> applies b first; Euler angles are applied Z, X, Y.</summary>
public static class QuaternionExtensions
{
    private const float Negligible = 1e-12f;

    /// <summary>Cosine of the pitch below which yaw and roll cannot be told apart.</summary>
    private const float GimbalLock = 5e-4f;

    /// <summary>Degrees below zero that are only rounding, and must not read back as almost 360.</summary>
    private const float EulerNoise = 1e-3f;

    extension(Quaternion rotation)
    {
        /// <summary>The opposite of a unit rotation.</summary>
        public Quaternion Inverted => Quaternion.Conjugate(rotation);

        /// <summary>Unit length; the zero quaternion becomes the identity.</summary>
        public Quaternion Normalized =>
            rotation.LengthSquared() > Negligible ? Quaternion.Normalize(rotation) : Quaternion.Identity;

        /// <summary>Each in 0..360.</summary>
        public Vector3 EulerAngles
        {
            get
            {
                var unit = rotation.Normalized;
                var (right, up, forward) = (unit * Vector3.UnitX, unit * Vector3.UnitY, unit * Vector3.UnitZ);
                var level = forward.XZ.Length();
                var pitch = Degrees(-forward.Y, level);
                return level < GimbalLock
                    ? new Vector3(pitch, Degrees(-right.Z, right.X), 0f)
                    : new Vector3(pitch, Degrees(forward.X, forward.Z), Degrees(right.Y, up.Y));
            }
        }

        /// <summary>The angle is in 0..360; with no turn the axis is X.</summary>
        public void ToAngleAxis(out float degrees, out Vector3 axis)
        {
            var imaginary = new Vector3(rotation.X, rotation.Y, rotation.Z);
            var sine = imaginary.Length();
            degrees = 2f * MathF.Atan2(sine, rotation.W) * Scalar.RadToDeg;
            axis = sine > Negligible ? imaginary / sine : Vector3.UnitX;
        }

        public static Vector3 operator *(Quaternion turn, Vector3 vector)
        {
            var imaginary = new Vector3(turn.X, turn.Y, turn.Z);
            var twice = 2f * Vector3.Cross(imaginary, vector);
            return vector + turn.W * twice + Vector3.Cross(imaginary, twice);
        }

        public static Quaternion Euler(float x, float y, float z) =>
            Quaternion.CreateFromYawPitchRoll(y * Scalar.DegToRad, x * Scalar.DegToRad, z * Scalar.DegToRad);

        public static Quaternion Euler(Vector3 angles) => Quaternion.Euler(angles.X, angles.Y, angles.Z);

        /// <summary>The axis may have any length; a zero axis gives the identity.</summary>
        public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
            axis.LengthSquared() > Negligible
                ? Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Scalar.DegToRad)
                : Quaternion.Identity;

        /// <summary>The shortest turn between two directions; the identity if either is zero.</summary>
        public static Quaternion FromTo(Vector3 from, Vector3 to)
        {
            var (start, end) = (from.Normalized, to.Normalized);
            if (start == Vector3.Zero || end == Vector3.Zero)
                return Quaternion.Identity;
            var (axis, cosine) = (Vector3.Cross(start, end), Vector3.Dot(start, end));
            if (cosine > 0f)
                return Quaternion.Normalize(new Quaternion(axis, 1f + cosine));

            // Near a half turn the cross product is mostly rounding, and may not even be square to the vectors.
            axis = Vector3.ProjectOnPlane(axis, start).Normalized;
            return Quaternion.AngleAxis(Vector3.Angle(start, end), axis == Vector3.Zero ? start.Perpendicular : axis);
        }

        public static Quaternion LookRotation(Vector3 forward) => Quaternion.LookRotation(forward, Vector3.UnitY);

        /// <summary>Points +Z along <paramref name="forward"/>; the identity if that is zero.</summary>
        public static Quaternion LookRotation(Vector3 forward, Vector3 up)
        {
            var z = forward.Normalized;
            var x = Vector3.Cross(up.Normalized, z).Normalized;
            if (x == Vector3.Zero)
                return Quaternion.FromTo(Vector3.UnitZ, z);
            var y = Vector3.Normalize(Vector3.Cross(z, x));
            x = Vector3.Cross(y, z);
            var basis = new Matrix4x4(x.X, x.Y, x.Z, 0f, y.X, y.Y, y.Z, 0f, z.X, z.Y, z.Z, 0f, 0f, 0f, 0f, 1f);
            return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(basis));
        }

        /// <summary>The shortest turn between two rotations, in 0..180.</summary>
        public static float Angle(Quaternion from, Quaternion to)
        {
            (from.Inverted * to).ToAngleAxis(out var degrees, out _);
            return degrees > 180f ? MathF.Max(0f, 360f - degrees) : degrees;
        }

        public static Quaternion LerpClamped(Quaternion from, Quaternion to, float t) =>
            Quaternion.Lerp(from, to, Scalar.Clamp01(t));

        public static Quaternion SlerpClamped(Quaternion from, Quaternion to, float t) =>
            Quaternion.Slerp(from, to, Scalar.Clamp01(t)).Normalized;

        public static Quaternion RotateTowards(Quaternion from, Quaternion to, float maxDegrees)
        {
            var angle = Quaternion.Angle(from, to);
            return angle == 0f || angle <= maxDegrees ? to : Quaternion.Slerp(from, to, maxDegrees / angle).Normalized;
        }
    }

    private static float Degrees(float sine, float cosine)
    {
        var degrees = MathF.Atan2(sine, cosine) * Scalar.RadToDeg;
        return degrees < -EulerNoise ? degrees + 360f : MathF.Max(0f, degrees);
    }
}
