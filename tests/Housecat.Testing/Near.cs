/*
 * Measures the gap between two vectors as a distance and between two rotations as an angle, and
 * throws with both values if it exceeds the tolerance; a gap equal to it passes.
 */
using Housecat.Engine.Maths;

namespace Housecat.Testing;

/// <summary>Checks that forgive rounding.</summary>
public static class Near
{
    /// <summary>
    /// A NaN distance fails too, since no comparison with NaN holds.
    /// </summary>
    public static void Equal(Vector3 expected, Vector3 actual, float metres = 1e-3f) =>
        Check(Vector3.Distance(expected, actual) <= metres, expected, actual);

    public static void Equal(Quaternion expected, Quaternion actual, float degrees = 0.1f) =>
        Check(Quaternion.Angle(expected, actual) <= degrees, expected.EulerAngles, actual.EulerAngles);

    private static void Check(bool isNear, Vector3 expected, Vector3 actual)
    {
        if (!isNear)
            throw new InvalidOperationException($"Expected {expected} but got {actual}.");
    }
}
