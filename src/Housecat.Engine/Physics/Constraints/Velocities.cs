using System.Runtime.CompilerServices;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>
/// A linear and an angular vector for each of a joint's two bodies: their velocities, a change to them, or the weights
/// that give a coordinate's speed from them. Four floats wide, because three are much slower to load and store.
/// </summary>
internal struct Velocities(Vector3 linearA, Vector3 angularA, Vector3 linearB, Vector3 angularB)
{
    private Vector4 _linearA = linearA.AsVector4();
    private Vector4 _angularA = angularA.AsVector4();
    private Vector4 _linearB = linearB.AsVector4();
    private Vector4 _angularB = angularB.AsVector4();

    public readonly Vector3 LinearB => _linearB.AsVector3();

    public readonly Vector3 AngularB => _angularB.AsVector3();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Velocities Of(RigidBody a, RigidBody b) => new(a.Linear, a.Angular, b.Linear, b.Angular);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly void WriteTo(RigidBody a, RigidBody b)
    {
        a.Linear = _linearA.AsVector3();
        a.Angular = _angularA.AsVector3();
        b.Linear = LinearB;
        b.Angular = AngularB;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly float Dot(in Velocities other) =>
        Vector4.Sum(
            (_linearA * other._linearA + _angularA * other._angularA)
                + (_linearB * other._linearB + _angularB * other._angularB)
        );

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(in Velocities change, float amount)
    {
        _linearA += change._linearA * amount;
        _angularA += change._angularA * amount;
        _linearB += change._linearB * amount;
        _angularB += change._angularB * amount;
    }
}
