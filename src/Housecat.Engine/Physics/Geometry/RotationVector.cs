namespace Housecat.Engine.Physics.Geometry;

/// <summary>Rotations as an axis whose length is the angle in radians.</summary>
internal static class RotationVector
{
    private const float Tiny = 1e-7f;

    /// <summary>The shorter way round.</summary>
    public static Vector3 Of(Quaternion rotation)
    {
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z) * MathF.CopySign(1f, rotation.W);
        var sine = axis.Length();
        return sine < Tiny ? axis * 2f : axis * (2f * MathF.Atan2(sine, MathF.Abs(rotation.W)) / sine);
    }

    public static Quaternion ToRotation(Vector3 vector)
    {
        var angle = vector.Length();
        return angle < Tiny ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(vector / angle, angle);
    }
}
