using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.People.Chasing;

/// <summary>
/// Switches the actor's brain off the moment the cat is hit. His mood stays, as the cat looks him in the face until it
/// is dark, and so does he: what the cat had swung at him comes too late.
/// </summary>
public sealed class StopActorAfterCatKnockout : Behaviour
{
    private CatDeathAnimator _catDeathAnimator;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    public void StopActor()
    {
        Require<ActorAI>().IsActive = false;
        GetInChildren<ActorFace>()?.TryStopTimer();
        GetInChildren<ActorRagdoll>()?.IgnoreHits = true;
    }

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += StopActor;

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= StopActor;
}
