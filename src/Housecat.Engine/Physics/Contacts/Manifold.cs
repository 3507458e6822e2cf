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

    /// <summary>The further impulse that would make them part at that speed.</summary>
    public float ImpulseToPart(RigidBody a, RigidBody b, float speed)
    {
        var velocity = b.VelocityAt(b.Centre + ArmB) - a.VelocityAt(a.Centre + ArmA);
        var give = Give(a, ArmA) + Give(b, ArmB);
        return give > 0f ? MathF.Max(0f, speed - Vector3.Dot(velocity, Normal)) / give : 0f;
    }

    public void Push(RigidBody a, RigidBody b, float impulse)
    {
        Push(a, ArmA, Normal * -impulse);
        Push(b, ArmB, Normal * impulse);
    }

    private static void Push(RigidBody body, Vector3 arm, Vector3 impulse)
    {
        body.Linear += body.LinearResponse(impulse);
        body.Angular += body.AngularResponse(Vector3.Cross(arm, impulse));
    }

    private float Give(RigidBody body, Vector3 arm) =>
        Vector3.Dot(
            Normal,
            body.LinearResponse(Normal) + Vector3.Cross(body.AngularResponse(Vector3.Cross(arm, Normal)), arm)
        );
}
