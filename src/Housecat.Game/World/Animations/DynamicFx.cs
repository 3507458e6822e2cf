using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Animations;

/// <summary>Drives a particle effect by steps from 0 to 1.</summary>
public sealed class DynamicFx
{
    internal ParticleSystem fx;

    /// <summary>Particles a second at step 1.</summary>
    internal float maxRate;

    /// <summary>At step 0 and at step 1.</summary>
    internal Vector2 minMaxSpeed;
    internal Vector2 minMaxLifeTime;

    public Transform Transform { get; set; }

    public void Initialize() => Transform = fx.Transform;

    public void UpdateRate(float rateStep) => fx.RateOverTime = Scalar.Clamp01(rateStep) * maxRate;

    public void UpdateSpeed(float speedStep) => fx.StartSpeed = Scalar.Lerp(minMaxSpeed.X, minMaxSpeed.Y, speedStep);

    public void UpdateLifeTime(float lifeTimeStep) =>
        fx.StartLifetime = Scalar.Lerp(minMaxLifeTime.X, minMaxLifeTime.Y, lifeTimeStep);

    /// <summary>Takes a colour or a gradient.</summary>
    public void UpdateStartColor(ParticleColour colour) => fx.StartColour = colour;

    [Uncalled]
    public void ChangePlayOnActivate(bool playsByItself) => fx.PlaysOnEnable = playsByItself;
}
