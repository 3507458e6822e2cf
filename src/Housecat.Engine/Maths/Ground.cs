namespace Housecat.Engine.Maths;

/// <summary>Measures as seen from above.</summary>
public static class Ground
{
    public static float Distance(Vector3 a, Vector3 b) => Vector2.Distance(a.XZ, b.XZ);

    /// <summary>The cosine of the angle between two directions; 0 if either is vertical.</summary>
    public static float Alignment(Vector3 a, Vector3 b) => Vector3.Dot(a.WithY(0f).Normalized, b.WithY(0f).Normalized);
}
