namespace Housecat.Engine.Particles;

/// <summary>
/// A component that is told of each particle that hits a collider on its object, or one of its body's.
/// </summary>
public interface IParticleTarget
{
    void OnParticleHit(ParticleHit hit);
}
