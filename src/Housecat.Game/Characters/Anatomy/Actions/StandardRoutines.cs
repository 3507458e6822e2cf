using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// The step sequences that need no action around them. One that is cut short still tidies up after itself.
/// </summary>
public static class StandardRoutines
{
    /// <summary>Half-turns: how exactly an actor faces something.</summary>
    public const float FacingTolerance = 0.025f;

    /// <summary>Counted in the brain's steps, so it stands still while the brain does.</summary>
    public static IEnumerator<Wait> WaitForSeconds(float seconds, Func<bool>? orUntil = null)
    {
        var time = Runtime.Current.Time;
        for (var waited = 0f; waited < seconds && orUntil?.Invoke() != true; waited += time.FixedDeltaTime)
            yield return Wait.PhysicsStep;
    }

    public static IEnumerator<Wait> RotateInDirectionRoutine(ActorMover mover, Vector3 direction, float eAngle)
    {
        direction = direction.WithY(0f);
        if (direction == Vector3.Zero)
            yield break;

        try
        {
            for (var isDone = false; !isDone; )
            {
                mover.StartInPlaceMoving();
                isDone = mover.RotateTo(direction, eAngle);
                yield return Wait.PhysicsStep;
            }
        }
        finally
        {
            mover.StopInPlaceMoving();
        }
    }
}
