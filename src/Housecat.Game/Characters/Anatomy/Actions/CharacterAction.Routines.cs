/*
 * Gives character actions their timed sequences: pausing, turning, walking a path, shaking a fist,
 * swinging and letting the gaze wander. They are iterators that set the body's modules going and
 * then yield until a clock, a module's state or the caller's orUntil ends them. An action yields
 * them from its own routine through Wait.For, as MoveToLocation does with MoveByPath. What must be
 * set back even after an interruption stands in a finally block, which runs when the iterator is
 * disposed.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Navigation;

namespace Housecat.Game.Characters.Anatomy.Actions;

// What takes an actor several steps. Whatever is cut short still tidies up after itself.
public abstract partial class CharacterAction
{
    // Metres to the cat, level and up, between which people bend over it less and less.
    private static readonly Vector2 BowsWithin = new(1.4f, 2.6f);
    private static readonly Vector2 BowsBelow = new(0.6f, 1);

    protected static Wait Pause(float seconds, Func<bool>? orUntil = null) =>
        Wait.For(StandardRoutines.WaitForSeconds(seconds, orUntil));

    protected Wait TurnTo(Vector3 point, float tolerance = StandardRoutines.FacingTolerance) =>
        Wait.For(RotateToRoutine(point, tolerance));

    protected Wait TurnAlong(Vector3 direction) =>
        Wait.For(StandardRoutines.RotateInDirectionRoutine(Mover, direction, StandardRoutines.FacingTolerance));

    /// <summary>Stands and lets the gaze wander round a point.</summary>
    protected Wait Observe(Vector3 point, float seconds, bool turnFirst, Func<bool>? orUntil = null) =>
        Wait.For(ObservePoint(point, seconds, turnFirst, orUntil));

    /// <summary>Bends over a cat that is at the feet, so that it sees the face past the belly.</summary>
    protected IEnumerator<Wait> ShakeFist(float seconds, Func<bool>? orUntil = null)
    {
        Play(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        Say(Voice.FistTalkSound);
        for (var end = Elapsed + seconds; Elapsed < end && orUntil?.Invoke() != true; )
        {
            // The bounds go into InverseLerp far end first, so a near, low cat gives 1 and a far
            // or high one 0. A cat 2 m off and 0.8 m up gives 0.5 times 0.5, a stoop of 0.25.
            var way = CatHead.Position - Body.Position;
            var nearness =
                Scalar.InverseLerp(BowsWithin.Y, BowsWithin.X, way.XZ.Length())
                * Scalar.InverseLerp(BowsBelow.Y, BowsBelow.X, way.Y);
            Animator.Animator.SetFloat(SharedAnimations.Stoop, nearness);
            yield return Wait.PhysicsStep;
        }
    }

    protected IEnumerator<Wait> MoveByPath(bool needToStopAtEnd)
    {
        Look.UseTurnerDamper = true;
        Look.LookAtPath(isRunning: false);
        try
        {
            while (!Mover.IsArrived())
            {
                // Asked on each pass, so a path that failed is planned again, and the walk ends
                // only on arrival or with its action.
                if (Locator.LocatorPathState is LocatorPathState.Empty or LocatorPathState.Failed)
                    Locator.RegeneratePath();
                while (Locator.IsPathPending())
                    yield return Wait.PhysicsStep;

                Mover.MoveByPath();
                yield return Wait.PhysicsStep;
            }

            // Reached only on arrival. A walk that is cut short skips this, so its action has to
            // stop the mover.
            if (needToStopAtEnd)
                Mover.StopMoving();
        }
        finally
        {
            Look.UseTurnerDamper = false;
        }
    }

    /// <summary>Swings at the target. The swing is only waited for if the target was in range when it began.</summary>
    protected IEnumerator<Wait> AttackObjectAndWait(Transform target)
    {
        var (reach, swing) = (IK.AttackIK, Animator.AttackAnimator);
        reach.SetTarget(target);
        swing.TriggerAttack();
        // Measured once, so a cat that runs off doesn't end the wait: the swing running out or
        // being cancelled does. Out of range, the target is freed in this same step, and the swing
        // plays on without reaching for it.
        var wasInRange = reach.IsInAttackRange(target.Position);
        while (wasInRange && swing.IsAttacking)
            yield return Wait.PhysicsStep;
        reach.FreeAttackTarget();
    }

    /// <summary>
    /// The height is dropped by the routine it calls, so a point straight overhead leaves no
    /// direction and the turn ends at once.
    /// </summary>
    private IEnumerator<Wait> RotateToRoutine(Vector3 point, float tolerance)
    {
        var direction = (point - Body.Position).Normalized;
        yield return Wait.For(StandardRoutines.RotateInDirectionRoutine(Mover, direction, tolerance));
    }

    private IEnumerator<Wait> ObservePoint(Vector3 point, float seconds, bool turnFirst, Func<bool>? orUntil)
    {
        Look.UseTurnerDamper = false;
        point = point.WithY(MathF.Max(point.Y, 0f));
        Mover.StopMoving();

        var sweep = GazeSweep.Around(point, Body, Random);
        // Nothing yields between this spawn and the try, so an interruption can't leave the gaze
        // object behind.
        var gaze = Scene.Spawn(new SceneObject("Gaze"), sweep.At(0f), Quaternion.Identity);
        Look.SetLookAtTarget(gaze.Transform);
        try
        {
            if (turnFirst)
                yield return TurnTo(point);

            Mover.StopMoving();
            Play(SharedAnimations.Idle);
            // Taken after the turn, which therefore uses up none of the seconds. Nor is orUntil
            // asked while turning.
            var startTime = Elapsed;
            while (Elapsed - startTime <= seconds && orUntil?.Invoke() != true)
            {
                gaze.Transform.Position = sweep.At(Scalar.InverseLerp(0f, seconds, Elapsed - startTime));
                yield return Wait.PhysicsStep;
            }
        }
        finally
        {
            gaze.Destroy();
            Look.FreeLookAtTarget();
        }
    }
}
