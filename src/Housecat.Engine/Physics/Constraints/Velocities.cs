using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>The velocities of a joint's two bodies, or a change to them.</summary>
internal struct Velocities
{
    public Vector3 LinearA;
    public Vector3 AngularA;
    public Vector3 LinearB;
    public Vector3 AngularB;

    public static Velocities Of(RigidBody a, RigidBody b) =>
        new()
        {
            LinearA = a.Linear,
            AngularA = a.Angular,
            LinearB = b.Linear,
            AngularB = b.Angular,
        };

    public readonly void WriteTo(RigidBody a, RigidBody b) =>
        (a.Linear, a.Angular, b.Linear, b.Angular) = (LinearA, AngularA, LinearB, AngularB);

    public void Add(in Velocities change, float amount)
    {
        LinearA += change.LinearA * amount;
        AngularA += change.AngularA * amount;
        LinearB += change.LinearB * amount;
        AngularB += change.AngularB * amount;
    }
}
