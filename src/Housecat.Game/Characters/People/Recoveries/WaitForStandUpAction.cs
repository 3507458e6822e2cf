using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>Lies cross and dazed until the ragdoll is on its feet again.</summary>
public class WaitForStandUpAction : CharacterAction
{
    public override string Description => "Waits for actor ragdoll gets up";

    protected override void OnActionBegin()
    {
        Feel(Emotions.Angry);
        Play(SharedAnimations.Knockout);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (Ragdoll.IsFallen)
            yield return Wait.PhysicsStep;
    }

    protected override void OnCompleteAction(bool success)
    {
        Play(SharedAnimations.Idle);
        Mover.CanMove = true;
    }
}
