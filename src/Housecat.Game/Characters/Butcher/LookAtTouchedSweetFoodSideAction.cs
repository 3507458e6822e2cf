/*
 * Takes the sweet from CatTouchingFoodSensor, then holds the butcher still and keeps his gaze on
 * it until the time is up or the sweet is destroyed. Completion frees gaze and feet and resets
 * ButcherSweetingSensor, whatever the success flag says.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Stares longingly at the sweet that the cat is playing with.</summary>
public sealed class LookAtTouchedSweetFoodSideAction : CharacterAction
{
    /// <summary>Seconds.</summary>
    internal float duration;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        if (Module<CatTouchingFoodSensor>().LastTouchedObject is not { IsDestroyed: false } sweet)
            yield break;

        Mover.CanMove = false;
        Say(Voice.SixthActionSound);
        Play(ButcherAnimations.Sweeting);
        // The sweet is kept in a local, so he stares on even if the sensor forgets it meanwhile.
        for (var stared = 0f; stared < duration && !sweet.IsDestroyed; stared += Time.FixedDeltaTime)
        {
            // Set anew each physics step, because the sweet may be moving.
            Look.SetLookAtTarget(sweet.Transform.Position);
            RestoreIK();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.FreeLookAtTarget();
        Mover.CanMove = true;
        Module<ButcherSweetingSensor>().ResetSensor();
    }
}
