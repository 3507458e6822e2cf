namespace Housecat.Engine.Maths;

/// <summary>Poses as matrices. Vectors are rows, so <c>a * b</c> applies a first: the reverse of quaternions.</summary>
public static class MatrixExtensions
{
    extension(Matrix4x4 matrix)
    {
        /// <summary>The inverse, or all zeros if there is none, as with a zero scale.</summary>
        public Matrix4x4 Inverted => Matrix4x4.Invert(matrix, out var inverse) ? inverse : default;

        public Vector3 AxisX => new(matrix.M11, matrix.M12, matrix.M13);
        public Vector3 AxisY => new(matrix.M21, matrix.M22, matrix.M23);
        public Vector3 AxisZ => new(matrix.M31, matrix.M32, matrix.M33);
        public Quaternion Rotation => Quaternion.LookRotation(matrix.AxisZ, matrix.AxisY);

        /// <summary>The length of each axis; a mirroring shows as a negative X.</summary>
        public Vector3 LossyScale =>
            new(
                matrix.AxisX.Length() * Scalar.Sign(matrix.GetDeterminant()),
                matrix.AxisY.Length(),
                matrix.AxisZ.Length()
            );

        public Vector3 MultiplyPoint(Vector3 point) => Vector3.Transform(point, matrix);

        public Vector3 MultiplyVector(Vector3 vector) => Vector3.TransformNormal(vector, matrix);

        /// <summary>Transforms a point and divides by its W, as a projection needs.</summary>
        public Vector3 ProjectPoint(Vector3 point)
        {
            var projected = Vector4.Transform(point, matrix);
            return projected.W == 0f ? Vector3.Zero : projected.AsVector3() / projected.W;
        }

        /// <summary>Scales, then rotates, then moves.</summary>
        public static Matrix4x4 TRS(Vector3 position, Quaternion rotation, Vector3 scale)
        {
            var result = Matrix4x4.CreateFromQuaternion(rotation);
            result.X *= scale.X;
            result.Y *= scale.Y;
            result.Z *= scale.Z;
            result.Translation = position;
            return result;
        }
    }
}
