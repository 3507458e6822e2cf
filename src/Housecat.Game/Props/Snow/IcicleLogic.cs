/*
 * Gathers the icicles among its children on waking, finds the scene's effect pool, and registers
 * the icicles with the fridge. While enabled, OnHit leads to Chip and OnUnFreeze to Crack, which
 * adds a sound; both end in Splinter, which places and plays a pooled effect.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Snow;

/// <summary>Gives the icicles below it their splinters and their crack.</summary>
public sealed class IcicleLogic : Behaviour
{
    private AudioEventSystem _audioEventSystem;
    private Icicle[] icicles = [];
    private IcicleHitFxPool icicleHitFxPool;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        (icicles, icicleHitFxPool) = (GetAllInChildren<Icicle>(), Scene.Require<IcicleHitFxPool>());
        // A scene may have no fridge; the icicles are then not registered, but still splinter and
        // crack.
        if (Scene.Find<FridgeLogic>() is { } fridge)
            Array.ForEach(icicles, fridge.AddMoveableByTemperatureItem);
    }

    protected override void OnEnable()
    {
        foreach (var icicle in icicles)
        {
            icicle.OnHit += Chip;
            icicle.OnUnFreeze += Crack;
        }
    }

    protected override void OnDisable()
    {
        foreach (var icicle in icicles)
        {
            icicle.OnHit -= Chip;
            icicle.OnUnFreeze -= Crack;
        }
    }

    private void Chip(Collision collision) => Splinter(collision.Point, collision.Normal);

    private void Crack(SixAxisJoint joint)
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.VegetablePieceFallStrong, joint.SceneObject);
        // A break has no contact normal as a blow has, so the splinters go down the joint's own
        // axis.
        Splinter(joint.Transform.Position, -joint.Transform.Up);
    }

    private void Splinter(Vector3 position, Vector3 direction)
    {
        var effect = icicleHitFxPool.GetFx();
        effect.Transform.SetPose(position, Quaternion.LookRotation(direction));
        effect.Play();
    }
}
