using Housecat.Engine.Scenes;

namespace Housecat.Engine.Particles;

/// <summary>What particles collide with, and what becomes of them.</summary>
/// <param name="Bounce">The share of the speed into the surface that comes back.</param>
/// <param name="Friction">The share of the speed along the surface that a hit takes.</param>
/// <param name="LifetimeLoss">The share of its lifetime that a hit costs: 1 ends the particle.</param>
public readonly record struct ParticleCollision(
    LayerMask Layers,
    float Bounce = 0f,
    float Friction = 0f,
    float LifetimeLoss = 1f
);
