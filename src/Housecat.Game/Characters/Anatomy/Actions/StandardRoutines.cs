using System.Collections;
using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>The step sequences that actions share. One that is cut short still tidies up after itself.</summary>
public static partial class StandardRoutines
{
    /// <summary>Half-turns: how exactly an actor faces something.</summary>
    public const float FacingTolerance = 0.025f;

    /// <summary>Counted in the brain's steps, so it stands still while the brain does.</summary>
    public static IEnumerator WaitForSeconds(float seconds, Func<bool>? orUntil = null)
    {
        var time = Runtime.Current.Time;
        for (var waited = 0f; waited < seconds && orUntil?.Invoke() != true; waited += time.FixedDeltaTime)
            yield return null;
    }

    public static IEnumerator MoveByPath(
        ActorIK grannyIK,
        ActorLocator grannyLocator,
        ActorMover grannyMover,
        bool needToStopAtEnd
    )
    {
        var look = grannyIK.LookingIK;
        look.UseTurnerDamper = true;
        look.LookAtPath(isRunning: false);
        try
        {
            while (!grannyMover.IsArrived())
            {
                if (grannyLocator.LocatorPathState is LocatorPathState.Empty or LocatorPathState.Failed)
                    grannyLocator.RegeneratePath();
                while (grannyLocator.IsPathPending())
                    yield return null;

                grannyMover.MoveByPath();
                yield return null;
            }

            if (needToStopAtEnd)
                grannyMover.StopMoving();
        }
        finally
        {
            look.UseTurnerDamper = false;
        }
    }

    public static IEnumerator RotateInDirectionRoutine(ActorMover actorMover, Vector3 direction, float eAngle)
    {
        direction = direction.WithY(0f);
        if (direction == Vector3.Zero)
            yield break;

        try
        {
            for (var isDone = false; !isDone; )
            {
                actorMover.StartInPlaceMoving();
                isDone = actorMover.RotateTo(direction, eAngle);
                yield return null;
            }
        }
        finally
        {
            actorMover.StopInPlaceMoving();
        }
    }

    public static IEnumerator RotateToRoutine(
        ActorRagdoll grannyRagdoll,
        ActorMover grannyMover,
        Vector3 targetPosition,
        float eAngle
    )
    {
        var direction = (targetPosition - grannyRagdoll.Rig.MovingBody.Position).Normalized;
        yield return RotateInDirectionRoutine(grannyMover, direction, eAngle);
    }

    /// <summary>Swings at the target. The swing is only waited for if the target was in range when it began.</summary>
    public static IEnumerator AttackObjectAndWait(ActorIK actorIK, ActorAnimator actorAnimator, Transform target)
    {
        var (reach, swing) = (actorIK.AttackIK, actorAnimator.AttackAnimator);
        reach.SetTarget(target);
        swing.TriggerAttack();
        var wasInRange = reach.IsInAttackRange(target.Position);
        while (wasInRange && swing.IsAttacking)
            yield return null;
        reach.FreeAttackTarget();
    }
}
