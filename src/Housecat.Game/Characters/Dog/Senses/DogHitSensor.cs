using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Characters.Dog.Senses;

/// <summary>Something has struck the dog hard enough to annoy it.</summary>
public sealed class DogHitSensor : BaseSensorWithTimeout, IPunishReseter
{
    internal ActorBodySensor[] _bodySensors = [];

    /// <summary>Metres a second.</summary>
    internal float _detectionImpulse = 1f;

    protected override void OnWake()
    {
        foreach (var part in _bodySensors)
            part.OnHitted += OnHitted;
    }

    protected override void OnDestroy()
    {
        foreach (var part in _bodySensors)
            part.OnHitted -= OnHitted;
    }

    private void OnHitted(ActorBodySensor bodySensor, Collision collision)
    {
        if (collision.SceneObject.Get<Speedometer>() is not { } motion || collision.Transform.Root == Transform.Root)
            return;
        if (motion.WorldLinearSpeed >= MathF.Max(bodySensor.minimumInterctableSpeed, _detectionImpulse))
            ActivateSensor();
    }
}
