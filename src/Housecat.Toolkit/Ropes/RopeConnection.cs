/*
 * Couples one particle to an object in one of four ways, chosen by type. Initialize picks the
 * particle once, and PreProcessRope then acts before each simulated frame, while particles may
 * still be moved. Pinning and pulling take effect there and then, whereas two-way coupling only
 * queues a tie that the rope's job solves and the body feels a frame later. When a rope is split,
 * OnRopeSplit adapts the copy on each piece before that piece is initialised.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes;

public enum RopeConnectionType
{
    PinRopeToTransform = 0,
    PinTransformToRope = 1,
    PullRigidbodyToRope = 2,
    TwoWayCouplingBetweenRigidbodyAndRope = 3,
}

/// <summary>Ties one place on a rope to a transform or a body. List it among the rope's pre-processors.</summary>
public sealed class RopeConnection : Component, IRopeUpdatePreProcessor
{
    public RopeConnectionType type;

    /// <summary>From 0 at the rope's start to 1 at its end.</summary>
    public float ropeLocation;

    /// <summary>Takes the particle nearest to the connection point instead.</summary>
    public bool autoFindRopeLocation;
    public RigidbodySettings rigidbodySettings = new();
    public TransformSettings transformSettings = new();

    /// <summary>In the connected object's space.</summary>
    public Vector3 localConnectionPoint;
    public bool ignoreAllCollisions;

    public int particleIndex { get; private set; }

    public bool isFirstParticle => particleIndex == 0;

    public Vector3 connectionPoint => Connected?.TransformPoint(localConnectionPoint) ?? Vector3.Zero;

    public Vector3 connectionPoint2 =>
        transformSettings.transform2?.TransformPoint(localConnectionPoint) ?? Vector3.Zero;

    /// <summary>
    /// The type decides which of the two settings counts. It is null once the object is destroyed,
    /// and the connection then does nothing.
    /// </summary>
    private Transform? Connected =>
        type is RopeConnectionType.PinRopeToTransform or RopeConnectionType.PinTransformToRope
            ? transformSettings.transform is { SceneObject.IsDestroyed: false } transform
                ? transform
                : null
            : rigidbodySettings.body is { IsDestroyed: false } body
                ? body.Transform
                : null;

    public void Initialize(Rope rope)
    {
        if (autoFindRopeLocation)
        {
            rope.GetClosestParticle(connectionPoint, out var closest, out _);
            (particleIndex, ropeLocation) = (closest, rope.GetScalarDistanceAt(closest));
        }
        else
        {
            particleIndex = rope.GetParticleIndexAt(ropeLocation * rope.measurements.realCurveLength);
        }
    }

    public void PreProcessRope(Rope rope)
    {
        if (Connected is not { } connected)
            return;

        var (body, stiffness, damping) = (
            rigidbodySettings.body,
            rigidbodySettings.stiffness,
            rigidbodySettings.damping
        );
        switch (type)
        {
            case RopeConnectionType.PinRopeToTransform:
                Pin(rope, particleIndex, connectionPoint, meetsRopes: false);
                // The second pin is the neighbour towards the inside: particle 1 for a connection
                // at the start, otherwise the one before, such as 9 for particle 10.
                if (transformSettings.transform2 is not null)
                    Pin(rope, particleIndex + (isFirstParticle ? 1 : -1), connectionPoint2, !ignoreAllCollisions);
                break;
            case RopeConnectionType.PinTransformToRope:
                // Moves the object by the gap, so that its connection point and not its origin
                // meets the particle.
                connected.Position += rope.GetPositionAt(particleIndex, interpolated: true) - connectionPoint;
                break;
            case RopeConnectionType.PullRigidbodyToRope:
                var gap = rope.GetPositionAt(particleIndex) - connectionPoint;
                // Aims to close the stiffness share of the gap in one step: 0.2 m at a stiffness
                // of 0.1 and 0.02 s asks for 1 m/s, which covers 0.02 m. Only the body is moved;
                // the rope does not feel it.
                body!.SetPointVelocityNow(
                    connectionPoint,
                    gap.Normalized,
                    gap.Length() * stiffness / Time.FixedDeltaTime,
                    damping
                );
                break;
            default:
                rope.RegisterRigidbodyConnection(particleIndex, body, damping, connectionPoint, stiffness);
                break;
        }
    }

    /// <summary>Stays only on the piece that has its particle, and at the same place on it.</summary>
    public void OnRopeSplit(OnSplitParams split)
    {
        var (first, last, before) = split;
        var index = before.GetParticleIndexAt(ropeLocation * before.realCurveLength);
        // A connection that finds its own place goes from both pieces, since it would search again
        // there and tie each of them.
        if (autoFindRopeLocation || index < first || index > last)
            DestroyNow();
        else
            ropeLocation = (float)(index - first) / (last - first);
    }

    private static void Pin(Rope rope, int particle, Vector3 point, bool meetsRopes)
    {
        // With a mass multiplier of 0 the solver leaves the particle where it is put. This is
        // repeated every frame, because the point may have moved. An index off the rope is ignored
        // by all three calls.
        rope.SetMassMultiplierAt(particle, 0);
        rope.SetPositionAt(particle, point);
        rope.SetParticleCollisions(particle, canCollideWithColliders: false, meetsRopes);
    }

    public record struct RigidbodySettings()
    {
        public Rigidbody? body;
        public float stiffness = 0.1f;
        public float damping = 0.1f;
    }

    /// <param name="transform2">Pins the next particle too, so that the rope leaves in a set direction.</param>
    public record struct TransformSettings(Transform? transform, Transform? transform2 = null);
}
