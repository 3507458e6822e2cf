/*
 * Turns the mechanic to the car, then holds him in place for a clip and a line of speech.
 * OnCompleteAction undoes what the steps before it changed, whatever the success value, and resets
 * the car sensor so that the same repair doesn't set him off again.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Marvels at a car that seems to be mending itself.</summary>
public sealed class CarPartFixedSideAction : CharacterAction
{
    /// <summary>Seconds.</summary>
    internal float _duration;

    protected override void OnActionBegin() => IK.SetGlobalWeight(0f);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.StopMoving();
        yield return TurnTo(Module<CarStateSensor>().Car.Position);
        // Only after the turn, which needs him free to move.
        Mover.CanMove = false;
        Play(MechanicAnimatons.CarPartRepaired);
        Say(Voice.FourthActionSound);
        yield return Pause(_duration);
    }

    protected override void OnCompleteAction(bool success)
    {
        RestoreIK();
        Mover.CanMove = true;
        Module<CarStateSensor>().ResetSensor();
    }
}
