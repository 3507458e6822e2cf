using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Particles;

public sealed partial class ParticleSystem
{
    /// <summary>Metres. A particle is set down this far off what it hit, so that its next ray starts outside.</summary>
    private const float SurfaceGap = 0.002f;

    private readonly List<ParticleHit> _hits = [];
    private readonly List<IParticleTarget> _targets = [];

    /// <summary>Raised for each particle that hits something, after the frame's step.</summary>
    public event Action<ParticleHit>? Collided;

    /// <summary>The share of gravity that pulls on particles. Below 0 they rise.</summary>
    public float GravityScale { get; set; }

    /// <summary>How fast the air slows particles, per second.</summary>
    public float Drag { get; set; }

    /// <summary>Without it, particles pass through everything.</summary>
    public ParticleCollision? Collision { get; set; }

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
            particle.Velocity += FromWorld(Physics.Gravity * (GravityScale * step));
        particle.Velocity /= 1f + Drag * step;
        particle.Rotation += particle.Spin * step;
        if (Collision is not { } collision || !TryCollide(ref particle, collision, step))
            particle.Position += particle.Velocity * step;
        return particle.RemainingLifetime > 0f;
    }

    private bool TryCollide(ref Particle particle, in ParticleCollision collision, float step)
    {
        var toWorld = ParticlesToWorld;
        var from = toWorld.MultiplyPoint(particle.Position);
        var velocity = toWorld.MultiplyVector(particle.Velocity);
        var distance = velocity.Length() * step;
        if (
            distance <= 0f
            || !Physics.Raycast(
                from,
                velocity.Normalized,
                out var hit,
                distance,
                collision.Layers,
                QueryTriggers.Ignore
            )
        )
            return false;

        var inwards = Vector3.Project(velocity, hit.Normal);
        particle.Position += FromWorld(hit.Point + hit.Normal * SurfaceGap - from);
        particle.Velocity = FromWorld((velocity - inwards) * (1f - collision.Friction) - inwards * collision.Bounce);
        particle.RemainingLifetime -= particle.Lifetime * collision.LifetimeLoss;
        _hits.Add(new ParticleHit(this, hit.Collider, hit.Point, hit.Normal));
        return true;
    }

    private Vector3 FromWorld(Vector3 vector) =>
        Space == ParticleSpace.World ? vector : Transform.WorldToLocal.MultiplyVector(vector);

    // After the step, since handlers emit, clear and deactivate.
    private void ReportHits()
    {
        try
        {
            for (var i = 0; i < _hits.Count; i++)
                Report(_hits[i]);
        }
        finally
        {
            _hits.Clear();
        }
    }

    private void Report(ParticleHit hit)
    {
        Collided?.Invoke(hit);
        Tell(hit.Collider.SceneObject, hit);
        if (hit.Collider.Body?.SceneObject is { } owner && owner != hit.Collider.SceneObject)
            Tell(owner, hit);
    }

    private void Tell(SceneObject target, ParticleHit hit)
    {
        if (!target.IsActiveInHierarchy)
            return;

        _targets.Clear();
        target.GetAll(_targets);
        for (var i = 0; i < _targets.Count; i++)
            _targets[i].OnParticleHit(hit);
    }
}
