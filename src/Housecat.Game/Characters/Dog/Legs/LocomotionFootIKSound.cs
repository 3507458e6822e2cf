/*
 * Compares each leg's planted state with the one kept from the frame before, and plays a footstep
 * on the change from lifted to planted.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Voices;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>Sounds a step whenever a paw lands.</summary>
public sealed class LocomotionFootIKSound : Behaviour
{
    private LocomotionFootIK _locomotionFootIK;
    private AudioPlayerCharacter _audioPlayerCharacter;
    private ActorRagdoll _actorRagdoll;

    /// <summary>
    /// Sized on first use, so Construct must have run by then. The entries start false, so a leg
    /// already planted on the first frame sounds a step.
    /// </summary>
    private bool[] WasGrounded => field ??= new bool[_locomotionFootIK.Legs.Length];

    public void Construct(
        LocomotionFootIK footIK,
        AudioPlayerCharacter audioPlayerCharacter,
        ActorRagdoll actorRagdoll
    ) => (_locomotionFootIK, _audioPlayerCharacter, _actorRagdoll) = (footIK, audioPlayerCharacter, actorRagdoll);

    protected override void OnFrame()
    {
        for (var leg = 0; leg < WasGrounded.Length; leg++)
        {
            var isPlanted = _locomotionFootIK.IsPlanted(_locomotionFootIK.Legs[leg]);
            // The sound is given the moving body's transform, whichever paw landed.
            if (isPlanted && !WasGrounded[leg])
                _audioPlayerCharacter.PlayFootstepSound(_actorRagdoll.Rig.MovingBody.Transform);
            WasGrounded[leg] = isPlanted;
        }
    }
}
