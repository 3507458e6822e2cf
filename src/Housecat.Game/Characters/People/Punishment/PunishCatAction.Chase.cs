/*
 * Chases the cat in passes until a blow lands, the time runs out or the cat proves to be out of
 * reach. Each pass fixes a target from the cat's present position, runs towards it one physics
 * step at a time, and then strikes, starts another pass or gives up. The passes share isArrived,
 * which ends the run, and targetCatPosition, from which the cat's drift is measured. BeginPass
 * must therefore set both before KeepsChasing is called. A successful blow ends the routine at
 * once, while the other ways out of the loop lead to DiscardPunishment.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.People.Punishment;

public sealed partial class PunishCatAction
{
    /// <summary>Metres.</summary>
    private const float HighPerch = 2f;

    /// <summary>Seconds of grace for a cat that was in the air when she made up her mind.</summary>
    private const float LandingGrace = 1f;

    /// <summary>A cosine: a little more than side-on.</summary>
    private const float CornerOfHerEye = -0.2f;

    private static readonly Vector3 CatChin = new(0f, -0.05f, 0f);
    private static readonly Vector3 EyesOnTheFloor = new(0f, -0.5f, 0f);

    private float _startTime;
    private Vector3 targetCatPosition;

    /// <summary>She is as near to the cat as she can get.</summary>
    private bool isArrived;

    /// <summary>Bounds every wait too: a cat that hangs in the curtains is never grounded.</summary>
    private bool IsTimeOut => Time.Now - _startTime > followTimeout;

    private bool IsCatInRange => Reach.IsInAttackRange(CatHead.Position);

    /// <summary>
    /// Judged from the floor at height 0 below her, whereas IsCatInRange takes no foothold and asks
    /// about her present reach.
    /// </summary>
    public bool IsCanBeInAttackRange() => CanReachFrom(Body.Position.WithY(0f));

    /// <summary>
    /// Asks the same of the last point of the path, so a hopeless run can be cut short. An empty
    /// path gives false.
    /// </summary>
    public bool IsCanBePossiblyInAttackRange() => Locator.PathPoints is [.., var end] && CanReachFrom(end);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        _startTime = Time.Now;
        Mover.SetMovementSpeed(isRunning: true);
        Reach.AddHitEvent(HitCat);
        // The clock is already running, so both the wait for landing and the grace that follows
        // use up chase time.
        if (!Cat.IsGrounded)
        {
            yield return Wait.For(WaitForLanding());
            yield return Pause(LandingGrace);
        }
        Look.IgnoreLookDirection = true;

        while (!IsTimeOut)
        {
            BeginPass();
            while (!isArrived && KeepsChasing())
                yield return Wait.PhysicsStep;

            // Undoes the lowered gaze of the run, which would otherwise carry over into facing and
            // striking the cat.
            Look.GlobalOffset = Vector3.Zero;
            var canAttack = Traced("Can we attack cat:", IsCanBeInAttackRange());
            // Arrival only means that she can get no nearer. If the blow cannot reach from here,
            // she faces the cat, and gives up only when the closest safe point is too far from it
            // as well.
            if (Traced("Is we arrived to cat:", isArrived) && !canAttack)
            {
                yield return Wait.For(FaceCat());
                if (IsCatBeyondAllReach())
                    break;
            }

            // Neither near enough nor at the end of her way: the path went stale, so the next pass
            // plans a new one. The physics step keeps these retries from spinning within a single
            // frame.
            if (!Traced("Is cat in attack range:", IsCatInRange) && !isArrived)
            {
                Trace("End of punish loop");
                yield return Wait.PhysicsStep;
                continue;
            }

            yield return Wait.For(Strike());
            if (Reach.LastAttackWasSuccessful)
            {
                Trace("Yes!");
                Play(SharedAnimations.Idle);
                yield break;
            }
        }

        if (IsTimeOut)
            Trace("Time is out");
        // Reached on a timeout and also from the break above, when the cat is beyond reach; only
        // the timeout is traced.
        yield return Wait.For(DiscardPunishment());
    }

    private void BeginPass()
    {
        Trace("Punish loop started");
        targetCatPosition = CatHead.Position;
        isArrived = Traced("Is cat in attack range", IsCatInRange);
        if (isArrived)
            return;

        Trace("Setting new target position");
        // The higher the cat, the further the stand-off moves from catPositionOffset.X towards
        // catPositionOffset.Y. A head at 1 m, half of HighPerch, gives the value midway between
        // them.
        var standOff = targetCatPosition.Y.Remap(0f, HighPerch, catPositionOffset.X, catPositionOffset.Y);
        Locator.SetTargetPosition(targetCatPosition, standOff);
        var safePoint = Locator.GetClosestSafePoint(targetCatPosition);
        // She may already stand at the closest safe point, in which case the running loop is
        // skipped altogether.
        isArrived = Locator.IsCloseToPoint(Body.Position, safePoint);
        if (_diagnostic.IsActive)
            Trace(
                $"Is cat already arrived to closest position: {isArrived}. Cat position {Body.Position}, safe position: {safePoint}"
            );
    }

    /// <summary>One step along the path. False when this path is no use any more.</summary>
    private bool KeepsChasing()
    {
        Trace("Path moving loop is started");
        var drift = Traced("Distance to cat delta:", Vector3.Distance(CatHead.Position, targetCatPosition));
        // Drift is counted from where the cat was when this pass began, not from the last step, so
        // many small moves add up until the path is dropped. isArrived stays false here, which
        // lets the caller start a new pass.
        if (drift > pathRegenerationMinMagnitude || IsTimeOut)
        {
            Trace("Out of range, need to regenerate path");
            return false;
        }

        // A failed path is accepted as the end of the way only for a grounded cat that she cannot
        // hit from here. A cat in the air may still come down somewhere better.
        if (Locator.LocatorPathState == LocatorPathState.Failed && !IsCanBeInAttackRange() && Cat.IsGrounded)
            return ArriveEarly("Failed to regenerate path, too short, breaking loop");

        if (Locator.IsPathPending())
        {
            Trace("Path is pending");
            return true;
        }

        Trace("Moving by path");
        Mover.MoveByPath();
        var distance = Ground.Distance(Body.Position, CatHead.Position);
        // Close to the cat, the end of the path is tested before she gets there. If no blow could
        // land from it, running on gains nothing.
        if (distance <= minDistanceToCheckPossibilityOfAttackInMoving && !IsCanBePossiblyInAttackRange())
            return ArriveEarly("Can't be in attack range, breaking loop");

        LookWhileRunning(distance);
        isArrived = Mover.IsArrived();
        Trace("End of moving loop");
        return true;
    }

    /// <summary>
    /// Stops the run but marks it as arrived, so that the caller goes on to the reach checks
    /// instead of planning the same path again.
    /// </summary>
    private bool ArriveEarly(string why)
    {
        Trace(why);
        isArrived = true;
        return false;
    }

    private void LookWhileRunning(float distance)
    {
        // The cosine of -0.2 lies about 101.5 degrees from straight ahead. A cat that is near but
        // further behind her than that does not draw her gaze, and she watches the path instead.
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

    /// <summary>
    /// Faces the cat, waits for it to land and attacks. It may return without a blow, so the caller
    /// reads the outcome from Reach.LastAttackWasSuccessful.
    /// </summary>
    private IEnumerator<Wait> Strike()
    {
        // Cleared before the early exits below, or a success left from before would be taken for a
        // hit in this strike.
        Reach.LastAttackWasSuccessful = false;
        if (_diagnostic.IsActive)
            Trace($"Is cat grounded: {Cat.IsGrounded} or is climbing: {Cat.ClimbingWasActive}");
        yield return Wait.For(FaceCat());
        // Turning takes time, in which the cat may have moved out of range.
        if (!Traced("Is cat finally in attack range:", IsCatInRange))
            yield break;

        Trace("Waiting for grounded");
        yield return Wait.For(WaitForLanding());
        // The wait also ends on a timeout, so its return does not prove that the cat has landed.
        if (!Cat.IsGrounded)
            yield break;

        Trace("Attack!");
        yield return Wait.For(AttackObjectAndWait(CatHead));
        Trace("Is we attacked successfully?");
    }

    private IEnumerator<Wait> FaceCat()
    {
        Look.SetLookAtTarget(CatHead, CatChin);
        Mover.StopMoving();
        yield return TurnTo(CatHead.Position);
    }

    private IEnumerator<Wait> WaitForLanding()
    {
        while (!Cat.IsGrounded && !IsTimeOut)
            yield return Wait.PhysicsStep;
    }

    /// <summary>
    /// Lifts the foothold to the height from which her reach is measured, then tests it against the
    /// cat's head.
    /// </summary>
    private bool CanReachFrom(Vector3 foothold) =>
        Reach.IsInAttackRange(foothold + Vector3.Up * AttackOnCatIK.ReachOriginHeight, CatHead.Position);

    /// <summary>
    /// Compares the greatest attack radius for the cat's position with the gap between the cat and
    /// its closest safe point. A radius of 1.5 m against a gap of 2 m gives true, and the chase is
    /// given up.
    /// </summary>
    private bool IsCatBeyondAllReach()
    {
        var cat = Cat.Transform.Position;
        return Traced("Attack distance:", Reach.GetMaxAttackRadius(cat))
            < Traced("Distance to safe cat:", Vector3.Distance(Locator.GetClosestSafePoint(cat), cat));
    }
}
