using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>One particle. Position and velocity are in its system's <see cref="ParticleSpace"/>.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Colour Colour;

    /// <summary>Metres across.</summary>
    public float Size;

    /// <summary>Degrees.</summary>
    public float Rotation;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    /// <summary>Seconds.</summary>
    public float Lifetime;

    /// <summary>Seconds. At 0 the particle is removed in the next step.</summary>
    public float RemainingLifetime;

    /// <summary>0 at birth, 1 at death.</summary>
    public readonly float Age => Scalar.InverseLerp(Lifetime, 0f, RemainingLifetime);
}
