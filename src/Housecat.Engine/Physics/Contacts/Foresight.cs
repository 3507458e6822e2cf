using System.Runtime.CompilerServices;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Collision.Shapes;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>Tells cheaply of most pairs of shapes that they won't touch before the next substep.</summary>
internal static class Foresight
{
    /// <summary>More than any error in the solver's own search.</summary>
    private const float Rounding = 0.002f;

    /// <summary>Never false if the solver would find that they touch.</summary>
    public static bool MayTouch(RigidBodyShape first, RigidBodyShape second, float seconds)
    {
        Unsafe.SkipInit(out TurnedBox firstTriangle);
        Unsafe.SkipInit(out TurnedBox secondTriangle);
        ref readonly var a = ref BoxAround(first, ref firstTriangle);
        ref readonly var b = ref BoxAround(second, ref secondTriangle);
        var way = (second.RigidBody.Linear - first.RigidBody.Linear).AsVector4() * seconds;
        var (turnA, turnB) = (first.RigidBody.Angular * seconds, second.RigidBody.Angular * seconds);
        var (angleA, angleB) = (turnA.Length(), turnB.Length());
        var sweepA = angleA == 0f ? 0f : angleA * ReachOf(first);
        var sweepB = angleB == 0f ? 0f : angleB * ReachOf(second);
        var margin = sweepA + sweepB + Rounding;
        if (a.KeepsOff(b, way, Vector4.Zero, margin) || b.KeepsOff(a, -way, Vector4.Zero, margin))
            return false;
        if (margin == Rounding)
            return true;

        // A closer look, at where turning takes the other box. The paths of its points are bent a little.
        var bend = sweepA * angleA + sweepB * angleB + Rounding;
        var shiftA = Vector3.Cross(turnA, a.Centre - first.RigidBody.Centre).AsVector4();
        var shiftB = Vector3.Cross(turnB, b.Centre - second.RigidBody.Centre).AsVector4();
        return !a.KeepsOff(b, way + shiftB, turnB.AsVector4(), sweepA + bend)
            && !b.KeepsOff(a, shiftA - way, turnA.AsVector4(), sweepB + bend);
    }

    private static float ReachOf(RigidBodyShape shape)
    {
        if (shape is ConvexShape convex)
            return convex.Reach;

        var (box, centre) = (shape.WorldBoundingBox, shape.RigidBody.Centre);
        return Vector3.Max(Vector3.Abs(box.Min - centre), Vector3.Abs(box.Max - centre)).Length();
    }

    private static ref readonly TurnedBox BoxAround(RigidBodyShape shape, ref TurnedBox triangle)
    {
        if (shape is ConvexShape convex)
            return ref convex.Box;

        var box = shape.WorldBoundingBox;
        triangle = new(new((box.Min + box.Max) * 0.5f, Quaternion.Identity), (box.Max - box.Min) * 0.5f, 0f);
        return ref triangle;
    }
}
