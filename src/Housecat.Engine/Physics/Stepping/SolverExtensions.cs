using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Housecat.Engine.Physics.Geometry;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Stepping;

/// <summary>The solver's objects in our own types. Writing through these wakes nothing.</summary>
internal static class SolverExtensions
{
    extension(RigidBody body)
    {
        public Vector3 Centre => Unsafe.As<JVector, Vector3>(ref body.Data.Position);

        public Frame Frame => new(body.Centre, Unsafe.As<JQuaternion, Quaternion>(ref body.Data.Orientation));

        public ref Vector3 Linear => ref Unsafe.As<JVector, Vector3>(ref body.Data.Velocity);

        public ref Vector3 Angular => ref Unsafe.As<JVector, Vector3>(ref body.Data.AngularVelocity);

        public bool IsDynamic => body.MotionType == MotionType.Dynamic;

        public Vector3 VelocityAt(Vector3 point) => body.Linear + Vector3.Cross(body.Angular, point - body.Centre);

        /// <summary>The change of velocity that an impulse would make.</summary>
        public Vector3 LinearResponse(Vector3 impulse) => impulse * (Vector3)body.Data.InverseMassVector;

        public Vector3 AngularResponse(Vector3 impulse) => JVector.Transform(impulse, body.Data.InverseInertiaWorld);

        /// <summary>Teleports and wakes it.</summary>
        public void MoveTo(Frame frame)
        {
            body.Data.Orientation = Quaternion.Normalize(frame.Rotation);
            body.Position = frame.Position;
        }
    }

    extension(IDynamicTreeProxy shape)
    {
        public Collider Collider => shape is ConvexShape convex ? convex.Collider : ((MeshTriangleShape)shape).Collider;
    }

    /// <summary>
    /// Searches from the end, since scenes are taken apart in reverse, and fills the gap with the last item.
    /// </summary>
    public static void RemoveUnordered<T>(this List<T> list, T item)
        where T : class
    {
        var items = CollectionsMarshal.AsSpan(list);
        for (var i = items.Length - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(items[i], item))
                continue;

            items[i] = items[^1];
            list.RemoveAt(items.Length - 1);
            return;
        }
    }
}
