/*
 * Holds an angry face and a gaze on the last spot in the sensor's list. The spot is read once, so
 * a later throw doesn't move the gaze, and the loop then runs until it is stopped from outside.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>Frowns at the spot where something has just landed.</summary>
public sealed class LookAtThrownHitSideAction : CharacterAction
{
    protected override void OnActionBegin() => Feel(Emotions.Angry);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        // An empty list doesn't match, which ends the action at once.
        if (Module<CatThrownObjectSensor>().ThrownedPositions is not [.., var landing])
            yield break;

        while (true)
        {
            Look.SetOnMoveLookTarget(landing);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.ResetOnMoveLookTarget();
        StopFeeling(Emotions.Angry);
    }
}
