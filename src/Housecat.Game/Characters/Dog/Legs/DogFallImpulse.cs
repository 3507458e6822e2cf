using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>Throws a dog that falls the way the cat is going.</summary>
public sealed class DogFallImpulse : Behaviour
{
    [SetByContent]
    internal float impulse = 10f;
    internal float multiplyY = 2f;

    /// <summary>Metres a second: the most of the cat's speed that counts.</summary>
    internal float maxForce = 10f;

    /// <summary>The throw dies away at one over this many metres from the cat's head.</summary>
    [SetByContent]
    internal float distanceMultiplier = 4f;

    private Locomotion _catLocomotion;
    private ActorRagdoll _actorRagdoll;

    public void Construct(Locomotion catLocomotion, ActorRagdoll actorRagdoll) =>
        (_catLocomotion, _actorRagdoll) = (catLocomotion, actorRagdoll);

    protected override void OnStart() => _actorRagdoll.OnFall += OnFall;

    protected override void OnDestroy() => _actorRagdoll.OnFall -= OnFall;

    private void OnFall()
    {
        var motion = _catLocomotion.Speedometer;
        var velocity = motion.DirectionGlobal.Normalized * motion.WorldLinearSpeed;
        var push = Vector3.ClampMagnitude(velocity.WithY(velocity.Y * multiplyY), maxForce) * impulse;
        _actorRagdoll.AddForce(push, _catLocomotion.Rig.Head.Position, ForceMode.VelocityChange, distanceMultiplier);
    }
}
