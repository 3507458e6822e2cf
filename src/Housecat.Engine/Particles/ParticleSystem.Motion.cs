using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

public sealed partial class ParticleSystem
{
    private static readonly Vector3 Gravity = new(0f, -9.81f, 0f);

    /// <summary>The share of gravity that pulls on particles. Below 0 they rise.</summary>
    public float GravityScale { get; set; }

    /// <summary>How fast the air slows particles, per second.</summary>
    public float Drag { get; set; }

    private void Move(float step)
    {
        for (var i = Count - 1; i >= 0; i--)
            if (!Move(ref _particles[i], step))
                _particles[i] = _particles[--Count];
    }

    /// <summary>False when the particle has died.</summary>
    private bool Move(ref Particle particle, float step)
    {
        particle.RemainingLifetime -= step;
        if (particle.RemainingLifetime <= 0f)
            return false;

        if (GravityScale != 0f)
            particle.Velocity += FromWorld(Gravity * (GravityScale * step));
        particle.Velocity /= 1f + Drag * step;
        particle.Rotation += particle.Spin * step;
        particle.Position += particle.Velocity * step;
        return particle.RemainingLifetime > 0f;
    }

    private Vector3 FromWorld(Vector3 vector) =>
        Space == ParticleSpace.World ? vector : Transform.WorldToLocal.MultiplyVector(vector);
}
