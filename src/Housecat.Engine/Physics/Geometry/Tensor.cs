/*
 * Shifts and turns inertia tensors for MassShape, and finds their principal axes. Diagonalise
 * turns about one axis at a time to cancel the largest off-diagonal entry, and gathers the turns
 * in one quaternion. It applies that to the given tensor afresh each time, so rounding does not
 * build up in the matrix.
 */
using Housecat.Engine.Maths;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>Sums on inertia tensors.</summary>
internal static class Tensor
{
    private const int JacobiTurns = 24;

    /// <summary>The inertia of one kilogram at that point.</summary>
    public static JSymmetricMatrix OfPoint(Vector3 point) =>
        JSymmetricMatrix.Identity * point.LengthSquared() - JSymmetricMatrix.Outer(point);

    public static JSymmetricMatrix Turned(in JSymmetricMatrix tensor, Quaternion rotation) =>
        JSymmetricMatrix.Transform(tensor, JMatrix.CreateFromQuaternion(rotation));

    /// <summary>The principal moments, and the rotation that takes their axes into the tensor's space.</summary>
    public static (Vector3 Moments, Quaternion Axes) Diagonalise(in JSymmetricMatrix tensor)
    {
        var axes = Quaternion.Identity;
        var seen = tensor;
        for (var turn = 0; turn < JacobiTurns; turn++)
        {
            var diagonal = new Vector3(seen.M11, seen.M22, seen.M33);
            // Ordered so that an entry's index is the axis whose turn cancels it: M12 is at 2, for
            // Z.
            var others = new Vector3(seen.M23, seen.M13, seen.M12);
            var size = Vector3.Abs(others);
            var axis = size.X >= size.Y && size.X >= size.Z ? 0 : (size.Y >= size.Z ? 1 : 2);
            // Relative to the trace, so size does not matter. A zero tensor stops here, before 0 /
            // 0 below.
            if (size[axis] <= 1e-5f * seen.Trace())
                break;

            // Equal diagonal entries divide to infinity, whose arctangent gives a turn of 45
            // degrees.
            var angle = 0.5f * MathF.Atan(2f * others[axis] / (diagonal[(axis + 1) % 3] - diagonal[(axis + 2) % 3]));
            axes = Quaternion.Normalize(axes * RotationVector.ToRotation(Vector3.Zero.WithAxis(axis, angle)));
            seen = Turned(tensor, Quaternion.Conjugate(axes));
        }

        return (new(seen.M11, seen.M22, seen.M33), axes);
    }
}
