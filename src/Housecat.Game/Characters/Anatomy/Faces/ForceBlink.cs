/*
 * Trigger callbacks set one flag on the face's blink controller: entry forces the eyes shut, and
 * exit releases them unless the actor is down.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>Shuts the eyes while something is in the trigger before them.</summary>
public sealed class ForceBlink : Behaviour
{
    private ActorFace _actorFace;
    private ActorRagdoll _actorRagdoll;

    public void Construct(ActorFace actorFace, ActorRagdoll actorRagdoll) =>
        (_actorFace, _actorRagdoll) = (actorFace, actorRagdoll);

    protected override void OnTriggerEnter(Collider other) => _actorFace.BlinkController.IsForceClosed = true;

    protected override void OnTriggerExit(Collider other)
    {
        // A fallen actor's eyes stay forced shut when the collider leaves.
        if (!_actorRagdoll.IsFallen)
            _actorFace.BlinkController.IsForceClosed = false;
    }
}
