/*
 * Picks the last touched object once, at the start, and hands over its position anew at each
 * physics step, so that the gaze follows it as it moves.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>Keeps an eye on the thing that the cat is pushing about.</summary>
public sealed class LookAtTouchedItemsSideAction : CharacterAction
{
    protected override IEnumerator<Wait> OnPerformAction()
    {
        var target = Module<CatTouchingSomethingSensor>().LastTouchedObject;
        // Null ends the action at once, and destruction on the next step.
        while (target is { IsDestroyed: false })
        {
            Look.SetLookAtTarget(target.Transform.Position);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success) => Look.FreeLookAtTarget();
}
