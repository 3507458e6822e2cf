/*
 * Activates by two routes: a blow reported by FeltBlows, which gets no speed check here, and a
 * collision of one of the dog's body parts that passes the checks in OnHitted.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Characters.Dog.Senses;

/// <summary>Something has struck the dog hard enough to annoy it, or the cat's paw, which always does.</summary>
public sealed class DogHitSensor : BaseSensorWithTimeout, IPunishReseter
{
    internal ActorBodySensor[] _bodySensors = [];

    /// <summary>Metres a second.</summary>
    internal float _detectionImpulse = 1f;

    private FeltBlows _blows;

    public void Construct(FeltBlows blows) => _blows = blows;

    protected override void OnWake()
    {
        _blows.OnHit += ActivateSensor;
        foreach (var part in _bodySensors)
            part.OnHitted += OnHitted;
    }

    protected override void OnDestroy()
    {
        _blows.OnHit -= ActivateSensor;
        foreach (var part in _bodySensors)
            part.OnHitted -= OnHitted;
    }

    private void OnHitted(ActorBodySensor bodySensor, Collision collision)
    {
        // Things without a Speedometer don't count, nor does anything under the dog's own root, so
        // its parts can't set it off by knocking together.
        if (collision.SceneObject.Get<Speedometer>() is not { } motion || collision.Transform.Root == Transform.Root)
            return;
        // The higher threshold decides: with a part minimum of 0.5 and _detectionImpulse at 1, a
        // thing moving at 0.8 is ignored and one at exactly 1 counts.
        if (motion.WorldLinearSpeed >= MathF.Max(bodySensor.minimumInterctableSpeed, _detectionImpulse))
            ActivateSensor();
    }
}
