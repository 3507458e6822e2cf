using System.Runtime.CompilerServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>
/// A box with any rotation, grown by a radius: as close as one gets to a solid in a few sums. Four floats wide, because
/// three are much slower to load and store.
/// </summary>
internal readonly struct TurnedBox
{
    private readonly Vector4 _centre;
    private readonly Vector4 _extents;

    // The box's axes in the world.
    private readonly Vector4 _x;
    private readonly Vector4 _y;
    private readonly Vector4 _z;

    // The world's axes as the box sees them.
    private readonly Vector4 _right;
    private readonly Vector4 _up;
    private readonly Vector4 _forward;
    private readonly float _radius;

    public TurnedBox(Frame frame, Vector3 extents, float radius)
    {
        var axes = Matrix4x4.CreateFromQuaternion(frame.Rotation);
        (_centre, _extents, _radius) = (frame.Position.AsVector4(), Vector3.Abs(extents).AsVector4(), radius);
        (_x, _y, _z) = (axes.X, axes.Y, axes.Z);
        axes = Matrix4x4.Transpose(axes);
        (_right, _up, _forward) = (axes.X, axes.Y, axes.Z);
    }

    /// <summary>The axis-aligned box around it.</summary>
    public Bounds Bounds
    {
        get
        {
            var reach = Vector4.Abs(_x * _extents.X) + Vector4.Abs(_y * _extents.Y) + Vector4.Abs(_z * _extents.Z);
            return new(Centre, 2f * (reach.AsVector3() + new Vector3(_radius)));
        }
    }

    public Vector3 Centre => _centre.AsVector3();

    /// <summary>
    /// Whether one of its faces keeps the other at a distance of more than <paramref name="margin"/>, both now and once
    /// the other has moved and turned a little.
    /// </summary>
    public bool KeepsOff(in TurnedBox other, Vector4 way, Vector4 turn, float margin)
    {
        var now = ToLocal(other._centre - _centre);
        var then = now + ToLocal(way);
        var (x, y, z) = (ToLocal(other._x), ToLocal(other._y), ToLocal(other._z));
        var reach = Sum(x, y, z, other._extents);
        var reachThen = reach;
        if (turn != Vector4.Zero)
        {
            turn = ToLocal(turn);
            (x, y, z) = (x + Vector4.Cross(turn, x), y + Vector4.Cross(turn, y), z + Vector4.Cross(turn, z));
            reachThen = Sum(x, y, z, other._extents);
        }

        var room = _extents + new Vector4(_radius + other._radius + margin);
        return Vector4.GreaterThanAny(Vector4.Min(now - reach, then - reachThen), room)
            || Vector4.LessThanAny(Vector4.Max(now + reach, then + reachThen), -room);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Sum(Vector4 x, Vector4 y, Vector4 z, Vector4 extents) =>
        Vector4.Abs(x) * extents.X + Vector4.Abs(y) * extents.Y + Vector4.Abs(z) * extents.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector4 ToLocal(Vector4 vector) => _right * vector.X + _up * vector.Y + _forward * vector.Z;
}
