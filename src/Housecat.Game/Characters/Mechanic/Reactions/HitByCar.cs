/*
 * Plays out the mechanic's being run over: a short delay, a fall, the wait until he is up, then a
 * turn to the car and a sad clip. The ragdoll decides how long the middle part lasts, since the
 * wait has no time limit. Completion restores IK, mood and movement and resets the car sensor,
 * even if the action failed.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Is knocked down by his own car, and mourns it.</summary>
public sealed class HitByCar : CharacterAction
{
    // Seconds.
    internal float _duration;
    internal float _delayBeforeRagdoll;

    protected override void OnActionBegin() => IK.SetGlobalWeight(0f);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        var car = Module<CarStateSensor>().Car;
        Mover.StopMoving();
        yield return Pause(_delayBeforeRagdoll);
        // If something else has knocked him down during the delay, that fall is used and no second
        // one is forced.
        if (!Ragdoll.IsFallen)
            Ragdoll.ForceFall(car.Position, Vector3.Up);
        while (Ragdoll.IsFallen)
            yield return Wait.PhysicsStep;

        // The fall took this from him.
        Mover.CanMove = true;
        yield return TurnTo(car.Position);

        Mover.CanMove = false;
        Feel(Emotions.Sad);
        Play(MechanicAnimatons.CarPartRepaired);
        yield return Pause(_duration);
    }

    protected override void OnCompleteAction(bool success)
    {
        RestoreIK();
        StopFeeling(Emotions.Sad);
        Mover.CanMove = true;
        Module<CarStateSensor>().ResetSensor();
    }
}
