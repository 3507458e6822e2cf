using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Aquariums;

/// <summary>A trigger on the water's surface that reports fish and paws.</summary>
public sealed class WaterTop : Behaviour
{
    /// <summary>With the speed in metres a second.</summary>
    public event Action<Transform, float>? OnWaterTopTouched;

    protected override void OnTriggerEnter(Collider other)
    {
        var splashes = other.Get<AquariumFish>() is not null || other.Get<SurfaceDetector>() is not null;
        if (splashes && other.Get<Speedometer>() is { } speedometer)
            OnWaterTopTouched?.Invoke(other.Transform, speedometer.WorldLinearSpeed);
    }
}
