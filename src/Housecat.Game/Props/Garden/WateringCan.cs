using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Garden;

/// <summary>A spray of particles that grows as its forward axis is tipped down. It also shakes seeds out.</summary>
public sealed class WateringCan : Behaviour
{
    /// <summary>It sprays once the forward axis's height is within this of straight down.</summary>
    [SetByContent]
    internal float WateringTiltMin = 0.3f;

    [SetByContent]
    internal float EmissionMax = 30f;

    [SetByContent]
    internal float SpeedMax = 4f;
    internal ParticleSystem _particleSystem;

    protected override void OnFrame()
    {
        var strength = 1f - Scalar.Clamp01((Transform.Forward.Y + 1f) / WateringTiltMin);
        _particleSystem.EmissionEnabled = strength > 0f;
        (_particleSystem.RateOverTime, _particleSystem.StartSpeed) = (strength * EmissionMax, strength * SpeedMax);
    }
}
