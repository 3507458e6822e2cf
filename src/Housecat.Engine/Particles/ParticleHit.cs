using Housecat.Engine.Physics;

namespace Housecat.Engine.Particles;

/// <summary>A particle of <paramref name="Source"/> met a collider. Point and normal are in world space.</summary>
public readonly record struct ParticleHit(ParticleSystem Source, Collider Collider, Vector3 Point, Vector3 Normal);
