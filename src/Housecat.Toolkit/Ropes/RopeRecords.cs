using Housecat.Engine.Physics;

namespace Housecat.Toolkit.Ropes;

public enum RopeInterpolation
{
    None = 0,
    Interpolate = 1,
    Extrapolate = 2,
}

/// <summary>Lengths are in metres.</summary>
public readonly record struct Measurements(
    float spawnCurveLength,
    float realCurveLength,
    int segmentCount,
    int particleCount,
    float particleSpacing
)
{
    public int GetParticleIndexAt(float distance) =>
        particleSpacing == 0 ? 0 : Math.Clamp((int)(distance / particleSpacing + 0.5f), 0, particleCount - 1);
}

/// <summary>A rope's particles, in the world. Copies share the arrays.</summary>
public readonly record struct NativeRope(
    Vector3[] positions,
    Vector3[] prevPositions,
    ParticleSettings[] particleSettings
);

/// <param name="massMultiplier">0 pins the particle.</param>
public record struct ParticleSettings(
    float massMultiplier,
    float stiffness,
    bool canCollideWithRope,
    bool canCollideWithColliders
);

/// <param name="velocityChange">How far the touched body moves there in one step.</param>
/// <param name="feedback">The push that the rope has given it so far.</param>
public record struct CollisionPlane(Vector3 point, Vector3 normal, Vector3 velocityChange, Vector3 feedback = default);

public readonly record struct ParticleTarget(int particleIndex, Vector3 position, float stiffness)
{
    public static ParticleTarget None => new(-1, Vector3.Zero, 0);
}

public readonly record struct RigidbodyConnection(Rigidbody? rigidbody, float rigidbodyDamping, ParticleTarget target);

/// <summary>Which particles of the old rope a piece has.</summary>
public readonly record struct OnSplitParams(
    int minParticleIndex,
    int maxParticleIndex,
    Measurements preSplitMeasurements
);

/// <summary>A change to a particle, for a pre-processor to keep until it may make it.</summary>
public readonly record struct ParticleUpdateRequest(
    int index,
    bool? canCollideWithColliders = null,
    bool? canCollideWithRope = null,
    float? massMultiplier = null,
    Vector3? constraintPosition = null
);
