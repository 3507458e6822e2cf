/*
 * Ends the poisoned spell: she blames the cat only on success, but the state is cleared and
 * movement allowed in either case.
 */
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.People.Recoveries;

public sealed class AngryAfterPuking : OneStepAction
{
    internal int _wasPoisonedState;

    protected override void OnCompleteAction(bool success)
    {
        if (success)
            BlameTheCat();
        Blackboard.SetValue(_wasPoisonedState, false);
        Mover.CanMove = true;
    }
}
