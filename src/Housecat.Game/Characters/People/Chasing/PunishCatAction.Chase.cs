/*
 * Runs the chase in passes: each one aims for a point near the cat, follows the path until she
 * arrives or the path goes stale, then strikes or starts again. A hit ends the routine at once,
 * while a timeout or a cat beyond all reach leads to DiscardPunishment. BeginPass sets
 * targetCatPosition and isArrived for the pass, and KeepsChasing measures the cat's movement
 * against the first and updates the second.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.People.Chasing;

public sealed partial class PunishCatAction
{
    /// <summary>Metres.</summary>
    private const float HighPerch = 2f;

    /// <summary>Metres above where she can stand.</summary>
    private const float LowestPerch = 0.35f;

    /// <summary>Seconds of grace for a cat that was in the air when she made up her mind.</summary>
    private const float LandingGrace = 1f;

    /// <summary>A cosine: a little more than side-on.</summary>
    private const float CornerOfHerEye = -0.2f;

    private static readonly Vector3 CatChin = new(0f, -0.05f, 0f);
    private static readonly Vector3 EyesOnTheFloor = new(0f, -0.5f, 0f);

    private Vector3 targetCatPosition;

    /// <summary>She is as near to the cat as she can get.</summary>
    private bool isArrived;

    private bool IsTimeOut => Elapsed > followTimeout;

    /// <summary>
    /// Null means that the question does not arise: the cat is in the air or too low. With the
    /// nearest safe point at height 0, a cat at 0.3 gives null, and one at 0.5 gives true or false
    /// by her reach.
    /// </summary>
    public bool? IsPerchSafe =>
        Cat.IsGrounded && Cat.Transform.Position is var cat && cat.Y > Locator.GetClosestSafePoint(cat).Y + LowestPerch
            ? IsCatBeyondAllReach()
            : null;

    private bool IsCatInRange => Reach.IsInAttackRange(CatHead.Position);

    public bool IsCanBeInAttackRange() => CanReachFrom(Body.Position.WithY(0f));

    /// <summary>
    /// An empty path counts as out of reach, which makes KeepsChasing end the run early once she is
    /// close.
    /// </summary>
    public bool IsCanBePossiblyInAttackRange() => Locator.PathPoints is [.., var end] && CanReachFrom(end);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Stage = "Punish loop started";
        Mover.SetMovementSpeed(isRunning: true);
        // OnCompleteAction clears the hit events, so each run has to add its handler again.
        Reach.AddHitEvent(HitCat);
        if (!Cat.IsGrounded)
        {
            yield return Wait.For(WaitForLanding());
            yield return Pause(LandingGrace);
        }
        Look.IgnoreLookDirection = true;

        // The clock is read between passes, not during one, and a cat within range is still struck
        // at after time is up.
        while (IsCatInRange || !IsTimeOut)
        {
            BeginPass();
            while (!isArrived && KeepsChasing())
                yield return Wait.PhysicsStep;

            Look.GlobalOffset = Vector3.Zero;
            // She has come as near as she can, yet the head is out of reach from the floor. She
            // gives up if no safe point would do; otherwise she still tries a strike.
            if (isArrived && !IsCanBeInAttackRange())
            {
                yield return Wait.For(FaceCat());
                if (IsCatBeyondAllReach())
                    break;
            }

            // The path went stale. Without this wait, passes that fail at once would loop without
            // end inside a single step.
            if (!isArrived && !IsCatInRange)
            {
                yield return Wait.PhysicsStep;
                continue;
            }

            yield return Wait.For(Strike());
            if (Reach.LastAttackWasSuccessful)
            {
                Play(SharedAnimations.Idle);
                yield break;
            }
        }

        if (IsTimeOut)
            Stage = "Time is out";
        yield return Wait.For(DiscardPunishment());
    }

    private void BeginPass()
    {
        targetCatPosition = CatHead.Position;
        isArrived = IsCatInRange;
        if (isArrived)
            return;

        // The stand-off follows the height of the head: with offsets of 0.2 and 0.6, a head 1 m up
        // gives 0.4.
        var standOff = targetCatPosition.Y.Remap(0f, HighPerch, catPositionOffset.X, catPositionOffset.Y);
        Locator.SetTargetPosition(targetCatPosition, standOff);
        isArrived = Locator.IsCloseToPoint(Body.Position, Locator.GetClosestSafePoint(targetCatPosition));
    }

    /// <summary>One step along the path. False when this path is no use any more.</summary>
    private bool KeepsChasing()
    {
        // isArrived stays false here, so the caller begins a new pass with a fresh path instead of
        // striking.
        if (Vector3.Distance(CatHead.Position, targetCatPosition) > pathRegenerationMinMagnitude)
            return false;

        // A failed path counts as arrival only with the cat on the ground, since one in mid-air
        // may yet land within reach.
        if (Locator.LocatorPathState == LocatorPathState.Failed && !IsCanBeInAttackRange() && Cat.IsGrounded)
            return ArriveEarly();

        if (Locator.IsPathPending())
            return true;

        Stage = "Moving by path";
        Mover.MoveByPath();
        var distance = Ground.Distance(Body.Position, CatHead.Position);
        if (distance <= minDistanceToCheckPossibilityOfAttackInMoving && !IsCanBePossiblyInAttackRange())
            return ArriveEarly();

        LookWhileRunning(distance);
        isArrived = Mover.IsArrived();
        return true;
    }

    /// <summary>No way leads nearer.</summary>
    private bool ArriveEarly()
    {
        isArrived = true;
        return false;
    }

    private void LookWhileRunning(float distance)
    {
        // A cosine of -0.2 is about 102 degrees, so she notices a cat up to some 12 degrees behind
        // her shoulder line.
        if (
            distance < catDetectionPovRadius
            && Ground.Alignment(Body.Forward, CatHead.Position - Body.Position) >= CornerOfHerEye
        )
        {
            if (Look.HasTarget && Look.ActiveLookTransform == CatHead)
                return;

            Look.SetLookAtTarget(CatHead, CatChin);
            Look.GlobalOffset = Vector3.Zero;
        }
        else if (Look.CurrentLookingState != LookingState.PathAlignedLooking)
        {
            Look.FreeLookAtTarget();
            Look.LookAtPath(isRunning: true);
            Look.GlobalOffset = EyesOnTheFloor;
        }
    }

    private IEnumerator<Wait> Strike()
    {
        // Cleared first, so that a strike abandoned below reads as a miss and the loop goes on.
        Reach.LastAttackWasSuccessful = false;
        yield return Wait.For(FaceCat());
        if (!IsCatInRange)
            yield break;

        yield return Wait.For(WaitForLanding());

        Stage = "Attack!";
        yield return Wait.For(AttackObjectAndWait(CatHead));
    }

    private IEnumerator<Wait> FaceCat()
    {
        Look.SetLookAtTarget(CatHead, CatChin);
        Mover.StopMoving();
        yield return TurnTo(CatHead.Position);
    }

    private IEnumerator<Wait> WaitForLanding()
    {
        while (!Cat.IsGrounded)
        {
            Stage = "Waiting for grounded";
            yield return Wait.PhysicsStep;
        }
    }

    private bool CanReachFrom(Vector3 foothold) =>
        Reach.IsInAttackRange(foothold + Vector3.Up * AttackOnCatIK.ReachOriginHeight, CatHead.Position);

    /// <summary>
    /// Compares her greatest reach with the gap between the cat and the nearest safe point: a reach
    /// of 1.5 m fails across a gap of 1.8.
    /// </summary>
    private bool IsCatBeyondAllReach()
    {
        var cat = Cat.Transform.Position;
        return Reach.GetMaxAttackRadius(cat) < Vector3.Distance(Locator.GetClosestSafePoint(cat), cat);
    }
}
