namespace Housecat.Engine.Particles;

public enum ParticleSpace
{
    /// <summary>Particles move with their system.</summary>
    Local,

    /// <summary>Particles stay behind when their system moves.</summary>
    World,
}
