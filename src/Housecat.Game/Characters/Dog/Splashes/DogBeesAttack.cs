/*
 * Runs the bee flight as one sequence: a pained reaction, the run home, a slide into the house, a
 * wait there and the way back out. RunHome chains waypoints through RunByPath, and goes by the
 * boxes only while the drain is closed. OnCompleteAction undoes the running and the attack state
 * however the sequence ended, but resets the sensors only if the dog got inside.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Dog.Legs;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>
/// Flees from the bees into the dog house. The first flight bowls over the boxes that hide the drain.
/// </summary>
public sealed class DogBeesAttack : DogAction
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.2f;

    // Seconds.
    [SetByContent]
    internal float _beesAttackAnimationDuration = 3f;
    internal float _waitInHouseDuration = 20f;
    internal float _endingEmotionDuration = 10f;

    internal Transform _randomPointFirst;
    internal Transform _boxesPoint;
    internal Transform _randomPointSecond;
    internal Transform _houseInsidePoint;
    internal Transform _houseOutsidePoint;

    // These two lists pass through each other.
    internal Collider[] _dogColliders = [];
    internal Collider[] _dogHouseColliders = [];

    /// <summary>Metres within which a waypoint counts as reached.</summary>
    [SetByContent]
    internal float _targetReachingRadius = 0.2f;

    /// <summary>
    /// Set once the dog is inside and cleared on completion, so a flight cut short before that
    /// leaves both sensors as they are.
    /// </summary>
    private bool _resetSensors;

    private DogSplashModule Coat => field ??= Module<DogSplashModule>();
    private LocomotionFootIK Paws => field ??= Module<LocomotionFootIK>();

    public void IgnoreHouseCollision(bool ignore) =>
        Physics.IgnoreCollisions(_dogHouseColliders, _dogColliders, ignore);

    /// <summary>
    /// Applied from waking and not just for a flight, so the colliders already pass through each
    /// other when SlideIn carries the body indoors.
    /// </summary>
    protected override void OnWake() => IgnoreHouseCollision(true);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        IK.SetGlobalWeight(0f);
        Feel(DogEmotions.Pain);
        Play(DogAnimations.BeesAttack);
        Say(Voice.SixthActionSound);
        yield return Pause(_beesAttackAnimationDuration);
        yield return Wait.For(RunHome());
        yield return Wait.For(SlideIn());
        // Only starts a tween and returns, so the coat fades during the wait that follows.
        Coat.RemoveSplashFull();
        _resetSensors = true;
        yield return Pause(_waitInHouseDuration);
        Feel(DogEmotions.Pain, _endingEmotionDuration);
        yield return TurnTo(_houseOutsidePoint.Position);
        yield return Wait.For(RunByPath(_houseOutsidePoint));
    }

    protected override void OnCompleteAction(bool success)
    {
        StopRunning();
        // Until this runs, BeeAttack returns early and OnBeesAttacked isn't raised again.
        Coat.StopBeeAttack();
        // SlideIn may have been interrupted with the override still on. This turns it off, unless
        // the dog has fallen, when it stays or goes on.
        Paws.IsForceIgnore = Ragdoll.IsFallen;
        RestoreIK();
        if (!_resetSensors)
            return;
        _resetSensors = false;
        Module<DogSplashSensor>().ResetSensor();
        Module<DogBeesAttackSensor>().ResetSensor();
    }

    private IEnumerator<Wait> RunHome()
    {
        BreakIntoRun();
        yield return Wait.For(RunByPath(_randomPointFirst));
        if (!Coat.IsCanalizationOpen)
        {
            yield return Wait.For(RunByPath(_boxesPoint));
            Coat.OpenCanalization(ignoreChecks: false);
            Say(Voice.HitImpactSound);
            yield return Wait.For(RunByPath(_randomPointSecond));
        }
        yield return Wait.For(RunByPath(_houseInsidePoint));
        StopRunning();
    }

    private IEnumerator<Wait> RunByPath(Transform target)
    {
        for (var hasArrived = false; !hasArrived; )
        {
            StepTowards(target.Position);
            // Always from where it is now, so that a waypoint it has run past is come back to.
            if (!Locator.IsPathPending())
                Locator.RegeneratePath();
            // Tested after the step, so even a target already within reach costs one step and one
            // physics step.
            hasArrived = IsAtSafePoint(target.Position, _targetReachingRadius);
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator<Wait> SlideIn()
    {
        Paws.IsForceIgnore = true;
        Play(DogAnimations.Sit);
        var start = Body.Position;
        for (var progress = 0f; progress < 1f; )
        {
            // With a fixed step of 0.02 s, progress grows by 0.1 and the slide takes about ten
            // steps. LerpClamped holds any overshoot at the house point.
            progress += Time.FixedDeltaTime / SlideTime;
            yield return Wait.PhysicsStep;
            Mover.PlaceAt(Vector3.LerpClamped(start, _houseInsidePoint.Position, progress));
        }
        Paws.IsForceIgnore = false;
    }

    private void StopRunning()
    {
        Mover.SetMovementSpeed(isRunning: false);
        Mover.StopMoving();
    }
}
