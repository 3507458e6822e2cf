namespace Housecat.Engine.Particles;

/// <summary>The outline of a particle. Particle.glsl draws them by these numbers.</summary>
public enum ParticleLook
{
    /// <summary>Soft and round: small flames, mist, light.</summary>
    Glow,

    /// <summary>A little cloud: smoke, steam, dust.</summary>
    Puff,

    /// <summary>Solid and round, with a glint: water, paint, seeds, snow.</summary>
    Drop,
    Bubble,

    /// <summary>Four points: sparks and sparkles.</summary>
    Star,

    /// <summary>A flake with corners: crumbs, sawdust, clippings, confetti.</summary>
    Chip,

    /// <summary>A tongue of fire, brightest in its heart, whose tip goes ahead.</summary>
    Flame,

    /// <summary>The whole square, for a material with a texture of its own.</summary>
    Square,
}
