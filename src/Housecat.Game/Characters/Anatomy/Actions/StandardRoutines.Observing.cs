/*
 * Keeps an actor standing while its gaze wanders round a point, for callers that pass in the
 * body's modules themselves. The gaze follows a spawned object, which is moved along a GazeSweep
 * until the time is up or canInterrupt says so. The clean-up is in a finally block, so a caller
 * that stops early must dispose the iterator for it to run.
 */
using System.Collections;
using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Actions;

public static partial class StandardRoutines
{
    /// <summary>Stands and lets the gaze wander round a point.</summary>
    public static IEnumerator ObservePoint(
        ActorMover grannyMover,
        ActorRagdoll grannyRagdoll,
        ActorIK grannyIK,
        ActorAnimator grannyAnimator,
        Vector3 position,
        float duration,
        bool rotateToDirection,
        Func<bool>? canInterrupt = null
    )
    {
        var runtime = Runtime.Current;
        var look = grannyIK.LookingIK;
        look.UseTurnerDamper = false;
        // A point below the floor is lifted to 0, which GazeSweep then treats as lying on the
        // floor.
        position = position.WithY(MathF.Max(position.Y, 0f));
        grannyMover.StopMoving();

        var sweep = GazeSweep.Around(position, grannyRagdoll.Rig.MovingBody.Transform, runtime.Random);
        var gaze = runtime.Scene.Spawn(new SceneObject("Gaze"), sweep.At(0f), Quaternion.Identity);
        look.SetLookAtTarget(gaze.Transform);
        try
        {
            if (rotateToDirection)
                yield return RotateToRoutine(grannyRagdoll, grannyMover, position, FacingTolerance);

            grannyMover.StopMoving();
            grannyAnimator.ChangeTo(SharedAnimations.Idle, SharedAnimatorLayers.Base, 1f, ActorAnimator.UsualFade);
            var startTime = runtime.Time.Now;
            while (runtime.Time.Now - startTime <= duration && canInterrupt?.Invoke() != true)
            {
                // With a duration of 4 s the gaze reaches the second point at 1 s, the third at 2
                // s and the last at 4 s.
                gaze.Transform.Position = sweep.At(Scalar.InverseLerp(0f, duration, runtime.Time.Now - startTime));
                yield return null;
            }
        }
        finally
        {
            gaze.Destroy();
            look.FreeLookAtTarget();
        }
    }
}
