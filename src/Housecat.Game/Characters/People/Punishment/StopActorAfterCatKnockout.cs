using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.People.Punishment;

/// <summary>Switches the actor's brain off the moment the cat is hit.</summary>
public sealed class StopActorAfterCatKnockout : Component
{
    private CatDeathAnimator _catDeathAnimator;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    public void StopActor() => Require<ActorAI>().IsActive = false;

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += StopActor;

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= StopActor;
}
