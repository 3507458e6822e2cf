using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>The contact points between two shapes after a substep, summed up. The normal leads from A to B.</summary>
internal readonly record struct Manifold(Vector3 ArmA, Vector3 ArmB, Vector3 Normal, float Impulse)
{
    public const int MostPoints = 4;

    public static bool Has(in ContactData data, int index) => (data.UsageMask & (1u << index)) != 0;

    public static ref ContactData.Contact PointOf(ref ContactData data, int index)
    {
        switch (index)
        {
            case 0:
                return ref data.Contact0;
            case 1:
                return ref data.Contact1;
            case 2:
                return ref data.Contact2;
            default:
                return ref data.Contact3;
        }
    }

    /// <summary>Centred where the impulse acted, or on the middle of the points if there was none.</summary>
    public static Manifold Of(ref ContactData data)
    {
        const float LeastWeight = 1e-9f;
        var (armA, armB, normal, impulse, weights) = (Vector3.Zero, Vector3.Zero, Vector3.Zero, 0f, 0f);
        for (var i = 0; i < MostPoints; i++)
        {
            if (!Has(data, i))
                continue;

            ref var point = ref PointOf(ref data, i);
            var weight = point.Impulse + LeastWeight;
            armA += (Vector3)point.RelativePosition1 * weight;
            armB += (Vector3)point.RelativePosition2 * weight;
            normal = point.Normal;
            impulse += point.Impulse;
            weights += weight;
        }

        return new(armA / weights, armB / weights, normal, impulse);
    }

    /// <summary>The velocity of B's side against A's, as it was before the solver acted.</summary>
    public Vector3 VelocityBeforeSolve(Collider a, Collider b) =>
        (b.Owner?.VelocityBeforeSolve(ArmB) ?? default) - (a.Owner?.VelocityBeforeSolve(ArmA) ?? default);

    /// <summary>Makes them part at that speed, and returns the impulse it took.</summary>
    public float Part(RigidBody a, RigidBody b, float speed)
    {
        var velocity = b.VelocityAt(b.Centre + ArmB) - a.VelocityAt(a.Centre + ArmA);
        var (moveA, moveB) = (a.LinearResponse(Normal), b.LinearResponse(Normal));
        var (turnA, turnB) = (
            a.AngularResponse(Vector3.Cross(ArmA, Normal)),
            b.AngularResponse(Vector3.Cross(ArmB, Normal))
        );
        var give = Vector3.Dot(Normal, moveA + moveB + Vector3.Cross(turnA, ArmA) + Vector3.Cross(turnB, ArmB));
        var missing = speed - Vector3.Dot(velocity, Normal);
        if (missing <= 0f || give <= 0f)
            return 0f;

        var impulse = missing / give;
        a.Linear -= moveA * impulse;
        a.Angular -= turnA * impulse;
        b.Linear += moveB * impulse;
        b.Angular += turnB * impulse;
        return impulse;
    }
}
