/*
 * Plays the drinking clip while the mechanic stands still, with the bottle shown and hidden by the
 * clip's own events. Completion puts the bottle away in case the closing event never came, and
 * resets the thirst sensor.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Stops wherever he is for a swig from his bottle.</summary>
public sealed class DrinkSideAction : CharacterAction
{
    // Seconds.
    private const float FirstGulp = 0.5f;
    private const float Breather = 1f;

    internal float _duration;

    /// <summary>
    /// Kept after first use, because PutAway can only remove the handler that the same cue added in
    /// Listen.
    /// </summary>
    private PropCue Bottle =>
        field ??= new(
            Animator,
            Module<BottleWeapon>(),
            MechanicAnimationEvents.BottleOut,
            MechanicAnimationEvents.BottleIn
        );

    protected override void OnActionBegin() => IK.SetGlobalWeight(0f);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.CanMove = false;
        Bottle.Listen();
        Play(MechanicAnimatons.Drink);
        yield return Pause(FirstGulp);
        Say(Voice.FifthActionSound);
        // The first gulp is part of the duration: for 3 seconds the pauses are 0.5 and 3.5, 4 in
        // all with the breather.
        yield return Pause(_duration - FirstGulp + Breather);
    }

    protected override void OnCompleteAction(bool success)
    {
        Bottle.PutAway();
        RestoreIK();
        Mover.CanMove = true;
        Module<DrinkSensor>().ResetSensor();
    }
}
