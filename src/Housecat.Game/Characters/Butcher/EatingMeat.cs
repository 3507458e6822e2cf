/*
 * Runs the meal as a chore. Prepare shows the food prop, Work holds him still through the clip and
 * then resets ButcherEatSensor, and TidyUp hides the prop and lets him move.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Has a bite where he stands. A meal that is cut short leaves him hungry.</summary>
public sealed class EatingMeat : AbsorbingChore
{
    internal int eatingMeatState;
    internal int eatenMeatState;
    internal float _duration;

    protected override int DoingState => eatingMeatState;
    protected override int DoneState => eatenMeatState;

    protected override void Prepare()
    {
        base.Prepare();
        Module<EatWeapon>().Show();
    }

    protected override IEnumerator<Wait> Work()
    {
        Mover.CanMove = false;
        Say(Voice.SecondActionSound);
        Play(ButcherAnimations.EatingMeat);
        yield return Pause(_duration);
        // Stands after the pause, so a routine stopped during the meal never reaches it.
        Module<ButcherEatSensor>().ResetSensor();
    }

    protected override void TidyUp()
    {
        Module<EatWeapon>().Hide();
        // Given back here and not at the end of Work, which an interrupted meal does not reach.
        Mover.CanMove = true;
        base.TidyUp();
    }
}
