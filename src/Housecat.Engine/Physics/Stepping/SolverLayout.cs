using System.Runtime.CompilerServices;
using Housecat.Engine.Physics.Constraints;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using Jitter2.Unmanaged;

namespace Housecat.Engine.Physics.Stepping;

/// <summary>
/// What we take for granted about the library's memory. Doors would only behave oddly if an update changed it.
/// </summary>
internal static class SolverLayout
{
    /// <exception cref="NotSupportedException">The library keeps its data in another way.</exception>
    public static void Check()
    {
        var (vector, rotation) = (new JVector(1f, 2f, 3f), new JQuaternion(1f, 2f, 3f, 4f));
        if (
            Unsafe.SizeOf<JVector>() != Unsafe.SizeOf<Vector3>()
            || Unsafe.As<JVector, Vector3>(ref vector) != new Vector3(1f, 2f, 3f)
            || Unsafe.SizeOf<JQuaternion>() != Unsafe.SizeOf<Quaternion>()
            || Unsafe.As<JQuaternion, Quaternion>(ref rotation) != new Quaternion(1f, 2f, 3f, 4f)
            || Unsafe.SizeOf<ConstraintData>() != Unsafe.SizeOf<JointConstraint.Slot>()
            || HeaderSize() > JointConstraint.SolverOffset
        )
            throw new NotSupportedException(
                $"Jitter2 {typeof(World).Assembly.GetName().Version} lays out its memory in a way that the joints don't know. docs/joints.md says what to adapt."
            );
    }

    /// <summary>The library's own part of a constraint ends with the second body.</summary>
    private static int HeaderSize()
    {
        ConstraintData data = default;
        ref var start = ref Unsafe.As<ConstraintData, byte>(ref data);
        ref var last = ref Unsafe.As<JHandle<RigidBodyData>, byte>(ref data.Body2);
        return (int)Unsafe.ByteOffset(ref start, ref last) + Unsafe.SizeOf<JHandle<RigidBodyData>>();
    }
}
